#include "tools/bot/record/LevelBotRemoteUserActionCreator.h"

#include <charconv>
#include <stdexcept>

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "framework/tips/TipsManager.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/LevelBotUtils.h"

namespace Tools {

using Engine::Invariant::Split;
using GameCore::UserActionType;

namespace {

int FromHex(std::string_view text) {
  int number = 0;
  const char* end = text.data() + text.size();
  const auto [stopped, error] = std::from_chars(text.data(), end, number, 16);
  if (error != std::errc() || stopped != end) {
    throw std::invalid_argument("no hexadecimal number in the steps of a player: " + std::string(text));
  }
  return number;
}

void ShowThatThereIsNone() { Framework::TipsManager::Instance()->ShowTips("history is null", 3); }

}  // namespace

LevelBotRemoteUserActionCreator::LevelBotRemoteUserActionCreator() {
  const std::string history = LevelBotConfig::ServerHistory();
  history.empty() ? ShowThatThereIsNone() : ParsePlayerHistory(history);
}

void LevelBotRemoteUserActionCreator::ParsePlayerHistory(const std::string& history) {
  for (const std::string& step : Split(history, '|')) ParseSingleStep(step);
}

void LevelBotRemoteUserActionCreator::ParseSingleStep(const std::string& text) {
  const std::vector<std::string> pieces = Split(text, '#');
  if (pieces.size() < 2) return;
  FromHex(pieces[0]);  // how long the player waited, which the bot does not
  const std::string_view step = pieces[1];
  RemoteUserModel model{static_cast<UserActionType>(FromHex(step.substr(0, 1))), {}};
  if (step.size() > 1) {
    for (const std::string& tileNum : Split(step.substr(1), '-')) model.TileNums.push_back(FromHex(tileNum));
  }
  _remoteUserActionModels.push_back(std::move(model));
}

std::optional<UserActionModel> LevelBotRemoteUserActionCreator::CreateUserAction() {
  if (_remoteUserActionModels.empty()) {
    ShowThatThereIsNone();
    return {};
  }
  if (_curStep == _remoteUserActionModels.size()) {
    Foundation::LogManager::LogFatal(std::to_string(_curStep) + " is last", nullptr, LevelBotUtils::LogModule,
                                     Foundation::FatalLevel::P0);
    return {};
  }
  const RemoteUserModel& step = _remoteUserActionModels[_curStep++];
  UserActionModel action{step.UserActionType, LevelBotUtils::FindTiles(step.TileNums)};
  const bool isMagnet = action.UserActionType == UserActionType::PropMagnet;
  LevelBotConfig::SetUserActionHandledTileCount(isMagnet ? 1 : static_cast<int>(action.TargetTiles.size()));
  return action;
}

}  // namespace Tools
