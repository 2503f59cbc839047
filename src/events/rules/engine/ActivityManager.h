#pragma once

#include <memory>

#include "engine/base/OrderedMap.h"
#include "engine/base/Tracked.h"
#include "events/rules/engine/ActivityHooks.h"
#include "events/rules/engine/ActivitySystem.h"
#include "foundation/pattern/Singleton.h"
#include "player/events/ILiveEvents.h"

namespace Events {

// Starts the live events and tells each what happens in the game. An event that fails is logged and holds up no other.
class ActivityManager : public Foundation::Singleton<ActivityManager>,
                        public Player::ILiveEvents,
                        public Engine::Tracked {
 public:
  // A second call starts over, as a new run would.
  void Init() override;

  void TryUpdateInfo() override;
  void TryJoinActivities() override;
  void UpdateByLevelPass(const Player::LevelPassUpdateModel& model) override;
  void UpdateByBuyProduct(const Player::FerruleProduct& product) override;
  void UpdateByOpenActivityPopup(Player::ActivityType type) override;
  void UpdateByBackToHome() override;
  void UpdateByStorySceneFinished(int finishedSceneCount) override;
  void UpdateBySurveyDownloadFinished(int surveyId) override;
  void UpdateBySurveyQuestionFinished(int surveyId, int finished, int total) override;
  void UpdateBySurveyError(int surveyId) override;

  Player::ISystem* FindSystem(Player::ActivityType type) override;
  Player::IInfo* FindInfo(Player::ActivityType type) override;             // null without a row in the tables, too
  Engine::OrderedMap<Player::ActivityType, Player::IInfo*> GetAllInfos();  // of the events that have a row

  bool GetActivityProductCanBuy(const std::string& productId) override;
  bool CanTakePayment(const std::string& productId) override;
  Player::LoopInfo GetActivityBiweeklyLoopInfo() override;

  void Tick(Foundation::DateTime now);  // each second

 private:
  template <class Hook, class Call>
  void Tell(Call call);                                                    // all events that have the hook
  const IActivityProduct* FindSeller(const std::string& productId) const;  // null where no event sells it

  Engine::OrderedMap<Player::ActivityType, std::unique_ptr<ActivitySystem>> _systems;
};

}  // namespace Events
