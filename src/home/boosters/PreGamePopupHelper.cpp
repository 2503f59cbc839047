/*
 * Opens the booster popup, in its winning streak form when that feature is on, and turns its
 * closing into a yes or no for the caller.
 */
#include "home/boosters/PreGamePopupHelper.h"

#include "framework/popup/PopupManager.h"
#include "home/boosters/PreGamePopupWinningStreak.h"
#include "home/boosters/WinningStreakManager.h"

namespace Home {

void PreGamePopupHelper::Push(App::PreGamePopupSource source, Engine::Delegate<void(bool play)> callback) {
  auto& popups = Framework::PopupManager::Instance();
  const auto param = std::make_shared<PreGamePopupParam>(PreGamePopupParam{.Source = source});
  // Holds the param itself, so the answer is read at closing time, not now.
  const auto closed = [param, callback] { callback(!param->PopWithCloseBtnClicked); };
  if (WinningStreakManager::Instance().Switch()) return popups.Push<PreGamePopupWinningStreak>(param, closed);
  popups.Push<PreGamePopup>(param, closed);
}

}  // namespace Home
