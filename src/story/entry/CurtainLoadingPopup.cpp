/*
 * Shows the curtain popup through the story's provider and hides it again by its type. The
 * callback travels in a shared param, and the popup calls it when it is about to appear.
 */
#include "story/entry/CurtainLoadingPopup.h"

#include "foundation/threading/CoroutineUtil.h"
#include "story/core/DataManager.h"

namespace Story {

void CurtainLoadingPopup::Show(Engine::Action didAppear, const Engine::Action& closed) {
  const auto param = std::make_shared<SceneTransitionPopupParam>(SceneTransitionPopupParam{std::move(didAppear)});
  DataManager::Instance().MainStoryProvider().Show<CurtainLoadingPopup>(param, closed);
}

void CurtainLoadingPopup::ClosePopup() {
  Foundation::CoroutineUtil::DispatchAfter(
      0.1f, [] { DataManager::Instance().MainStoryProvider().Hide<CurtainLoadingPopup>(); });
}

}  // namespace Story
