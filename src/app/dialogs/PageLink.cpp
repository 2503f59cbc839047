/*
 * Passes the address to the current WebPages, with a callback that shows a tip by text id and an
 * English sentence beside it.
 */
#include "app/dialogs/PageLink.h"

#include "engine/device/WebPages.h"
#include "framework/tips/TipsManager.h"
#include "remote/config/LanguageManager.h"

namespace App {

void PageLink::Open(const std::string& address) {
  Engine::WebPages::Current().Open(address, [] {
    const char* const english = "The page did not open. Is there a web browser?";
    Framework::TipsManager::Instance()->ShowTips(Remote::LanguageManager::Instance().GetTextWithId(106004, english), 4);
  });
}

}  // namespace App
