#pragma once

#include "engine/text/TextView.h"
#include "events/entrance/ActivityEntranceLocation.h"
#include "kit/animation/AnimationScriptBase.h"

namespace Events {

// What an icon has collected flies out of it towards the middle of the screen.
class ActivityCollectAnimView : public Engine::Component {
 public:
  void SetCollectNum(int count);
  // Of an icon at the side. isFlying: it leaves the icon.
  App::AnimationScriptBase& GetPlayAsg(ActivityEntranceLocation location, bool isFlying) const;

  static void Describe(Engine::TypeBuilder<ActivityCollectAnimView>& type);

 private:
  Engine::Ref<App::AnimationScriptBase> _leftAsg, _rightAsg;  // to the left, to the right
  Engine::Ref<App::AnimationScriptBase> _swellAsg;
  Engine::Ref<Engine::TextView> _numText;
};

}  // namespace Events
