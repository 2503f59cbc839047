/*
 * Sorts the configured surveys into one queue for each occasion and picks from them what to fetch,
 * what to offer and what to put behind the icon. Init fills the queues; from then on only dates
 * and the statuses in the player's record move them on. A level or story hook sets _chance, which
 * GetAutoPopSurvey reads later, while UpdateFixedSurvey chooses the icon's survey. Downloads,
 * answers and errors come back through UpdateBy methods that write the record first.
 */
#include "events/rules/survey/UserSurveySystem.h"

#include <algorithm>

#include "foundation/log/LogManager.h"
#include "player/config/ServerConfig.h"
#include "player/events/records/PersistHelper.h"

namespace Events {

using Foundation::DateTime;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Player::PersistHelper;
using Player::SurveyChance;
using Player::UserSurveyRecord;
using Player::UserSurveyStatus;

namespace {

constexpr const char* Module = "UserSurveySystem";
constexpr auto Type = Player::ActivityType::UserSurvey;

void RecordStatus(int surveyId, UserSurveyStatus status) {
  PersistHelper::Edit<UserSurveyRecord>(Type).RecordSurveyStatus(surveyId, status);
}

// Stable, so surveys with equal keys keep the table's order. The searches below take the first
// match, so this order decides which survey comes next; Basic stays as the table has it.
void Sort(SurveyChance chance, std::vector<Survey>& surveys) {
  const auto param = [](const Survey& survey) { return survey.Meta.SurveyChanceParam; };
  switch (chance) {
    case SurveyChance::Basic: break;
    case SurveyChance::FixedEntrance: std::ranges::stable_sort(surveys, {}, &Survey::Priority); break;
    case SurveyChance::LevelFinish:
    case SurveyChance::StoryFinish: std::ranges::stable_sort(surveys, {}, param); break;
    default: LogManager::LogFatal("No such chance", nullptr, Module, FatalLevel::P3);
  }
}

}  // namespace

void UserSurveySystem::Init() {
  ReadSurveys();
  UpdateFixedSurvey();
}

void UserSurveySystem::ReadSurveys() {
  for (const auto* row : Player::ServerConfig::GetRawMetas<Player::ConfigServerSurveyRawMeta>()) {
    if (!row->SurveySwitch) continue;
    LogManager::Guard("no survey " + std::to_string(row->SurveyId), Module, FatalLevel::P3, [&] {
      // Built before the group is looked up, so that a row that throws here leaves no empty group
      // behind.
      const Survey survey(*row);
      Group* group = FindGroup(row->Chance);
      if (!group) group = &_groups.emplace_back(Group{row->Chance, {}});
      group->Surveys.push_back(survey);
    });
  }
  for (Group& group : _groups) Sort(group.Chance, group.Surveys);
}

UserSurveySystem::Group* UserSurveySystem::FindGroup(SurveyChance chance) {
  const auto group = std::ranges::find(_groups, chance, &Group::Chance);
  return group == _groups.end() ? nullptr : &*group;
}

std::vector<SurveyMeta> UserSurveySystem::GetNeedDownloadSurveys() const {
  std::vector<SurveyMeta> automatic, fixed;
  for (const Group& group : _groups) {
    const bool isFixed = group.Chance == SurveyChance::FixedEntrance;
    if (group.Chance == SurveyChance::Unknown || (isFixed && !_info.SwitchOn())) continue;
    // The first unfinished survey stands for its group even when it is fetched already: with the
    // statuses Finish, DownloadSuccess, Unknown the second is found, and the group asks for
    // nothing until that one is finished.
    const auto next = std::ranges::find_if(group.Surveys, [&](const Survey& survey) {
      const bool isInTime = !isFixed || survey.Window.IsTimeInLoop(DateTime::Now());
      return isInTime && survey.GetStatus() != UserSurveyStatus::Finish;
    });
    if (next == group.Surveys.end() || next->GetStatus() == UserSurveyStatus::DownloadSuccess) continue;
    (isFixed ? fixed : automatic).push_back(next->Meta);
  }
  automatic.insert(automatic.end(), fixed.begin(), fixed.end());
  return automatic;
}

bool UserSurveySystem::IsDue(const Survey& survey) const {
  if (survey.GetStatus() != UserSurveyStatus::DownloadSuccess) return false;
  const int param = survey.Meta.SurveyChanceParam;
  // A story survey with parameter 3 is due from the third finished scene on, a level survey with
  // parameter 10 from current_level 11 on.
  if (_chance == SurveyChance::StoryFinish) return _finishedStorySceneCount >= param;
  return _chance == SurveyChance::LevelFinish && param < Player::Ferrule::RootAttr().level.current_level;
}

std::optional<SurveyMeta> UserSurveySystem::GetAutoPopSurvey() {
  if (const Group* group = FindGroup(_chance)) {
    const auto due = std::ranges::find_if(group->Surveys, [this](const Survey& survey) { return IsDue(survey); });
    if (due != group->Surveys.end()) return due->Meta;
  }
  // Forgets the occasion, so a survey that becomes due later waits for the next level or story
  // scene. While one is due, repeated calls return it again.
  _chance = SurveyChance::Unknown;
  return {};
}

void UserSurveySystem::UpdateFixedSurvey() {
  const Group* group = FindGroup(SurveyChance::FixedEntrance);
  if (!group || !_info.SwitchOn()) return;
  const DateTime now = DateTime::Now();
  const auto next = std::ranges::find_if(group->Surveys, [&](const Survey& survey) {
    return survey.Window.IsTimeInLoop(now) && survey.GetStatus() == UserSurveyStatus::DownloadSuccess;
  });
  const bool isFound = next != group->Surveys.end();
  const int previous = _fixedSurvey ? _fixedSurvey->SurveyId : 0;
  _fixedSurvey = isFound ? std::optional(next->Meta) : std::nullopt;
  _info.SetActivityEndTime(isFound ? next->Window.EndTime : now);
  // An id of 0 stands for no survey, so the update goes out only when the icon's survey appears,
  // goes or is replaced by another.
  if (previous != (isFound ? next->Meta.SurveyId : 0)) OnSystemUpdated();
}

bool UserSurveySystem::Tick(const DateTime& now) {
  if (_fixedSurvey && now >= _info.GetActivityEndTime()) UpdateFixedSurvey();
  return false;
}

int UserSurveySystem::GetFinishedQuestionCount(int surveyId) const {
  return PersistHelper::Read<UserSurveyRecord>(Type).SurveyProgressDict.GetOr(surveyId, 0);
}

void UserSurveySystem::UpdateByLevelPass(const Player::LevelPassUpdateModel&) {
  UpdateFixedSurvey();
  _chance = SurveyChance::LevelFinish;
}

void UserSurveySystem::UpdateByStoryFinished(int finishedStorySceneCount) {
  _chance = SurveyChance::StoryFinish;
  _finishedStorySceneCount = finishedStorySceneCount;
}

void UserSurveySystem::UpdateByUserSurveyDownloadFinish(int surveyId) {
  RecordStatus(surveyId, UserSurveyStatus::DownloadSuccess);
}

void UserSurveySystem::UpdateByQuestionFinished(int surveyId, int finishedQuestionCount, int totalQuestionCount) {
  PersistHelper::Edit<UserSurveyRecord>(Type).SurveyProgressDict.Set(surveyId, finishedQuestionCount);
  // 3 of 5 only saves the progress. At 5 of 5 the status is written before UpdateFixedSurvey,
  // which could otherwise choose the same survey again.
  if (finishedQuestionCount != totalQuestionCount) return;
  RecordStatus(surveyId, UserSurveyStatus::Finish);
  UpdateFixedSurvey();
}

void UserSurveySystem::UpdateByUserSurveyError(int surveyId) {
  // Unknown takes the survey from icon and offer and lets it be fetched again; its saved progress
  // stays.
  RecordStatus(surveyId, UserSurveyStatus::Unknown);
  UpdateFixedSurvey();
}

}  // namespace Events
