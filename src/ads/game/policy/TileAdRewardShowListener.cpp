/*
 * Turns the two ways of missing a reward, no advert ready and closing too early, into toasts in
 * the player's language.
 */
#include "ads/game/policy/TileAdRewardShowListener.h"

#include "framework/tips/TipsManager.h"
#include "remote/config/LanguageManager.h"

namespace Ads {

namespace {
void ShowToast(int textId, const std::string& english) {
  auto* tips = Framework::TipsManager::Instance();
  // Without a tips manager the toast is dropped and the player sees nothing.
  if (tips) tips->ShowTips(Remote::LanguageManager::Instance().GetTextWithId(textId, english), 3);
}
}  // namespace

void TileAdRewardShowListener::OnRewardNotReady() {
  ShowToast(400000, "Oops! AD is not available, please try again later.");
}

void TileAdRewardShowListener::OnRewardCloseBeforeRewarded() {
  ShowToast(400001, "Uh-oh! You closed the reward window before collecting your award.");
}

}  // namespace Ads
