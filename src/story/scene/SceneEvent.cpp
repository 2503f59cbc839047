/*
 * Gives the scene events their text names, so that they can be converted by name.
 */
#include "story/scene/SceneEvent.h"

namespace Story {

// The argument's value is not used; its type alone selects this overload.
const Engine::EnumNames<SceneEvent>& NamesOf(SceneEvent) {
  // Built at the first call and shared by later ones, so the returned reference stays valid. A new
  // event needs its entry here too.
  static const Engine::EnumNames<SceneEvent> names{{"Custom", SceneEvent::Custom},
                                                   {"Start", SceneEvent::Start},
                                                   {"PeopleHappy", SceneEvent::PeopleHappy},
                                                   {"GuideStart", SceneEvent::GuideStart},
                                                   {"ItemClicked", SceneEvent::ItemClicked},
                                                   {"ItemLive", SceneEvent::ItemLive},
                                                   {"ItemFinished", SceneEvent::ItemFinished},
                                                   {"ItemReplaced", SceneEvent::ItemReplaced},
                                                   {"Finish", SceneEvent::Finish},
                                                   {"WillClose", SceneEvent::WillClose}};
  return names;
}

}  // namespace Story
