/*
 * Pairs the slots of the bar with the props that the prop service names, by index, and passes
 * layout, refresh and resting on to them. Init records each pair in a map, through which
 * GetPropButton finds a button, while the loops over the slot list reach unused slots as well.
 * Init must run before ClickAutoTest, which needs the stored service.
 */
#include "game/view/widgets/bottom/BottomView.h"

#include <algorithm>

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "game/core/GameManager.h"
#include "game/core/service/IPropViewService.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IAutoTestClick.h"
#include "game/view/widgets/ScreenFit.h"

namespace GameView {

using Player::AssetEnum;

void BottomView::Init(GameViewService& service) {
  _service = &service;
  _showAnimation->Play();
  const auto props = GameCore::GameManager::GetViewService<GameCore::IPropViewService>().GetInGameProps();
  // The shorter list sets the end. With 3 props and 4 slots the last slot is never initialised and
  // gets no entry in the map; with 5 props the fifth has no button.
  for (size_t i = 0; i < std::min(props.size(), _propViewList.size()); ++i) {
    _propViewList[i]->Init(props[i], service);
    _propViews.Set(props[i], _propViewList[i].Get());
  }
  UpdateView();
}

void BottomView::AutoLayout(float offset) {
  ScreenFit::FitPlace(*Owner(), offset);
  ScreenFit::FitEnd(_showAnimation, offset);
  FitScale();
}

void BottomView::FitAnew(float growth) {
  ScreenFit::FitAnew(*Owner(), _showAnimation, growth);
  FitScale();
}

// On a very short screen the buttons would touch the bar above them.
void BottomView::FitScale() {
  constexpr float room = 1.3f;
  // The scale never goes above 1: a layout value of 0.9 shrinks the bar to 0.9, one of 1.3 leaves
  // it at full size.
  Owner()->SetLocalScale(std::min(1.0f, Framework::LayoutControl::GetLayoutY(room)));
}

void BottomView::PlayHideAnimation() {
  _hideAnimation->Play();
  HideBagPropView();
}

void BottomView::UpdateView() {
  // Slots without a prop do nothing here, since UpdateProp stops while their service is null.
  for (const auto& view : _propViewList) view->UpdateProp();
}

void BottomView::SetResting(bool isResting) {
  for (const auto& view : _propViewList) view->SetResting(isResting);
}

Engine::Node* BottomView::GetPropButton(AssetEnum prop) {
  PropView* const* view = _propViews.Find(prop);
  // Null for a prop that has no slot, so callers have to check.
  return view ? (*view)->Owner() : nullptr;
}

std::vector<PropView*> BottomView::GetPropViews() const {
  std::vector<PropView*> views;
  for (const auto& view : _propViewList) views.push_back(view.Get());
  return views;
}

void BottomView::HideBagPropView() {
  if (Engine::Node* button = GetPropButton(AssetEnum::extra_space_booster)) button->SetActive(false);
}

void BottomView::ClickAutoTest() { _service->GetObj<IAutoTestClick>()->OnAutoTestClick(); }

void BottomView::Describe(Engine::TypeBuilder<BottomView>& type) {
  using T = BottomView;
  type.Members<&T::_showAnimation, &T::_hideAnimation, &T::_propViewList, &T::ClickAutoTest>();
}

}  // namespace GameView
