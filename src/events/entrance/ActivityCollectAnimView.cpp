#include "events/entrance/ActivityCollectAnimView.h"

#include "engine/scene/Node.h"

namespace Events {

void ActivityCollectAnimView::SetCollectNum(int count) {
  numText->SetText("+" + std::to_string(count));
  numText->Owner()->SetActive(count > 1);
}

App::AnimationScriptBase& ActivityCollectAnimView::GetPlayAsg(ActivityEntranceLocation location) const {
  return location == ActivityEntranceLocation::Right ? *leftAsg : *rightAsg;
}

void ActivityCollectAnimView::Describe(Engine::TypeBuilder<ActivityCollectAnimView>& type) {
  using T = ActivityCollectAnimView;
  type.Members<&T::leftAsg, &T::rightAsg, &T::numText>();
}

}  // namespace Events
