/*
 * Runs a survey as a chain of popups, each pushed from the closing callback of the one before.
 * They share one param: a popup sets GoesOn when the next step is due, and otherwise FinishCb ends
 * the flow. A resumed survey skips the introduction.
 */
#include "events/survey/UserSurveyFlow.h"

#include "events/rules/survey/UserSurveyMgr.h"
#include "events/rules/survey/UserSurveySystem.h"
#include "events/survey/SurveyReport.h"
#include "events/survey/UserSurveyPopup.h"
#include "events/survey/UserSurveyQuestionPopup.h"
#include "framework/popup/PopupManager.h"
#include "home/reward/AssetsPopup.h"
#include "player/Request.h"

namespace Events {

using Framework::PopupManager;

void UserSurveyFlow::TryToShowUserSurvey(Engine::Action finished) {
  auto* rules = Player::Request::TryGetSystem<UserSurveySystem>(Player::ActivityType::UserSurvey);
  const auto survey = rules ? rules->GetAutoPopSurvey() : std::nullopt;
  if (!survey) return finished();
  ShowUserSurveyPopup(*survey, 0, std::move(finished));
}

void UserSurveyFlow::ShowUserSurveyPopup(const SurveyMeta& survey, int finishedCount, Engine::Action finished) {
  // finished is passed on without a move, because it is still called here when no survey opens.
  auto opened = UserSurveyMgr::Instance().OpenSurvey(survey, finishedCount, finished);
  if (!opened) return finished();
  const auto param = std::make_shared<UserSurveyPopupParam>(std::move(*opened));
  param->IsResumed() ? ShowQuestions(param) : ShowIntroduction(param);
}

void UserSurveyFlow::ShowIntroduction(const Param& param) {
  PopupManager::Instance().Push<UserSurveyPopup>(param,
                                                 [param] { param->GoesOn ? ShowQuestions(param) : param->FinishCb(); });
}

void UserSurveyFlow::ShowQuestions(const Param& param) {
  // The introduction has left this true; without the reset, closing the questions early would lead
  // to the reward.
  param->GoesOn = false;
  PopupManager::Instance().Push<UserSurveyQuestionPopup>(
      param, [param] { param->GoesOn ? ShowReward(param) : param->FinishCb(); });
}

void UserSurveyFlow::ShowReward(const Param& param) {
  const SurveyMeta& survey = param->Survey;
  if (!survey.Reward) return param->FinishCb();
  auto reward = std::make_shared<Home::AssetPopupParam>();
  reward->PopupType = Home::AssetsPopupType::MultiAssets;
  reward->Reward = survey.Reward;
  reward->TitleId = 142001;
  reward->TipId = 151005;
  // The survey is captured by value, so the handler does not depend on param.
  reward->OnClick = [survey] { SurveyReport::Send("survey_reward_claim", survey); };  // granted with the last answer
  PopupManager::Instance().Push<Home::AssetsPopup>(reward, param->FinishCb);
}

}  // namespace Events
