/*
 * Ties one button to a prop and to its unlimited form, and keeps what it shows in step with what
 * the player has. OnUpdateNum chooses between the time and the count or plus; it runs after Init,
 * after an attempt to use the prop, after a purchase and when the unlimited time ends. A tap goes
 * through OnClick, which prefers the unlimited form and otherwise may offer to buy. Init must come
 * before a tap, because it stores the service that TryUseProp needs.
 */
#include "game/view/widgets/bottom/PropView.h"

#include "engine/draw/GroupAlpha.h"
#include "engine/scene/Node.h"
#include "foundation/events/EventBus.h"
#include "game/core/GameManager.h"
#include "game/core/service/IPropViewService.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IBagView.h"
#include "game/view/api/IPropClick.h"
#include "game/view/controller/LevelPopups.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/popups/param/BuyPropPopupParam.h"
#include "player/TimeHelper.h"
#include "player/reward/AssetHelper.h"
#include "player/reward/UnlimitedAssetManager.h"

namespace GameView {

using Foundation::EventBus;
using Foundation::EventBusConst;
using Player::AssetEnum;

namespace {
GameCore::IPropViewService& PropService() {
  return GameCore::GameManager::GetViewService<GameCore::IPropViewService>();
}
}  // namespace

void PropView::Init(AssetEnum prop, GameViewService& service) {
  Owner()->SetActive(true);
  _service = &service;
  _type = prop;
  // If this is none, HasUnlimitedProp is false whatever the time.
  _timeType = Player::UnlimitedAssetManager::GetUnlimitedAsset(prop);
  _button->OnClick = Engine::Bind(this, &PropView::OnClick);
  if (_propBgView) _propBgView->Init();
  _propIconView->UpdateIcon(prop);
  _propLockView->UpdateLock(prop);
  // OnDestroyed removes this listener by the same event, object and method, so change both
  // together.
  EventBus::AddListener(EventBusConst::IapBuySuccess, Engine::Bind(this, &PropView::OnIapBuySuccess));
  OnUpdateNum();
}

void PropView::OnDestroyed() {
  EventBus::RemoveListener(EventBusConst::IapBuySuccess, Engine::Bind(this, &PropView::OnIapBuySuccess));
}

bool PropView::HasUnlimitedProp() const {
  return _timeType != AssetEnum::none &&
         Player::TimeHelper::Now() < Player::AssetHelper::GetUnlimitedAssetCutOffTime(static_cast<int>(_timeType));
}

void PropView::OnUpdateNum() {
  if (HasUnlimitedProp()) {
    _propTimeView->ResetTimeViewTimer(_timeType, Engine::Bind(this, &PropView::OnUpdateNum));
    // Hidden directly, because UpdateCount looks only at the ordinary prop and could show the
    // count or the plus beside the time.
    _propCountView->Owner()->SetActive(false);
    _propAddView->Owner()->SetActive(false);
  } else {
    _propTimeView->Owner()->SetActive(false);
    _propCountView->UpdateCount(_type);
    _propAddView->UpdateCount(_type);
  }
}

void PropView::UpdateProp() {
  // BottomView calls this for unused slots too; they have no service and no prop to draw.
  if (IsRunning() && _service) _propIconView->UpdateIcon(_type);
}

void PropView::SetResting(bool isResting) {
  constexpr float alpha = 0.55f, seconds = 0.15f;
  // Ends a fade that still runs, so that two changes within 0.15 seconds do not pull at the same
  // alpha.
  _fade.Kill();
  _fade = Engine::Tween::Fade(*Owner()->GetOrAdd<Engine::GroupAlpha>(), isResting ? alpha : 1, seconds);
}

void PropView::OnClick() {
  if (!PropService().IsUnlock(_type)) return;
  // The unlimited form is used under its own type, and the offer to buy is passed over.
  if (HasUnlimitedProp()) return TryUseProp(_timeType);
  ClickForBuy(_type);
  // Runs after the offer as well. With some left ClickForBuy does nothing and the prop is used
  // here; with none left and CanUseProp false this only refreshes the number.
  TryUseProp(_type);
}

void PropView::ClickForBuy(AssetEnum prop) {
  if (PropService().GetPropLeftCount(prop) > 0) return;
  auto param = std::make_shared<BuyPropPopupParam>();
  param->ShowType = prop;
  // A function, not a value: it looks at the stock when it is called, so it also notices props or
  // unlimited time gained since the tap.
  param->HasSome =
      Engine::Bind(this, [this, prop] { return HasUnlimitedProp() || PropService().GetPropLeftCount(prop) > 0; });
  LevelPopups::Push("BuyPropPopup", param, Engine::Bind(this, [this, param] {
                      if (param->IsBuySuccess) OnUpdateNum();
                    }));
}

void PropView::TryUseProp(AssetEnum prop) {
  if (PropService().CanUseProp(prop)) {
    _service->GetObj<IPropClick>()->OnPropClick(prop);
  } else if (PropService().GetPropLeftCount(prop) > 0) {
    // The player has the prop but the rules refuse it now, so the bag shakes in answer. With none
    // left there is no shake.
    _service->GetObj<IBagView>()->Shake();
  }
  OnUpdateNum();
}

GuideItemType PropView::GetItemType() {
  switch (_type) {
    case AssetEnum::magneto: return GuideItemType::Magneto;
    case AssetEnum::extra_space: return GuideItemType::ExtraSpace;
    default: return GuideItemType::None;
  }
}

void PropView::StartGuide(bool isStrong) { BeginnerGuideControl::Show({Owner(), {}}, GetItemType(), isStrong, _type); }

void PropView::Describe(Engine::TypeBuilder<PropView>& type) {
  using T = PropView;
  type.Members<&T::_propBgView, &T::_propIconView, &T::_propLockView, &T::_propCountView, &T::_propAddView,
               &T::_propTimeView, &T::_button>();
}

}  // namespace GameView
