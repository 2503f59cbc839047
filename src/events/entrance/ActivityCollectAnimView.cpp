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
  type.Member("leftAsg", &ActivityCollectAnimView::leftAsg);
  type.Member("rightAsg", &ActivityCollectAnimView::rightAsg);
  type.Member("numText", &ActivityCollectAnimView::numText);
}

}  // namespace Events
