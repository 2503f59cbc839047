#include "story/scene/bubbles/GuideHandAnim.h"

#include "engine/scene/Node.h"

namespace Story {

namespace {
constexpr const char* AniCount = "AniCount";  // how often the clip has played
}

void GuideHandAnim::PlayAnim() {
  Owner()->SetActive(true);
  canvasGroup->SetAlpha(1);
  handAnimator->SetInteger(AniCount, 0);  // it may have been stopped half way
  handAnimator->SetEnabled(true);
}

void GuideHandAnim::StopAnim() {
  Owner()->SetActive(false);
  handAnimator->SetEnabled(false);
}

void GuideHandAnim::OnAnimationStart() {
  if (!isListShow || handAnimator->GetInteger(AniCount) <= 1) return;
  Owner()->SetActive(false);
  handAnimator->SetInteger(AniCount, 0);
}

void GuideHandAnim::OnAnimationEnd() {
  if (isListShow) handAnimator->SetInteger(AniCount, handAnimator->GetInteger(AniCount) + 1);
}

void GuideHandAnim::Describe(Engine::TypeBuilder<GuideHandAnim>& type) {
  using T = GuideHandAnim;
  type.Members<&T::handAnimator, &T::handRect, &T::canvasGroup, &T::isListShow, &T::OnAnimationStart,
               &T::OnAnimationEnd>();
}

}  // namespace Story
