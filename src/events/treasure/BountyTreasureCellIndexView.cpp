/*
 * Draws a stage's rung from its meta alone. Each call sets all the nodes on or off, so nothing of
 * an earlier stage remains.
 */
#include "events/treasure/BountyTreasureCellIndexView.h"

#include "engine/scene/Node.h"

namespace Events {

void BountyTreasureCellIndexView::UpdateUi(const BountyTreasureCellMeta& stage) {
  // A reward that still waits to be claimed counts as completed too.
  const bool isCompleted = stage.RewardState != Player::TaskRewardState::Unavailable;
  _completed->SetActive(isCompleted);
  _uncompleted->SetActive(!isCompleted);
  for (const auto& text : {_completedText, _uncompletedText}) text->SetText(std::to_string(stage.ShowIndex + 1));
  _current->SetActive(stage.IsCurrent);
  // Exactly one track is on. Index 0 is tested first, so a ladder of a single stage gets the
  // bottom track although it is also the end.
  _bottomTrack->SetActive(stage.ShowIndex == 0);
  _topTrack->SetActive(stage.ShowIndex > 0 && stage.IsEnd);
  _normalTrack->SetActive(stage.ShowIndex > 0 && !stage.IsEnd);
}

void BountyTreasureCellIndexView::Describe(Engine::TypeBuilder<BountyTreasureCellIndexView>& type) {
  using T = BountyTreasureCellIndexView;
  type.Members<&T::_completed, &T::_uncompleted, &T::_completedText, &T::_uncompletedText, &T::_current,
               &T::_bottomTrack, &T::_normalTrack, &T::_topTrack>();
}

}  // namespace Events
