#include "home/bars/StarView.h"

#include "framework/layout/LayoutControl.h"
#include "home/popups/NextLevelPopup.h"
#include "kit/features/IStoryFeatures.h"
#include "remote/analytics/ServerLog.h"
#include "uikit/events/QVEvent.h"

using App::IStoryFeatures;

namespace Home {

void StarView::OnCreated() {
  UiKit::QVEvent::Subscribe(App::StoryEvents::FinishScene, Bind(this, &StarView::UpdateIcon));
}

void StarView::OnDestroyed() {
  UiKit::QVEvent::UnSubscribe(App::StoryEvents::FinishScene, Bind(this, &StarView::UpdateIcon));
}

void StarView::UpdateIcon() {
  if (!AwaitsStars()) UpdateText();
}

// After a start the number holds stars that were won right before the end, and these may be spent already.
bool StarView::AwaitsStars() const {
  auto& story = IStoryFeatures::Current();
  return story.HasNewStars() && story.GetStarCount() > starText->ShownCount();
}

void StarView::UpdateText() {
  if (!std::exchange(starText->isInit, false)) starText->UpdateIcon();
}

void StarView::FlyStarAnimation(Engine::Action finishCb) {
  const bool canFly = Owner()->ActiveInTree() && starAnimationEnd;  // below a hidden view it would never arrive
  if (!AwaitsStars() || starText->isInit || !canFly) {
    UpdateText();
    return finishCb();
  }
  _flyFlowComplete = std::move(finishCb);
  IStoryFeatures::Current().FlyStar(*starAnimationEnd, {0, Framework::LayoutControl::GetLayoutY(starAnimationBegin)},
                                    Bind(this, &StarView::OnStarArrived));
}

void StarView::OnStarArrived() {
  UpdateText();
  if (!getStarAnimation) return StarAnimationFinished();
  Engine::TweenComponent::PlayGroup(*getStarAnimation->Owner(), getStarAnimation->Group);
}

void StarView::StarAnimationFinished() { std::exchange(_flyFlowComplete, nullptr)(); }

void StarView::StarButtonClicked() {
  Remote::ServerLog::Log(Remote::Platform::ES, "home_star_bar_popup_show");
  NextLevelPopup::ShowNextLevelPopup({}, {}, NextLevelPopupType::HomeStarBarClick);
}

void StarView::Describe(Engine::TypeBuilder<StarView>& type) {
  using T = StarView;
  type.Members<&T::starAnimationBegin, &T::starAnimationEnd, &T::getStarAnimation, &T::starText,
               &T::StarAnimationFinished, &T::StarButtonClicked>();
}

}  // namespace Home
