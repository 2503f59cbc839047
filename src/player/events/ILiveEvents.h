#pragma once

#include <string>

#include "engine/base/Provided.h"
#include "player/events/ActivityType.h"
#include "player/events/LevelPassUpdateModel.h"
#include "player/events/LoopInfo.h"

namespace Player {

struct FerruleProduct;

// The rules of one live event, and its state. The events derive them; others ask for what they need by type.
class ISystem {
 public:
  virtual ~ISystem() = default;
};
class IInfo {
 public:
  virtual ~IInfo() = default;
};

// What the player's data needs of the live events. They register at launch; until then nothing is running.
class ILiveEvents : public Engine::Provided<ILiveEvents> {
 public:
  virtual ~ILiveEvents() = default;

  virtual void Init() {}
  virtual void TryUpdateInfo() {}  // every event works out its state anew
  virtual void TryJoinActivities() {}

  // Each tells all events that care.
  virtual void UpdateByLevelPass(const LevelPassUpdateModel&) {}
  virtual void UpdateByBuyProduct(const FerruleProduct&) {}
  virtual void UpdateByOpenActivityPopup(ActivityType) {}
  virtual void UpdateByBackToHome() {}
  virtual void UpdateByStorySceneFinished(int /*finishedScenes*/) {}
  virtual void UpdateBySurveyDownloadFinished(int /*surveyId*/) {}
  virtual void UpdateBySurveyQuestionFinished(int /*surveyId*/, int /*finished*/, int /*total*/) {}
  virtual void UpdateBySurveyError(int /*surveyId*/) {}

  // Null for an event that is not registered.
  virtual ISystem* FindSystem(ActivityType) { return nullptr; }
  virtual IInfo* FindInfo(ActivityType) { return nullptr; }

  virtual bool GetActivityProductCanBuy(const std::string& /*productId*/) { return true; }
  virtual LoopInfo GetActivityBiweeklyLoopInfo() { return {}; }
};

}  // namespace Player
