/*
 * Shows a reward in stages that call each other: the box flies in, ShowBox lets it idle, a first
 * tap opens it, and ShowItems starts the items as the lid rises. A second tap claims and sends
 * them off, and the end of their group hides the popup. Asg is null until the items exist, which
 * is how ClickForContinue tells the two taps apart.
 */
#include "home/reward/CommonRewardPopup.h"

#include "foundation/threading/CoroutineUtil.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"

namespace Home {

namespace {
constexpr int TapToClaimText = 104005;
}

// The texts stay hidden during the flight; ShowBox plays the base's enter animation later.
void CommonRewardPopup::PlayEnterAnimation() { ShowTexts(false); }

void CommonRewardPopup::ShowTexts(bool areShown) {
  _titleView->Owner()->SetActive(areShown);
  _tipView->Owner()->SetActive(areShown);
}

void CommonRewardPopup::PlayAsg() {
  // The cover is away only while the box flies; ShowBox brings it back.
  if (Param.Proxy) Param.Proxy->CoverSample->Owner()->SetActive(false);
  _flyRewardBox->PlayFlyBoxAnimation(Param, Bind(this, &CommonRewardPopup::ShowBox));
}

void CommonRewardPopup::ShowBox() {
  if (!Owner()->ActiveInTree()) return;  // the flight was cut short
  if (Param.Proxy) Param.Proxy->CoverSample->Owner()->SetActive(true);
  ShowTexts(true);
  AssetsPopupBase::PlayEnterAnimation();
  _box = &MakeCopy(*_rewardBox);
  auto* view = _box->Get<CommonRewardBoxView>();
  view->UpdateBoxIcon(RewardData.BoxId);
  _boxAsg = view->BuildBoxAni(Bind(this, &CommonRewardPopup::ShowItems));
  _box->SetActive(true);
  _boxAsg->PlayNow();
}

void CommonRewardPopup::ClickForContinue() {
  if (!Asg) return OpenBox();
  if (!Asg->CanSkip() || !Claim()) return;
  // The copy also stays listed in the base, which skips it at the end because it is gone by then.
  if (_box) _box->Destroy();
  // The delay lets the items leave one after another instead of all at once.
  Foundation::CoroutineUtil::StartCoroutine(Asg->Skip(_itemNextDelay));
}

void CommonRewardPopup::OpenBox() {
  // A tap before there is a box to open does nothing.
  if (!_boxAsg || !_boxAsg->CanSkip()) return;
  _boxAsg->Skip();
  // The text changes only once the old tip is hidden, so the player does not see it switch.
  _tipView->PlayHideAni(Bind(this, [this] {
    _tipView->UpdateText(TapToClaimText);
    _tipView->PlayShowAni(nullptr);
  }));
}

void CommonRewardPopup::ShowItems() {
  App::AnimationScriptGroupBuilder builder(*Owner());
  // With a start delay of 0.2 and a next delay of 0.1, the third item would begin after 0.4
  // seconds.
  builder.SetPlayType(App::AsgPlayType::Parallel)
      .SetStartDelay(_itemStartDelay)
      .SetNextDelay(_itemNextDelay)
      .OnEnd(Bind(this, &CommonRewardPopup::Hide));
  const int count = GetItemCount();
  for (int i = 0; i < count; ++i) {
    const auto& item = RewardData.ItemDataList[i];
    const Engine::Node& slot = GetSlot(*_rewardTargets, count, i + 1);
    CommonRewardItemMoveHelper& shown = MakeItem(item);
    // Slots carry a scale as well as a place, so a list can make its items smaller.
    shown.Owner()->SetLocalScale(slot.LocalScale());
    builder.AddAs(
        shown.BuildItemAni(_rewardItemBirthPos->WorldPosition(), slot.WorldPosition(), LandingOf(item, item.IsProp())));
  }
  Asg = builder.BuildComplete();
  Asg->PlayNow();
}

void CommonRewardPopup::Describe(Engine::TypeBuilder<CommonRewardPopup>& type) {
  using T = CommonRewardPopup;
  type.Base<AssetsPopupBase>();
  type.Members<&T::_rewardBox, &T::_rewardTargets, &T::_rewardItemBirthPos, &T::_flyRewardBox, &T::_itemStartDelay,
               &T::_itemNextDelay>();
}

}  // namespace Home
