/*
 * Resolves the row's text ids through the language manager at each call, so the row itself never
 * keeps the text.
 */
#include "player/config/ConfigClientPushRawMeta.h"

#include "remote/config/LanguageManager.h"

namespace Player {

std::string ConfigClientPushRawMeta::GetTitle() const {
  return Remote::LanguageManager::Instance().GetTextWithId(PushTitle, "PushTitle");
}

std::string ConfigClientPushRawMeta::GetDes() const {
  return Remote::LanguageManager::Instance().GetTextWithId(PushDescription, "PushDescription");
}

}  // namespace Player
