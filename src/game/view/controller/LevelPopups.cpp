#include "game/view/controller/LevelPopups.h"

#include "engine/template/ComponentTypes.h"
#include "foundation/log/LogManager.h"
#include "foundation/log/LogModules.h"
#include "framework/popup/PopupManager.h"

namespace GameView::LevelPopups {

void Push(std::string_view popupClass, const Framework::PopupParam& param, Engine::Action closed) {
  try {
    return Framework::PopupManager::Instance().Push(popupClass, param, closed);
  } catch (...) {
    Foundation::LogManager::LogFatal(std::string(popupClass) + " cannot open", std::current_exception(), "VelmoraView",
                                     Foundation::FatalLevel::P1);
  }
  if (closed) closed();
}

void Close(std::string_view popupClass) {
  if (const auto* found = Engine::ComponentTypes::Find(popupClass)) Framework::PopupManager::Instance().Pop(*found);
}

}  // namespace GameView::LevelPopups
