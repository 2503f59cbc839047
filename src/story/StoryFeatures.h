#pragma once

#include "kit/features/IStoryFeatures.h"

namespace Story {

// What levels, the home page and the events get from the story. Switched off, or without a scene, it has nothing to
// offer.
class StoryFeatures : public App::IStoryFeatures {
 public:
  // Makes the components of this folder known and adds the story to the start of the game.
  static void Register();

  void UpdateStarCount(int offset) override;
  std::string GetHomeBg() override;
  std::string GetGameBg() override;
  App::StoryProgress GetProgress() override;
  int GetFinishedSceneCount() override;
  int GetStarCount() override;
  bool HasNewStars() override;
  void FlyStarsToIcon(Engine::Action finished) override;
  void FlyStar(Engine::Node& parent, Engine::Vec2 from, Engine::Action arrived) override;
  bool TakeSceneListDue() override;
  void ShowSceneListPopup(Engine::Action finished, Engine::Action abortOther) override;
  void ShowSceneGuidePopup(Engine::Action finished, Engine::Action abortOther) override;
  bool EnterStory() override;
};

}  // namespace Story
