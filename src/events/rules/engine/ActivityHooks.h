#pragma once

#include <string>

#include "player/events/ActivityType.h"
#include "player/events/LevelPassUpdateModel.h"
#include "player/product/FerruleProduct.h"

namespace Events {

// What happens in the game. The rules of an event derive those that they care for, and ActivityManager tells them.

class ILevelPassUpdate {
 public:
  virtual ~ILevelPassUpdate() = default;
  virtual void UpdateByLevelPass(const Player::LevelPassUpdateModel& model) = 0;
};

class IBuyProductUpdate {
 public:
  virtual ~IBuyProductUpdate() = default;
  virtual void UpdateByBuyProduct(const Player::FerruleProduct& product) = 0;
};

class IBackToHomeUpdate {
 public:
  virtual ~IBackToHomeUpdate() = default;
  virtual void UpdateByBackToHome() = 0;
};

// The popup of an event was opened, of this or another one.
class IOpenActivityPopupUpdate {
 public:
  virtual ~IOpenActivityPopupUpdate() = default;
  virtual void UpdateByOpenActivityPopup(Player::ActivityType type) = 0;
};

class IStorySceneFinishedUpdate {
 public:
  virtual ~IStorySceneFinishedUpdate() = default;
  virtual void UpdateByStoryFinished(int finishedStorySceneCount) = 0;
};

class IUserSurveyUpdate {
 public:
  virtual ~IUserSurveyUpdate() = default;
  virtual void UpdateByUserSurveyDownloadFinish(int surveyId) = 0;
  virtual void UpdateByQuestionFinished(int surveyId, int finishedQuestionCount, int totalQuestionCount) = 0;
  virtual void UpdateByUserSurveyError(int surveyId) = 0;
};

// An event that sells products of the store.
class IActivityProduct {
 public:
  virtual ~IActivityProduct() = default;
  virtual bool IsThisActivityProduct(const std::string& productId) const = 0;
  virtual bool CanBuyActivityProduct(const std::string& productId) const = 0;  // now
  // The product is paid for. False: the event has nothing to give for it yet.
  virtual bool CanTakePayment(const std::string& /*productId*/) const { return true; }
};

}  // namespace Events
