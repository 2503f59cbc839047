/*
 * Keeps newly won items off the icon until their flight has played. What is new is CountItems()
 * less the remembered _itemCount. GetPlayAsg() turns that difference into an animation, and
 * OnEndCollectAnim() brings the remembered count up to date, whether a flight has ended or none
 * was needed.
 */
#include "events/entrance/CollectingIconView.h"

namespace Events {

App::AnimationScriptBase* CollectingIconView::GetPlayAsg() {
  // What nobody sees would never end.
  const bool isSeen = GetCollectNum() > 0 && Location() != ActivityEntranceLocation::Top && Owner()->ActiveInTree();
  if (!isSeen) {
    OnEndCollectAnim();
    return nullptr;
  }
  const Engine::Ref<Engine::Node> flight = _collectView->Owner()->Copy(Owner());
  flight->SetActive(true);
  auto* view = flight->Get<ActivityCollectAnimView>();
  view->SetCollectNum(GetCollectNum());
  App::AnimationScriptBase& animation = view->GetPlayAsg(Location(), _isFlying);
  animation.Ended = Bind(this, [this, flight] {
    if (flight) flight->Destroy();
    OnEndCollectAnim();
  });
  return &animation;
}

int CollectingIconView::GetPlayOrder() const {
  // Top icons play first, then right, then left: index 2 gives 2, 102 or 202. The groups stay
  // apart up to index 100.
  switch (Location()) {
    case ActivityEntranceLocation::Top: return Index();
    case ActivityEntranceLocation::Right: return 100 + Index();
    case ActivityEntranceLocation::Left: return 200 + Index();
  }
  return 0;
}

void CollectingIconView::Refresh() {
  if (GetCollectNum() <= 0) OnEndCollectAnim();
}

void CollectingIconView::OnEndCollectAnim() {
  _itemCount = CountItems();
  RefreshCollected();
}

void CollectingIconView::Describe(Engine::TypeBuilder<CollectingIconView>& type) {
  type.Base<BaseActivityIconView>();
  type.Members<&CollectingIconView::_collectView>();
}

}  // namespace Events
