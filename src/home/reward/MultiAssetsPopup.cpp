/*
 * Puts each item at its slot and joins the animations of all into one group, which hides the popup
 * when it ends. BuildAsg has to fill Asg before a tap can have an effect, since ClickForContinue
 * works on that group.
 */
#include "home/reward/MultiAssetsPopup.h"

#include "foundation/threading/CoroutineUtil.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"

namespace Home {

void MultiAssetsPopup::BuildAsg() {
  App::AnimationScriptGroupBuilder builder(*Owner());
  builder.SetPlayType(App::AsgPlayType::Parallel).OnEnd(Bind(this, &MultiAssetsPopup::Hide));
  const int count = GetItemCount();
  for (int i = 0; i < count; ++i) {
    const auto& item = RewardData.ItemDataList[i];
    // The arrangement depends on the count, and slots are numbered from 1: item 0 takes slot 1.
    const Engine::Node& slot = GetSlot(*_rewardPosList, count, i + 1);
    CommonRewardItemMoveHelper& shown = MakeItem(item);
    shown.Owner()->SetWorldPosition(slot.WorldPosition());
    shown.Owner()->SetLocalScale(slot.LocalScale());
    builder.AddAs(shown.BuildItemAniWithArise(LandingOf(item, item.Type == Player::ClientAssetType::Prop)));
  }
  Asg = builder.BuildComplete();
}

void MultiAssetsPopup::ClickForContinue() {
  // Claim stands last, so it is called only when the group can be skipped, and a refused claim
  // leaves the animation as it is.
  if (CanClick && Asg && Asg->CanSkip() && Claim()) {
    Foundation::CoroutineUtil::StartCoroutine(Asg->Skip(_itemNextDelay));
  }
}

void MultiAssetsPopup::Describe(Engine::TypeBuilder<MultiAssetsPopup>& type) {
  type.Base<AssetsPopupBase>();
  type.Members<&MultiAssetsPopup::_itemNextDelay>();
}

}  // namespace Home
