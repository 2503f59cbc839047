/*
 * Shows one collected thing in either of two states, kept or lost, and passes the same state on to
 * a nested streak view.
 */
#include "game/view/popups/stakes/RemainResourceItemView.h"

#include "game/view/popups/stakes/IWinningStreakView.h"

namespace GameView {

void RemainResourceItemView::UpdateNum(int number) {
  // 3 is written as it is; 0 or less leaves the text empty, but the item is still shown.
  Show(number > 0 ? std::to_string(number) : "", false);
  // Null where no streak view is nested below, as for other kinds of things.
  if (auto* streak = Owner()->GetInChildren<IWinningStreakView>()) streak->UpdateReward();
}

void RemainResourceItemView::UpdateLose() {
  Show("", true);
  if (auto* streak = Owner()->GetInChildren<IWinningStreakView>()) streak->UpdateRewardClose();
}

void RemainResourceItemView::Show(const std::string& number, bool isLost) {
  _numText->SetText(number);
  _loseIcon->SetActive(isLost);
  Owner()->SetActive(true);
}

void RemainResourceItemView::Describe(Engine::TypeBuilder<RemainResourceItemView>& type) {
  type.Members<&RemainResourceItemView::_numText, &RemainResourceItemView::_loseIcon>();
}

}  // namespace GameView
