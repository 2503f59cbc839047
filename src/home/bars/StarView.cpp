/*
 * Keeps the star number behind the player's real count until newly won stars have flown to it. A
 * flight stores the caller's callback, lets the story feature move the star, redraws the number on
 * arrival and plays an optional tween, whose end runs the callback. When nothing can fly, the
 * number is redrawn and the callback runs at once. A finished story scene also asks for a redraw.
 */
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
  // Leaves the old number while new stars wait, or it would count them before they land.
  if (!AwaitsStars()) UpdateText();
}

// After a start the number holds stars that were won right before the end, and these may be spent already.
bool StarView::AwaitsStars() const {
  auto& story = IStoryFeatures::Current();
  // With 3 shown and 5 owned, new stars are awaited; with 3 shown and 2 owned, some were spent and
  // nothing should fly.
  return story.HasNewStars() && story.GetStarCount() > _starText->ShownCount();
}

void StarView::UpdateText() {
  // The first call after creation only clears the flag, since the text's own OnCreated has drawn
  // the number.
  if (!std::exchange(_starText->isInit, false)) _starText->UpdateIcon();
}

void StarView::FlyStarAnimation(Engine::Action finishCb) {
  const bool canFly = Owner()->ActiveInTree() && _starAnimationEnd;  // below a hidden view it would never arrive
  if (!AwaitsStars() || _starText->isInit || !canFly) {
    UpdateText();
    return finishCb();
  }
  _flyFlowComplete = std::move(finishCb);
  IStoryFeatures::Current().FlyStar(*_starAnimationEnd, {0, Framework::LayoutControl::GetLayoutY(_starAnimationBegin)},
                                    Bind(this, &StarView::OnStarArrived));
}

void StarView::OnStarArrived() {
  UpdateText();
  // Without a tween nothing else would report the end, so the flight is finished here.
  if (!_getStarAnimation) return StarAnimationFinished();
  Engine::TweenComponent::PlayGroup(*_getStarAnimation->Owner(), _getStarAnimation->Group);
}

// Empties the field before the call, so a callback that starts another flight does not have its
// new callback wiped.
void StarView::StarAnimationFinished() { std::exchange(_flyFlowComplete, nullptr)(); }

void StarView::StarButtonClicked() {
  Remote::ServerLog::Log(Remote::Platform::ES, "home_star_bar_popup_show");
  NextLevelPopup::ShowNextLevelPopup({}, {}, NextLevelPopupType::HomeStarBarClick);
}

void StarView::Describe(Engine::TypeBuilder<StarView>& type) {
  using T = StarView;
  type.Members<&T::_starAnimationBegin, &T::_starAnimationEnd, &T::_getStarAnimation, &T::_starText,
               &T::StarAnimationFinished, &T::StarButtonClicked>();
}

}  // namespace Home
