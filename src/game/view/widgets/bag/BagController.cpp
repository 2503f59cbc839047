/*
 * Picks one of two bars, shows it and runs the animations that open the extra slot. Init comes
 * first, and OnPartShown registers the handler that hears of a used prop. A tap on the prop thus
 * comes back through UseInGamePropAddOne to Open, whose flag tells AutoUseInGameUnlimitedProp
 * whether the tap worked.
 */
#include "game/view/widgets/bag/BagController.h"

#include "engine/scene/Node.h"
#include "foundation/events/EventBus.h"
#include "game/core/GameManager.h"
#include "game/core/service/ExpansionBagService.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IPropClick.h"
#include "kit/features/IHomeFeatures.h"

namespace GameView {

using Foundation::EventBus;
using Foundation::EventBusConst;
using Player::AssetEnum;

void BagController::Init(GameViewService& service, IHints& hints) {
  _service = &service;
  GetCurrentBagView().Init(hints);
  _bagPlusView->Owner()->SetActive(IsBagPlus());
  _bagView->Owner()->SetActive(!IsBagPlus());
  // The prop is set up only with the larger bar, to which its slot belongs.
  if (IsBagPlus()) _bagPropView->Init(AssetEnum::extra_space, service);
  EventBus::AddListener(EventBusConst::IapBuySuccess, Engine::Bind(this, &BagController::OnIapBuySuccess));
}

void BagController::OnPartShown() {
  if (!IsBagPlus()) return;
  auto& expansion = GameCore::GameManager::GetViewService<GameCore::IExpansionBagViewService>();
  expansion.AddUsePropHandle(Engine::Bind(this, &BagController::UseInGamePropAddOne));
}

BagView& BagController::GetCurrentBagView() {
  // Chosen at the first call and then kept, so a later change of IsBagPlus does not swap the bar
  // in use.
  if (!_currentBagView) _currentBagView = IsBagPlus() ? _bagPlusView : _bagView;
  return *_currentBagView;
}

bool BagController::IsBagPlus() {
  // Either a booster from before the level or the switch of the in-game prop is enough.
  return App::IHomeFeatures::Current().CanUsePreGamePropById(AssetEnum::extra_space_booster) ||
         GameCore::ExpansionBagService::IsPropSwitchOpen();
}

void BagController::Open(App::AnimationScriptGroup& animation) {
  _isOpening = true;
  StartRoutine(animation.Play());
}

void BagController::UseInGamePropAddOne(AssetEnum prop) {
  // The unlimited prop has its own animation, the one whose end AutoUseInGameUnlimitedProp waits
  // for.
  if (prop == AssetEnum::unlimited_extra_space) Open(*_inGameTimeBagAddAnimation);
  if (prop == AssetEnum::extra_space) Open(*_inGameBagAddAnimation);
}

void BagController::UsePrePropAddOne(AssetEnum prop) {
  _service->GetObj<IPropClick>()->OnPropClick(prop);
  Open(*_inGameBagAddAnimation);
}

void BagController::AutoUseInGameUnlimitedProp(Engine::Action finished) {
  const auto& expansion = GameCore::GameManager::GetViewService<GameCore::IExpansionBagViewService>();
  // Nothing to do without an unlimited prop, or when a slot has been opened already.
  if (!_bagPropView->HasUnlimitedProp() || expansion.GetNowExpansionNum() > 0) return finished();
  // Cleared just before the tap, so that only an opening caused by this tap counts.
  _isOpening = false;
  // Set before the tap, because the tap can start the animation before OnClick returns.
  _inGameTimeBagAddAnimation->Ended = finished;
  _bagPropView->OnClick();
  // The animation is running and calls `finished` at its end.
  if (_isOpening) return;
  // The tap was refused.
  _inGameTimeBagAddAnimation->Ended = {};
  finished();
}

void BagController::PlayHideAnimation() {
  GetCurrentBagView().PlayHideAnimation();
  _bagPropView->Owner()->SetActive(false);
}

void BagController::OnDestroyed() {
  // Names the same object and method as in Init, so that the listener added there is the one
  // removed.
  EventBus::RemoveListener(EventBusConst::IapBuySuccess, Engine::Bind(this, &BagController::OnIapBuySuccess));
}

void BagController::Describe(Engine::TypeBuilder<BagController>& type) {
  using T = BagController;
  type.Members<&T::_bagView, &T::_bagPlusView, &T::_bagPropView, &T::_inGameBagAddAnimation,
               &T::_inGameTimeBagAddAnimation>();
}

}  // namespace GameView
