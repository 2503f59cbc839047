/*
 * Shows a reward in the one body of several that fits it. WillAppear hands a copy of the param to
 * TryShowPopup; from there the type is settled, the scene's proxy is copied and the chosen body is
 * filled. Any failure on that way is logged, and the popup takes itself down again.
 */
#include "home/reward/AssetsPopup.h"

#include "foundation/log/LogManager.h"
#include "framework/popup/PopupManager.h"
#include "home/page/HomeViewHelper.h"
#include "home/reward/SceneCommonRewardProxy.h"
#include "player/reward/RewardHelper.h"

namespace Home {

using Player::RewardType;

namespace {

void LogFault(const std::string& fault) {
  Foundation::LogManager::LogFatal(fault, nullptr, "CommonReward", Foundation::FatalLevel::P1);
}

}  // namespace

void AssetsPopup::WillAppear() {
  AssetPopupParam param = Param() ? *Param() : AssetPopupParam();
  // Closing the body also has to close this popup, so the caller's action is wrapped: it runs
  // first, and then the popup is popped. Only the copy is changed, so a second appearance does not
  // wrap it twice.
  param.OnClose = Bind(this, [this, closed = param.OnClose] {
    if (closed) closed();
    Framework::PopupManager::Instance().Pop(this);
  });
  if (TryShowPopup(param)) return;
  // The reward is written into the log as text, so the faulty entry can be found.
  LogFault("AssetsPopup Pop Param Error : " +
           (param.Reward ? Player::RewardHelper::ConvertRewardToStr(*param.Reward) : "no reward"));
  Framework::PopupManager::Instance().Pop(this);
}

bool AssetsPopup::TryShowPopup(const AssetPopupParam& param) {
  const bool isShown = TryShowBody(param);
  // The owner may already have been switched on before the search for a body failed.
  if (!isShown) Owner()->SetActive(false);
  return isShown;
}

bool AssetsPopup::TryShowBody(AssetPopupParam param) {
  // The comma runs the log call and then yields false as the result.
  if (!param.Reward) return LogFault("AssetsPopup param reward is null"), false;
  // Settled before the search, since the bodies are compared by their concrete type.
  if (param.PopupType == AssetsPopupType::AutoMatch) param.PopupType = TypeFor(param);
  const auto proxy = ProxyFor(param.FromScene);
  if (!proxy) return LogFault("AssetsPopup param proxy is null"), false;
  param.Proxy = std::make_shared<CommonRewardProxy>(*proxy);  // its own: another reward may be shown over this one
  param.Proxy->CoverSample = _screenCover;
  Owner()->SetActive(true);
  AssetsPopupBase* chosen = nullptr;
  // The loop goes on after a match, so that a body left from an earlier reward is hidden too. If
  // two have the same type, the first is taken.
  for (const auto& body : _assetsPopupList) {
    body->Hide();
    if (!chosen && body->Type() == param.PopupType) chosen = body.Get();
  }
  if (!chosen) return false;
  // Sized for the scene before the body is filled.
  _sizeHelper->AutoSize(param.FromScene);
  chosen->Show(param);
  return true;
}

AssetsPopupType AssetsPopup::TypeFor(const AssetPopupParam& param) {
  // Extra rewards outweigh the type of the main one: a single asset with one extra is shown as
  // several.
  if (!param.ExtraRewards.empty()) return AssetsPopupType::MultiAssets;
  switch (param.Reward->Type) {
    case RewardType::Single: return AssetsPopupType::OneAsset;
    case RewardType::Multi: return AssetsPopupType::MultiAssets;
    case RewardType::Box: return AssetsPopupType::RewardBox;
    default: return AssetsPopupType::AutoMatch;  // which nothing shows
  }
}

std::shared_ptr<CommonRewardProxy> AssetsPopup::ProxyFor(AssetsPopupScene scene) const {
  switch (scene) {
    case AssetsPopupScene::Home:
      // The home page has two layouts, and the proxy must match the one in use or the items would
      // fly to the wrong places.
      return HomeViewHelper::StorySceneEntranceType() == HomeViewHelper::ByIcon ? SceneCommonRewardProxy::HomeProxy1
                                                                                : SceneCommonRewardProxy::HomeProxy2;
    case AssetsPopupScene::MainStory: return CommonRewardProxy::At(_mainStoryCollectGo.Get());
    case AssetsPopupScene::LevelPass: return SceneCommonRewardProxy::LevelPassProxy;
  }
  // Reached only by a number outside the enum, as each named scene returns above.
  LogFault("AssetsPopup no ProxyView : " + std::to_string(static_cast<int>(scene)));
  return nullptr;
}

void AssetsPopup::Describe(Engine::TypeBuilder<AssetsPopup>& type) {
  using T = AssetsPopup;
  type.Base<PopupBase>();
  type.Members<&T::_assetsPopupList, &T::_sizeHelper, &T::_screenCover, &T::_mainStoryCollectGo>();
}

}  // namespace Home
