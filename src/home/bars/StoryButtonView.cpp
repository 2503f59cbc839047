/*
 * Draws the story button from one progress snapshot: the badge with the number of items to repair,
 * the finished or unfinished look, the scene number and the bar. The animator and the particles
 * both follow whether the player has enough stars to finish the scene. A click enters the story,
 * or shows a tip when that is refused.
 */
#include "home/bars/StoryButtonView.h"

#include "framework/tips/TipsManager.h"
#include "kit/features/IStoryFeatures.h"
#include "remote/config/LanguageManager.h"

using Remote::LanguageManager;

namespace Home {

void StoryButtonView::UpdateState() {
  const App::StoryProgress story = App::IStoryFeatures::Current().GetProgress();
  _redPointGo->SetActive(story.ItemsToRepair > 0);
  // Written even at 0, when the badge around it is hidden.
  _redPointText->SetText(std::to_string(story.ItemsToRepair));
  _finishedGo->SetActive(story.IsAllFinished);
  _unfinishedGo->SetActive(!story.IsAllFinished);

  _areaText->SetText(
      LanguageManager::Instance().GetTextWithId(130016, "故事 {0}", {std::to_string(story.SceneNumber)}));
  _comingSoonText->SetText(LanguageManager::Instance().GetTextWithId(130022, "Coming Soon"));
  _progressView->SetProgress(story.FinishedItems, story.Items);

  if (_animator) {
    // Drops a trigger left from an earlier update, so that an old Play cannot fire after a new
    // Stop.
    _animator->ResetTriggers();
    _animator->SetTrigger(story.HasEnoughStarsToFinish ? "Play" : "Stop");
  }
  // Leaves the method when there are no particles, so steps that do not need them belong above.
  if (!_particle) return;
  if (story.HasEnoughStarsToFinish) {
    _particle->Play();
  } else {
    _particle->Stop();
  }
}

void StoryButtonView::OnButtonClick() {
  if (App::IStoryFeatures::Current().EnterStory()) return;
  const std::string text =
      LanguageManager::Instance().GetTextWithId(130023, "New story is being prepared, please wait for it");
  Framework::TipsManager::Instance()->ShowTips(text, 3);
}

void StoryButtonView::Describe(Engine::TypeBuilder<StoryButtonView>& type) {
  using T = StoryButtonView;
  type.Members<&T::_redPointGo, &T::_redPointText, &T::_finishedGo, &T::_unfinishedGo, &T::_areaText, &T::_progressView,
               &T::_comingSoonText, &T::_animator, &T::_particle, &T::OnButtonClick>();
}

}  // namespace Home
