#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"
#include "engine/scene/Node.h"

namespace App {

// The story's present scene, as its button on the home page shows it.
struct StoryProgress {
  int SceneNumber = 1;  // counted from 1
  int FinishedItems = 0;
  int Items = 0;
  int ItemsToRepair = 0;  // those that the stars are enough for
  bool HasEnoughStarsToFinish = false;
  bool IsAllFinished = false;  // every scene
  bool IsOpen = false;         // the player's level is high enough, and something is left to repair
};

// What levels and the home page ask of the story. Without it there are no stars and no way into it.
class IStoryFeatures : public Engine::Provided<IStoryFeatures> {
 public:
  // The setting that keeps the number of a won level until its star is given, at the next start at the latest.
  static constexpr const char* StarOwed = "star_owed_for_level";

  virtual ~IStoryFeatures() = default;
  virtual void UpdateStarCount(int /*offset*/) {}

  // The pictures of the present scene behind the home screen and the levels, as its row names them: "story_home_101".
  virtual std::string GetHomeBg() { return ""; }
  virtual std::string GetGameBg() { return ""; }

  virtual StoryProgress GetProgress() { return {}; }
  virtual int GetFinishedSceneCount() { return 0; }
  virtual int GetStarCount() { return 0; }
  virtual bool HasNewStars() { return false; }  // that the home page has not shown yet

  // The new stars fly to the story's icon on the home page, or from the point to the middle of the parent.
  virtual void FlyStarsToIcon(Engine::Action finished) { finished(); }
  virtual void FlyStar(Engine::Node& /*parent*/, Engine::Vec2 /*from*/, Engine::Action arrived) { arrived(); }

  // The home page's steps. abortOther instead of finished: the player has left for the story.
  virtual bool TakeSceneListDue() { return false; }  // a scene was finished; true once
  virtual void ShowSceneListPopup(Engine::Action finished, Engine::Action /*abortOther*/) { finished(); }
  virtual void ShowSceneGuidePopup(Engine::Action finished, Engine::Action /*abortOther*/) { finished(); }

  // What a tap on the story's icon or button does: on to the scene, behind a curtain, or to the list of scenes. False
  // when there is nothing more to play.
  virtual bool EnterStory() { return false; }
};

// What the story tells by QVEvent.
struct StoryEvents {
  static constexpr const char* GoToGameScene = "MainStory_GoToGameScene";  // on to the next level
  // The next time that the home page comes back it shows nothing of its own accord.
  static constexpr const char* TemporarilyDisableFlow = "MainStory_TemporarilyDisableFlow";
  static constexpr const char* FinishScene = "RescueGameManager_FinishScene";
};

}  // namespace App
