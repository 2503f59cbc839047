/*
 * Shows the pointing hand by switching its node and animator together, and lets the clip's
 * callbacks hide it again when it stands in a list.
 */
#include "story/scene/bubbles/GuideHandAnim.h"

#include "engine/scene/Node.h"

namespace Story {

namespace {
constexpr const char* AniCount = "AniCount";  // how often the clip has played
}

void GuideHandAnim::PlayAnim() {
  Owner()->SetActive(true);
  _canvasGroup->SetAlpha(1);
  _handAnimator->SetInteger(AniCount, 0);  // it may have been stopped half way
  _handAnimator->SetEnabled(true);
}

void GuideHandAnim::StopAnim() {
  Owner()->SetActive(false);
  _handAnimator->SetEnabled(false);
}

void GuideHandAnim::OnAnimationStart() {
  // The count grows at each end of the clip: it is 0 at the first start, 1 at the second and 2 at
  // the third, which hides the hand instead.
  if (!isListShow || _handAnimator->GetInteger(AniCount) <= 1) return;
  Owner()->SetActive(false);
  _handAnimator->SetInteger(AniCount, 0);
}

void GuideHandAnim::OnAnimationEnd() {
  if (isListShow) _handAnimator->SetInteger(AniCount, _handAnimator->GetInteger(AniCount) + 1);
}

void GuideHandAnim::Describe(Engine::TypeBuilder<GuideHandAnim>& type) {
  using T = GuideHandAnim;
  type.Members<&T::_handAnimator, &T::_handRect, &T::_canvasGroup, &T::isListShow, &T::OnAnimationStart,
               &T::OnAnimationEnd>();
}

}  // namespace Story
