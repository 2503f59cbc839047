#pragma once

#include <vector>

#include "engine/motion/TweenComponent.h"
#include "engine/text/TextView.h"
#include "kit/animation/AnimationScriptBase.h"

namespace Events {

// Shows how a racer of a given place rows and counts its won levels: the better the place, the sooner it is there.
// It is over for those who wait as soon as it has begun.
class WaterRaceRoleAnimation : public App::AnimationScriptBase {
 public:
  int rank = 1;             // its place
  int rating = 15;          // the won levels that it comes to
  float maxDuration = 6;    // seconds of the whole way for the last place
  float rankWeaken = 0.3f;  // that each better place saves
  int ratingMax = 15;       // the won levels of the whole way
  int rankMax = 5;
  std::vector<Engine::Ref<Engine::TextView>> countTexts;
  Engine::Ref<Engine::TweenComponent> boat;  // its way to the target
  Engine::Ref<Engine::Node> prize;           // has a child for each place

  void PlayAni() override;
  static void Describe(Engine::TypeBuilder<WaterRaceRoleAnimation>& type);

 private:
  Engine::Routine Count(float seconds);
  Engine::Routine Row(float wholeSeconds, float seconds);
};

}  // namespace Events
