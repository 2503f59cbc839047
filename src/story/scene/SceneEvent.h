#pragma once

#include "engine/base/ValueTraits.h"

namespace Story {

// What happens on the scene page, for the effects of the scene's template.
enum class SceneEvent {
  Custom = 0,
  Start = 1,
  PeopleHappy = 2,   // the characters cheer
  GuideStart = 10,   // bubbles are shown; with the first unfinished action
  ItemClicked = 11,  // a repair starts; with its action
  ItemLive = 20,     // at the start, and when a repaired item has popped in
  ItemFinished = 21,
  ItemReplaced = 22,
  Finish = 23,
  WillClose = 24
};
const Engine::EnumNames<SceneEvent>& NamesOf(SceneEvent);

}  // namespace Story
