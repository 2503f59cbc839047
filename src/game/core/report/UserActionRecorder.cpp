/*
 * Builds one text out of the player's finished taps and props and logs it on request. Both event
 * handlers end in RecordUserAction, which appends the time since the step before, the number of
 * the action and the tiles found in the action models. Reporting leaves the text as it is, so a
 * second report repeats the earlier steps.
 */
#include "game/core/report/UserActionRecorder.h"

#include <algorithm>
#include <charconv>
#include <utility>

#include "engine/base/GameTime.h"
#include "engine/base/Invariant.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/host/Host.h"
#include "game/core/level/ILevelSequence.h"
#include "game/core/record/ActionModels.h"
#include "game/core/service/ITileViewService.h"
#include "player/config/ClientConfig.h"

namespace GameCore {

using Player::AssetEnum;
using Player::ClientConfig;

namespace {

// Longer pauses are cut to this: 300 seconds are recorded as 120, which is written 78.
constexpr int MaxStepInterval = 120;  // seconds

// Eight digits hold any 32-bit number. The cast to unsigned keeps a minus sign out of the text: 26
// gives 1A, -1 gives FFFFFFFF.
std::string Hex(int number) {
  char digits[8];
  const auto end = std::to_chars(digits, std::end(digits), static_cast<uint32_t>(number), 16).ptr;
  return Engine::Invariant::ToUpper({digits, end});
}

}  // namespace

// The first interval is measured from here.
UserActionRecorder::UserActionRecorder() : _lastStepTime(Engine::GameTime::RealNow()) {}

void UserActionRecorder::OnClickTileFinished(const ActionList& actionModels) {
  RecordUserAction(UserActionType::ClickTile, actionModels);
}

void UserActionRecorder::OnUsePropFinished(AssetEnum prop, const ActionList& actionModels) {
  RecordUserAction(GetUserActionTypeFromPropType(prop), actionModels);
}

int UserActionRecorder::CalculateStepInterval() {
  const double now = Engine::GameTime::RealNow();
  // The exchange stores the new time while it hands back the old one, so each call starts the next
  // interval and must happen once per step.
  const double interval = now - std::exchange(_lastStepTime, now);
  // Fractions are dropped: 5.9 seconds count as 5.
  return static_cast<int>(std::min<double>(interval, MaxStepInterval));
}

void UserActionRecorder::RecordUserAction(UserActionType action, const ActionList& actionModels) {
  if (!_steps.empty()) _steps += '|';
  _steps += Hex(CalculateStepInterval()) + '#' + Hex(static_cast<int>(action));
  const char* separator = "";  // the first tile follows the action at once
  for (const TileData* tile : GetTileDatasFromResActions(actionModels)) {
    _steps += separator + Hex(tile->TileNum);
    separator = "-";
  }
}

TileList UserActionRecorder::GetTileDatasFromResActions(const ActionList& actionModels) {
  TileList tiles;
  for (const auto& model : actionModels) {
    // The action type vouches for the concrete class, on which the unchecked casts depend.
    if (model->GetActionType() == TileActionType::Move) {
      tiles.push_back(static_cast<const MoveActionModel&>(*model).Tile);
    } else if (model->GetActionType() == TileActionType::Skill) {
      Append(tiles, static_cast<const SkillActionModel&>(*model).SkillTiles);
    }
  }
  return tiles;
}

void UserActionRecorder::ReportUserRecord() const {
  // The running part is checked before its view service is fetched below.
  if (_steps.empty() || !GameManager::HasPart() ||
      !ClientConfig::GameBoolValue("user_level_replay_report_switch", false)) {
    return;
  }
  const LevelPlayData& board = GameManager::GetViewService<ITileViewService>().GetLevelPlayData();
  HostReports::Current().Log(LevelReplay, {{"level_id", board.ReportInfo.LevelId},
                                           {"level_template_id", board.TemplateId},
                                           {"level_dup_para", board.ReportInfo.DupPara},
                                           {"level_index", ILevelSequence::Current().GetCurrentLevelIndex()},
                                           {"replay_info", _steps}});
}

}  // namespace GameCore
