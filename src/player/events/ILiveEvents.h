#pragma once

#include <string>

#include "engine/base/Provided.h"
#include "player/events/ActivityType.h"
#include "player/events/IInfo.h"
#include "player/events/ISystem.h"
#include "player/events/LevelPassUpdateModel.h"
#include "player/events/LoopInfo.h"

namespace Player {

struct FerruleProduct;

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
  // The product is paid for. False: the event that sells it has nothing to give for it yet.
  virtual bool CanTakePayment(const std::string& /*productId*/) { return true; }
  virtual LoopInfo GetActivityBiweeklyLoopInfo() { return {}; }
};

}  // namespace Player
