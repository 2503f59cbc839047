/*
 * Sets the number on an icon's collect animation and picks which of three scripts plays.
 */
#include "events/entrance/ActivityCollectAnimView.h"

#include "engine/scene/Node.h"

namespace Events {

void ActivityCollectAnimView::SetCollectNum(int count) {
  // A single item shows no number: 1 hides the text, 3 shows "+3".
  _numText->SetText("+" + std::to_string(count));
  _numText->Owner()->SetActive(count > 1);
}

App::AnimationScriptBase& ActivityCollectAnimView::GetPlayAsg(ActivityEntranceLocation location, bool isFlying) const {
  // Without a flight the location does not matter.
  if (!isFlying) return *_swellAsg;
  // Icons on the right fly left; those in the left column and in the top row share the flight to
  // the right.
  return location == ActivityEntranceLocation::Right ? *_leftAsg : *_rightAsg;
}

void ActivityCollectAnimView::Describe(Engine::TypeBuilder<ActivityCollectAnimView>& type) {
  using T = ActivityCollectAnimView;
  type.Members<&T::_leftAsg, &T::_rightAsg, &T::_swellAsg, &T::_numText>();
}

}  // namespace Events
