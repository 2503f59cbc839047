/*
 * Runs the life of one reward show. Show prepares the state, turns the reward into items, lets a
 * subclass fill Asg in BuildAsg and plays it; a tap then claims once and skips the group onward.
 * Hide only switches the object off, and OnDisabled does the closing work, so both a normal end
 * and a sudden one go the same way.
 */
#include "home/reward/AssetsPopupBase.h"

#include <stdexcept>

#include "foundation/log/LogManager.h"
#include "player/reward/CommonRewardManager.h"

namespace Home {

using Engine::Bind;
using Engine::Node;
using Foundation::FatalLevel;
using Foundation::LogManager;

namespace {
constexpr const char* Module = "CommonReward";
constexpr const char* ListPathName = "RewardItemList";
constexpr const char* ItemPathName = "ListItem";
}  // namespace

void AssetsPopupBase::Show(const AssetPopupParam& param) {
  Begin(param);
  if (Param.Proxy) Param.Proxy->OnShow();
  PlayEnterAnimation();
  // An empty reward has already hidden the object here, so nothing may be built for it.
  if (TryGetShowData()) BuildAsgAndPlay();
}

void AssetsPopupBase::Begin(const AssetPopupParam& param) {
  // This must come before Param is replaced: OnDisabled takes the old proxy and OnClose out of
  // Param, and they would be lost otherwise.
  Hide();  // what is left of the show before
  Param = param;
  Asg = nullptr;
  CanClick = _isClaimed = false;
  Owner()->SetActive(true);
}

// The end of every show, also when its popup or screen goes away in the middle of it.
void AssetsPopupBase::OnDisabled() {
  // Each field is emptied before its content is used, so a second call finds nothing to run again.
  if (const auto proxy = std::exchange(Param.Proxy, nullptr)) proxy->OnHide();
  for (const auto& copy : std::exchange(_copies, {})) {
    // A copy may have been destroyed before the end, as CommonRewardPopup does with its box.
    if (copy) copy->Destroy();
  }
  // Comes last, so that a show which the callback starts does not have its own copies torn down
  // here.
  if (const auto closed = std::exchange(Param.OnClose, nullptr)) closed();
}

bool AssetsPopupBase::TryGetShowData() {
  const bool hasItems = LogManager::Guard("TryGetShowData fail ", Module, FatalLevel::P2, [this] {
    // A missing reward throws at value() and ends like an empty one: logged, hidden and false.
    RewardData = Player::CommonRewardManager::Instance().TransRewardData(Param.Reward.value(), Param.ExtraRewards);
    if (!RewardData.HasAsset()) throw std::invalid_argument("nothing is in it");
  });
  if (!hasItems) Hide();
  return hasItems;
}

// Caps the count at the subclass's limit: with a limit of 6, 8 items are logged and 6 shown. The
// base limit is 0, so a subclass that uses this has to override it.
int AssetsPopupBase::GetItemCount() const {
  const int count = RewardData.GetRewardItemCount();
  if (count <= GetLimitMaxCount()) return count;
  LogManager::LogFatal("Assets Count More : " + std::to_string(count), nullptr, Module, FatalLevel::P2);
  return GetLimitMaxCount();
}

void AssetsPopupBase::BuildAsgAndPlay() {
  BuildAsg();
  PlayAsg();
}

void AssetsPopupBase::PlayAsg() {
  if (Asg) Asg->PlayNow();
}

void AssetsPopupBase::PlayEnterAnimation() {
  _titleView->UpdateText(Param.TitleId);
  _tipView->UpdateText(Param.TipId);
  // Taps count only from the moment the title has finished rising.
  _titleView->PlayCurveAriseAni(Bind(this, [this] { CanClick = true; }));
  _tipView->PlayShowAni(nullptr);
}

void AssetsPopupBase::PlayHideAnimation() {
  constexpr float SecondsOfCover = 0.5f;
  CanClick = false;
  _titleView->PlayHideAni(Bind(this, [this] {
    if (Param.Proxy) Param.Proxy->PlayCoverSampleHideAni(SecondsOfCover);
  }));
  _tipView->PlayHideAni(nullptr);
}

void AssetsPopupBase::ClickForContinue() {
  // Claim has to be the last condition, since it uses up the only claim. A tap that comes while
  // the group cannot skip must not spend it.
  if (CanClick && Asg && Asg->CanSkip() && Claim()) Asg->Skip();
}

bool AssetsPopupBase::Claim() {
  // The flag is set before OnClick runs, so a tap from within the callback is refused too.
  if (std::exchange(_isClaimed, true)) return false;
  LogManager::Guard("AssetsPopup OnClick", Module, FatalLevel::P1, [this] {
    if (Param.OnClick) Param.OnClick();
  });
  PlayHideAnimation();
  return true;
}

Node& AssetsPopupBase::MakeCopy(const Node& sample) {
  Node* copy = sample.Copy(sample.Parent());
  _copies.emplace_back(copy);
  return *copy;
}

CommonRewardItemMoveHelper& AssetsPopupBase::MakeItem(const Player::CommonRewardItemData& item) {
  auto& made = *MakeCopy(*_rewardItem).Get<CommonRewardItemMoveHelper>();
  made.SetData(item);
  return made;
}

Node& AssetsPopupBase::GetSlot(Node& slots, int count, int number) {
  const std::string n = std::to_string(count);
  const std::string path = ListPathName + n + "/" + ItemPathName + n + "_" + std::to_string(number);
  Node* slot = slots.Find(path);
  // Each count has a list of its own, so a higher GetLimitMaxCount also needs new lists in the
  // scene.
  if (!slot) throw std::logic_error("There is no slot " + path);
  return *slot;
}

CommonRewardItemMoveHelper::Landing AssetsPopupBase::LandingOf(const Player::CommonRewardItemData& item,
                                                               bool isProp) const {
  // Without a proxy the item flies to the zero position and nothing is called at its landing.
  if (!Param.Proxy) return {{}, isProp, nullptr};
  return {Param.Proxy->GetCollectPosition(item), isProp, Param.Proxy->GetAssetFlyEndAction(item)};
}

void AssetsPopupBase::Describe(Engine::TypeBuilder<AssetsPopupBase>& type) {
  using T = AssetsPopupBase;
  type.Members<&T::_selfPopupType, &T::_titleView, &T::_tipView, &T::_rewardItem, &T::_rewardPosList, &T::OnTapped>();
}

}  // namespace Home
