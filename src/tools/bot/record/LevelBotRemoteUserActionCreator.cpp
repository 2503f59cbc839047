/*
 * Parses the whole history of a player at construction and replays it step by step. The parsed
 * steps hold only tile numbers; the tiles themselves are looked up when a step is due, since the
 * board changes with each step before it. At that point a tap may also turn out to be a shuffle,
 * because the two can look alike in the text. Each replayed step leaves the number of tiles it
 * handles in LevelBotConfig.
 */
#include "tools/bot/record/LevelBotRemoteUserActionCreator.h"

#include <charconv>
#include <stdexcept>

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "framework/tips/TipsManager.h"
#include "game/core/GameManager.h"
#include "game/core/board/TileData.h"
#include "game/core/service/IBagDataService.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/LevelBotUtils.h"

namespace Tools {

using Engine::Invariant::Split;
using GameCore::UserActionType;

namespace {

int FromHex(std::string_view text) {
  // FFFFFFFF does not fit into an int, so from_chars would report it as out of range. Read as
  // unsigned and then cast, it becomes -1.
  uint32_t number = 0;  // tiles without a number are written as FFFFFFFF
  const char* end = text.data() + text.size();
  const auto [stopped, error] = std::from_chars(text.data(), end, number, 16);
  // Comparing with the end rejects text that only begins with a number: "1G" stops after the 1 and
  // throws.
  if (error != std::errc() || stopped != end) {
    throw std::invalid_argument("no hexadecimal number in the steps of a player: " + std::string(text));
  }
  return static_cast<int>(number);
}

// The kind of a step and the first tile's number are written without anything between them. Kinds have one digit but
// for 10 and 11, and no number begins with 0.
size_t DigitsOfKind(std::string_view step) { return step.starts_with("10") ? 2 : 1; }

// A shuffle is written as "11", like a tap on tile 1. It was a tap when that tile can be tapped.
bool IsShuffle(const std::vector<int>& tileNums, const GameCore::TileList& tiles) {
  if (tileNums != std::vector{1}) return false;
  const GameCore::TileList inBar = GameCore::GameManager::Instance().GetDataServices().Bag.GetBagTiles();
  // The test for an empty list has to come first, as the others use the first tile. A tile that is
  // gone, covered from taps or already in the bar cannot have been tapped, so "11" then means a
  // shuffle.
  return tiles.empty() || !tiles.front()->CanResponseToPointerClick() || GameCore::Contains(inBar, *tiles.front());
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
  // A piece without '#', such as an empty one, is left out instead of ending the replay.
  if (pieces.size() < 2) return;
  // The number is dropped, but the call still throws when the text is not hexadecimal.
  FromHex(pieces[0]);  // how long the player waited, which the bot does not
  const std::string_view step = pieces[1];
  const size_t digits = DigitsOfKind(step);
  RemoteUserModel model{static_cast<UserActionType>(FromHex(step.substr(0, digits))), {}};
  // A magnet written as "5" has nothing after its kind and keeps an empty list. "1A5-1B" gives
  // kind 1 with the tiles 165 and 27.
  if (step.size() > digits) {
    for (const std::string& tileNum : Split(step.substr(digits), '-')) model.TileNums.push_back(FromHex(tileNum));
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
  // The kind is tested first, so a prop with tile 1 as its target is not taken for a shuffle.
  if (action.UserActionType == UserActionType::ClickTile && IsShuffle(step.TileNums, action.TargetTiles)) {
    action = {UserActionType::PropShuffle, {}};
  }
  const bool isMagnet = action.UserActionType == UserActionType::PropMagnet;
  // A magnet counts as 1 however many tiles it names. Other steps count the tiles found, which
  // makes 0 for a shuffle recognised above.
  LevelBotConfig::SetUserActionHandledTileCount(isMagnet ? 1 : static_cast<int>(action.TargetTiles.size()));
  return action;
}

bool LevelBotRemoteUserActionCreator::IsPropNext() const {
  // Looks at the next step without using it up, and answers false after the last one.
  return _curStep < _remoteUserActionModels.size() &&
         _remoteUserActionModels[_curStep].UserActionType != UserActionType::ClickTile;
}

}  // namespace Tools
