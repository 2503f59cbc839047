/*
 * Shows one reward of a stage and answers taps on it. Init draws a state without motion, while
 * UpdateData compares the new state with the one kept in _data and animates the difference. A tap
 * is sorted by state in OnClickTip; a successful claim comes back through UpdateData, so it moves
 * like any other change.
 */
#include "events/pass/TilePassTaskRewardView.h"

#include "engine/motion/Tween.h"
#include "events/pass/TilePassPopup.h"
#include "events/rules/engine/ActivityClaim.h"
#include "foundation/events/EventBus.h"
#include "framework/list/UiScrollView.h"
#include "remote/config/LanguageManager.h"

namespace Events {

using Engine::Node;
using Engine::Tween;
using State = TilePassTaskRewardState;

namespace {

void Appear(Node& part) {
  part.SetActive(true);
  part.SetLocalScale(0);
  Tween::Scale(part, 1, 0.3f).Ease(Engine::Ease::OutBack);
}

void Vanish(Node& part, Engine::Action gone = {}) {
  // Redraw has already switched the part off by its new state, so it is switched on again to be
  // seen shrinking.
  part.SetActive(true);
  Tween::Scale(part, 0, 0.25f).Ease(Engine::Ease::InBack).OnComplete([&part, gone] {
    part.SetActive(false);
    if (gone) gone();
  });
}

}  // namespace

void TilePassTaskRewardView::Init(const TilePassTaskRewardData& data) {
  _data = data;
  // With None, neither lock, button nor claimed mark is shown, and taps do nothing.
  if (!data.Reward2Data) _data.RewardState = State::None;
  _taskRewardItemView->SetReward(data.Reward2Data);
  for (const auto& button : _buttons) button->Init(Bind(this, &TilePassTaskRewardView::OnClickTip));
  Redraw();
}

void TilePassTaskRewardView::Redraw() {
  const State state = _data.RewardState;
  _lock->SetActive(state == State::Lock);
  _claimButton->SetActive(state == State::CanClaim);
  _claimedIcon->SetActive(state == State::Claimed);
  _claimedPlate->SetActive(state == State::Claimed);
  _faded->SetAlpha(state == State::Claimed ? 0.5f : 1);
}

void TilePassTaskRewardView::UpdateData(const TilePassTaskRewardData& data) {
  // An update without a reward leaves the view and its data as they were.
  if (!data.Reward2Data) return;
  const State before = std::exchange(_data, data).RewardState;
  const State now = data.RewardState;
  if (before == now) return;
  // Sets the final state first; the animations below then start from it and override single parts.
  Redraw();
  if (before == State::Lock) Vanish(*_lock);
  if (now == State::CanClaim) Appear(*_claimButton);
  if (before == State::CanClaim && now == State::Claimed) {
    // Redraw has just shown the icon. It is hidden again until the button has shrunk for 0.25
    // seconds, so the two do not overlap.
    _claimedIcon->SetActive(false);
    Vanish(*_claimButton, Bind(this, [this] { Appear(*_claimedIcon); }));
  }
}

// The order of the cases matters. A box that can be claimed is claimed rather than previewed, and
// a locked box shows its contents, while any other locked reward leads to the purchase.
void TilePassTaskRewardView::OnClickTip() {
  // Letting go after a scroll is not a tap.
  if (Framework::UiScrollView::IsDrag) return;
  const State state = _data.RewardState;
  const bool isBox = _data.Reward2Data && _data.Reward2Data->Head;
  if (state == State::CanClaim) {
    OnClickClaimButton();
  } else if (state == State::Claimed) {
    ShowText(151105, "This Reward has already been collected！");
  } else if (isBox && state != State::None) {
    ShowBox();
  } else if (state == State::Lock) {
    Owner()->GetInParent<TilePassPopup>()->ActiveButtonPressed();
  } else if (state == State::Unmet) {
    ShowText(151106, "Collect more keys to unlock the stage and get this reward！");
  }
}

void TilePassTaskRewardView::ShowText(int textId, const char* otherwise) {
  const std::string text = Remote::LanguageManager::Instance().GetTextWithId(textId, otherwise);
  _textBubblePopup->Show(text, Owner()->WorldPosition(), {});
}

void TilePassTaskRewardView::ShowBox() {
  Home::AssetPopupParam param;
  param.PopupType = Home::AssetsPopupType::AssetBubble;
  param.Reward = _data.Reward2Data;
  param.InputPosition = Owner()->WorldPosition();
  _boxBubblePopup->Show(param);
}

void TilePassTaskRewardView::OnClickClaimButton() {
  const int rewardId = static_cast<int>(_data.TaskRewardId);
  // The free and the paid reward of a stage share the task id, so the reward id tells them apart.
  // When the claim fails, the view stays claimable.
  if (!ActivityClaim::Claim(Player::ActivityType::TilePass, _data.TaskId, rewardId, _data.Reward2Data)) return;
  // The shop of a level leads here, too: its props count what has come.
  Foundation::EventBus::Trigger(Foundation::EventBusConst::IapBuySuccess);
  // Works on a copy: if _data were changed directly, UpdateData would find no difference and
  // neither redraw nor animate.
  TilePassTaskRewardData claimed = _data;
  claimed.RewardState = State::Claimed;
  UpdateData(claimed);
  if (_data.Reward2Data) ShowClaimed();
}

void TilePassTaskRewardView::ShowClaimed() {
  // Each claim gets its own copy of the tip, which destroys itself on closing and leaves the
  // shared one untouched.
  Node* tip = _assetsTipPopup->Owner()->Copy(Owner());
  Home::AssetPopupParam param;
  param.PopupType = Home::AssetsPopupType::AssetTip;
  param.Reward = _data.Reward2Data;
  param.InputPosition = {0, 1.2f};
  param.OnClose = Bind(tip, &Node::Destroy);
  tip->Get<Home::AssetsTipPopup>()->Show(param);
}

void TilePassTaskRewardView::Describe(Engine::TypeBuilder<TilePassTaskRewardView>& type) {
  using T = TilePassTaskRewardView;
  type.Members<&T::_taskRewardItemView, &T::_faded, &T::_claimedPlate, &T::_lock, &T::_claimButton, &T::_claimedIcon,
               &T::_buttons, &T::_textBubblePopup, &T::_boxBubblePopup, &T::_assetsTipPopup>();
}

}  // namespace Events
