/*
 * Runs a boat and a counter side by side for the same time, then halts the boat part of the way if
 * the rating falls short of the whole.
 */
#include "events/race/WaterRaceRoleAnimation.h"

#include "engine/scene/Node.h"

namespace Events {

void WaterRaceRoleAnimation::PlayAni() {
  StopRoutines();
  for (int i = 0; i < prize->ChildCount(); ++i) prize->Child(i)->SetActive(i == rank - 1);
  // With the defaults, rank 1 takes 6 - 0.3 * 4 = 4.8 seconds for the whole way; a rating of 5 out
  // of 15 ends it after 1.6.
  const float wholeSeconds = maxDuration - rankWeaken * static_cast<float>(rankMax - rank);
  const float seconds = wholeSeconds * static_cast<float>(rating) / static_cast<float>(ratingMax);
  StartRoutine(Count(seconds));
  StartRoutine(Row(wholeSeconds, seconds));
  OnCompleted();
}

Engine::Routine WaterRaceRoleAnimation::Count(float seconds) {
  for (int count = 0; count <= rating; ++count) {
    for (const auto& text : countTexts) text->SetText(std::to_string(count));
    // The numbers from 0 to rating make rating + 1 steps, so a rating of 0 divides by one.
    co_await Engine::Seconds(seconds / static_cast<float>(rating + 1));
  }
}

Engine::Routine WaterRaceRoleAnimation::Row(float wholeSeconds, float seconds) {
  boat->Duration = wholeSeconds;
  boat->Play();
  co_await Engine::Seconds(seconds);
  boat->Stop(false);
}

void WaterRaceRoleAnimation::Describe(Engine::TypeBuilder<WaterRaceRoleAnimation>& type) {
  using T = WaterRaceRoleAnimation;
  type.Base<AnimationScriptBase>();
  type.Members<&T::rank, &T::rating, &T::maxDuration, &T::rankWeaken, &T::ratingMax, &T::rankMax, &T::countTexts,
               &T::boat, &T::prize>();
}

}  // namespace Events
