/*
 * Plays the flight of a box with a fresh copy of the template for its type, under a cover that
 * lasts as long as the flight.
 */
#include "home/reward/FlyRewardBoxView.h"

#include "engine/scene/Node.h"
#include "kit/animation/AnimationScriptGroup.h"
#include "kit/animation/MoveSteps.h"

namespace Home {

void FlyRewardBoxView::PlayFlyBoxAnimation(const AssetPopupParam& param, Engine::Action onEndFlyBox) {
  SetFullCoverActive(true);
  Engine::Node& box = *GetFlyBoxAsg(param.FlyType).Copy(Owner());
  box.SetActive(true);
  // The start must be set before PlayNow, as it differs from call to call.
  box.Get<App::AnimationScriptMoveBezierCurves>()->SetStartPosition(param.InputPosition);
  auto* flight = box.Get<App::AnimationScriptGroup>();
  // The copy and the cover go away before onEndFlyBox, so what it starts finds neither in its way.
  flight->Ended = Bind(this, [this, box = Engine::Ref(&box), onEndFlyBox = std::move(onEndFlyBox)] {
    if (box) box->Destroy();
    SetFullCoverActive(false);
    onEndFlyBox();
  });
  flight->PlayNow();
}

void FlyRewardBoxView::SetFullCoverActive(bool isActive) {
  // The cover has no colour of its own to show; it is there only to be active.
  _fullCover->SetColor({0, 0, 0, 0});
  _fullCover->Owner()->SetActive(isActive);
}

void FlyRewardBoxView::Describe(Engine::TypeBuilder<FlyRewardBoxView>& type) {
  type.Members<&FlyRewardBoxView::_fullCover, &FlyRewardBoxView::_asgList>();
}

}  // namespace Home
