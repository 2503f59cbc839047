#include "events/treasure/BountyTreasureCellIndexView.h"

#include "engine/scene/Node.h"

namespace Events {

void BountyTreasureCellIndexView::UpdateUi(const BountyTreasureCellMeta& stage) {
  const bool isCompleted = stage.RewardState != Player::TaskRewardState::Unavailable;
  completed->SetActive(isCompleted);
  uncompleted->SetActive(!isCompleted);
  for (const auto& text : {completedText, uncompletedText}) text->SetText(std::to_string(stage.ShowIndex + 1));
  current->SetActive(stage.IsCurrent);
  bottomTrack->SetActive(stage.ShowIndex == 0);
  topTrack->SetActive(stage.ShowIndex > 0 && stage.IsEnd);
  normalTrack->SetActive(stage.ShowIndex > 0 && !stage.IsEnd);
}

void BountyTreasureCellIndexView::Describe(Engine::TypeBuilder<BountyTreasureCellIndexView>& type) {
  using T = BountyTreasureCellIndexView;
  type.Members<&T::completed, &T::uncompleted, &T::completedText, &T::uncompletedText, &T::current, &T::bottomTrack,
               &T::normalTrack, &T::topTrack>();
}

}  // namespace Events
