#include "home/bars/StoryButtonView.h"

#include "framework/tips/TipsManager.h"
#include "kit/features/IStoryFeatures.h"
#include "remote/config/LanguageManager.h"

using Remote::LanguageManager;

namespace Home {

void StoryButtonView::UpdateState() {
  const App::StoryProgress story = App::IStoryFeatures::Current().GetProgress();
  redPointGo->SetActive(story.ItemsToRepair > 0);
  redPointText->SetText(std::to_string(story.ItemsToRepair));
  finishedGo->SetActive(story.IsAllFinished);
  unfinishedGo->SetActive(!story.IsAllFinished);

  areaText->SetText(LanguageManager::Instance().GetTextWithId(130016, "故事 {0}", {std::to_string(story.SceneNumber)}));
  comingSoonText->SetText(LanguageManager::Instance().GetTextWithId(130022, "Coming Soon"));
  progressView->SetProgress(story.FinishedItems, story.Items);

  if (animator) {
    animator->ResetTriggers();
    animator->SetTrigger(story.HasEnoughStarsToFinish ? "Play" : "Stop");
  }
  if (!particle) return;
  if (story.HasEnoughStarsToFinish) {
    particle->Play();
  } else {
    particle->Stop();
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
  type.Members<&T::redPointGo, &T::redPointText, &T::finishedGo, &T::unfinishedGo, &T::areaText, &T::progressView,
               &T::comingSoonText, &T::animator, &T::particle, &T::OnButtonClick>();
}

}  // namespace Home
