/*
 * Shows items around a place that the caller names and hides itself when their animations end. It
 * skips the base's enter animation, so CanClick stays false and a tap claims nothing.
 */
#include "home/reward/AssetsTipPopup.h"

#include "kit/animation/AnimationScriptGroupBuilder.h"

namespace Home {

void AssetsTipPopup::Show(const AssetPopupParam& param) {
  Begin(param);
  if (!TryGetShowData()) return;
  _targetPos->SetLocalPosition(Param.InputPosition);
  BuildAsgAndPlay();
}

void AssetsTipPopup::BuildAsg() {
  App::AnimationScriptGroupBuilder builder(*Owner());
  // The items overlap: with a delay of 0.5 three of them start at 0, 0.5 and 1 second.
  builder.SetPlayType(App::AsgPlayType::Parallel).SetNextDelay(_nextDelay).OnEnd(Bind(this, &AssetsTipPopup::Hide));
  const int count = GetItemCount();
  for (int i = 0; i < count; ++i) {
    CommonRewardItemMoveHelper& shown = MakeItem(RewardData.ItemDataList[i]);
    shown.Owner()->SetLocalPosition(GetSlot(*_rewardPosList, count, i + 1).LocalPosition());
    builder.AddAs(shown.BuildItemAniForTip());
  }
  Asg = builder.BuildComplete();
}

void AssetsTipPopup::Describe(Engine::TypeBuilder<AssetsTipPopup>& type) {
  type.Base<AssetsPopupBase>();
  type.Members<&AssetsTipPopup::_targetPos, &AssetsTipPopup::_nextDelay>();
}

}  // namespace Home
