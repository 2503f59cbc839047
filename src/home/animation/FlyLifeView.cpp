/*
 * Copies the heart on start, plays the copy's flight once and destroys that copy when the flight
 * ends.
 */
#include "home/animation/FlyLifeView.h"

#include "kit/animation/AnimationScriptGroup.h"

namespace Home {

void FlyLifeView::OnStart() {
  Engine::Node* life = _lifeGo->Copy(Owner());
  life->SetActive(true);
  auto* flight = life->Get<App::AnimationScriptGroup>();
  flight->Ended = [life = Engine::Ref(life)] {
    if (life) life->Destroy();
  };
  StartRoutine(flight->Play());
}

}  // namespace Home
