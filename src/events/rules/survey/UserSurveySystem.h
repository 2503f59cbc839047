#pragma once

#include <vector>

#include "events/rules/engine/ActivityHooks.h"
#include "events/rules/engine/ActivitySystem.h"
#include "events/rules/survey/Survey.h"
#include "events/rules/survey/UserSurveyInfo.h"

namespace Events {

// Which surveys are to be fetched, which is offered after a level or a story scene, and which stands behind the icon on
// the home screen while its dates last.
class UserSurveySystem : public ActivitySystem,
                         public ILevelPassUpdate,
                         public IBackToHomeUpdate,
                         public IStorySceneFinishedUpdate,
                         public IUserSurveyUpdate {
 public:
  explicit UserSurveySystem(ActivityMeta meta) : ActivitySystem(_info), _info(std::move(meta)) {}

  // One ahead for each occasion, until the player is done with it.
  std::vector<SurveyMeta> GetNeedDownloadSurveys() const;

  // For what has happened last. It stays on offer until its questions are opened or something else happens.
  std::optional<SurveyMeta> GetAutoPopSurvey();

  const std::optional<SurveyMeta>& GetFixedEntranceSurvey() const { return _fixedSurvey; }  // behind the icon
  int GetFinishedQuestionCount(int surveyId) const;

  void Init() override;
  bool Tick(const Foundation::DateTime& now) override;

  void UpdateByLevelPass(const Player::LevelPassUpdateModel& model) override;
  void UpdateByBackToHome() override { UpdateFixedSurvey(); }
  void UpdateByStoryFinished(int finishedStorySceneCount) override;
  void UpdateByUserSurveyDownloadFinish(int surveyId) override;
  void UpdateByQuestionFinished(int surveyId, int finishedQuestionCount, int totalQuestionCount) override;
  void UpdateByUserSurveyError(int surveyId) override;

 private:
  struct Group {
    Player::SurveyChance Chance;
    std::vector<Survey> Surveys;  // the next one first
  };

  void ReadSurveys();
  Group* FindGroup(Player::SurveyChance chance);
  bool IsDue(const Survey& survey) const;
  void UpdateFixedSurvey();

  UserSurveyInfo _info;
  std::vector<Group> _groups;
  std::optional<SurveyMeta> _fixedSurvey;
  Player::SurveyChance _chance = Player::SurveyChance::Unknown;  // what has happened last
  int _finishedStorySceneCount = 0;
};

}  // namespace Events
