/*
 * Keeps a list of the level's open popups next to the popup manager's own, so that their callbacks
 * can be dropped with the level. Push adds an entry, and End removes it and tells the caller.
 */
#include "game/view/controller/LevelPopups.h"

#include <algorithm>

#include "engine/template/ComponentTypes.h"
#include "foundation/log/LogManager.h"
#include "framework/popup/PopupManager.h"
#include "game/view/api/GameViewService.h"

namespace GameView::LevelPopups {

namespace {

struct Entry {
  std::string PopupClass;
  Engine::Action Closed;
};
using Entries = std::vector<std::shared_ptr<Entry>>;  // bottom first
Entries& Open() { return GameViewService::OfLevel<Entries>(); }

// Erasing decides who is told: a second End for the same entry finds nothing and stays silent.
void End(const std::shared_ptr<Entry>& entry) {
  if (std::erase(Open(), entry) > 0 && entry->Closed) entry->Closed();
}

}  // namespace

void Push(std::string_view popupClass, const Framework::PopupParam& param, Engine::Action closed) {
  const auto entry = std::make_shared<Entry>(Entry{std::string(popupClass), std::move(closed)});
  Open().push_back(entry);
  const auto push = [&] { Framework::PopupManager::Instance().Push(popupClass, param, [entry] { End(entry); }); };
  if (!Foundation::LogManager::Guard(entry->PopupClass + " cannot open", "VelmoraView", Foundation::FatalLevel::P1,
                                     push)) {
    // Stands in for the popup's own closing, so that a routine waiting for the answer wakes up.
    End(entry);
  }
}

bool IsOpen(std::string_view popupClass) {
  return std::ranges::any_of(Open(), [&](const auto& entry) { return entry->PopupClass == popupClass; });
}

void Close(std::string_view popupClass) {
  if (const auto* found = Engine::ComponentTypes::Find(popupClass)) Framework::PopupManager::Instance().Pop(*found);
}

void CloseAll() {
  // Empties the list before closing, so that End finds no entry and no callback runs. The newest
  // popup goes first.
  const Entries open = std::exchange(Open(), {});
  for (auto entry = open.rbegin(); entry != open.rend(); ++entry) Close((*entry)->PopupClass);
}

}  // namespace GameView::LevelPopups
