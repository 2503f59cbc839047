/*
 * Draws the streak's progress and the boosters it brings. Setup fills both parts, while
 * UpdateRewardClose shows the boosters without numbers and with crosses. Both reward paths go
 * through ShowReward, which is handed the method that draws a single booster.
 */
#include "home/boosters/PreGameWinningStreakView.h"

#include "home/boosters/BoosterManager.h"
#include "home/boosters/WinningStreakManager.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void PreGameWinningStreakView::Setup() {
  UpdateReward();
  UpdateProgress();
}

void PreGameWinningStreakView::UpdateReward() {
  const auto reward = BoosterManager::Instance().GetWinningStreakReward();
  // No reward becomes an empty list, which makes ShowReward turn on the sign for none.
  ShowReward(reward ? reward->Content : std::vector<Player::Asset2>(), &PreGameWinningRewardView::UpdateUi);
  // The crosses exist only in views where the boosters can be lost, hence the check.
  for (const auto& close : {_oneRewardClose, _twoRewardClose}) {
    if (close) close->SetActive(false);
  }
}

void PreGameWinningStreakView::UpdateRewardClose() {
  const auto reward = BoosterManager::Instance().GetWinningStreakReward();
  const size_t count = reward ? reward->Content.size() : 0;
  // With nothing to lose, the view stays as it was.
  if (count == 0) return;
  ShowReward(reward->Content, &PreGameWinningRewardView::UpdateUiNoNum);
  _oneRewardClose->SetActive(count == 1);
  _twoRewardClose->SetActive(count >= 2);
}

// There is room for the first two.
void PreGameWinningStreakView::ShowReward(const std::vector<Player::Asset2>& boosters, Show show) {
  // The three layouts exclude each other by count: 0, 1, or 2 and more.
  _noReward->SetActive(boosters.empty());
  _oneReward->Owner()->SetActive(boosters.size() == 1);
  _twoReward->SetActive(boosters.size() >= 2);
  if (boosters.size() == 1) (_oneReward.Get()->*show)(boosters[0]);
  if (boosters.size() >= 2) {
    (_twoReward0.Get()->*show)(boosters[0]);
    (_twoReward1.Get()->*show)(boosters[1]);
  }
}

void PreGameWinningStreakView::UpdateProgress() {
  const auto [current, total] = WinningStreakManager::Instance().GetProgress();
  _title->SetText(Remote::LanguageManager::Instance().GetTextWithId(current == 0 ? 100116 : 100126, "Winning Streak"));
  _progress->SetText(std::to_string(current) + "/" + std::to_string(total));
  const float full = _progressBg->Size().X;
  // The total is 0 before the streak opens, and the check avoids dividing by it. At 1 of 3 and a
  // full width of 300, the line is 100 wide.
  const float width = total >= 1 ? full * static_cast<float>(current) / static_cast<float>(total) : 0;
  _progressLine->SetSize({width, _progressLine->Size().Y});
  // Keeps the left end of a centred line in place as it grows: a width of 100 out of 300 moves it
  // by -100, so it still begins at -150.
  _progressLine->Owner()->SetLocalPosition({(width - full) / 2, 0});
  for (int i = 0; i < static_cast<int>(_doneSteps.size()); ++i) _doneSteps[i]->SetActive(i < current);
}

void PreGameWinningStreakView::Describe(Engine::TypeBuilder<PreGameWinningStreakView>& type) {
  using T = PreGameWinningStreakView;
  type.Members<&T::_progress, &T::_title, &T::_progressLine, &T::_progressBg, &T::_doneSteps, &T::_noReward,
               &T::_oneReward, &T::_twoReward, &T::_twoReward0, &T::_twoReward1, &T::_oneRewardClose,
               &T::_twoRewardClose>();
}

}  // namespace Home
