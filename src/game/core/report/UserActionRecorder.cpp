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

namespace GameCore {

using Player::AssetEnum;

namespace {

constexpr int MaxStepInterval = 120;  // seconds
constexpr int ClickTile = 1;

// The number of a prop in the steps.
int KindOf(AssetEnum prop) {
  switch (prop) {
    case AssetEnum::undo: return 2;
    case AssetEnum::propeller: return 3;
    case AssetEnum::spring: return 4;
    case AssetEnum::magneto: return 5;
    case AssetEnum::extra_space_booster: return 7;
    case AssetEnum::extra_space: return 8;
    case AssetEnum::bag_spring: return 9;
    case AssetEnum::bag_spring_ad: return 10;
    case AssetEnum::bag_spring_iap: return 11;
    case AssetEnum::unlimited_extra_space: return 12;
    case AssetEnum::bag_spring_1: return 13;
    case AssetEnum::bag_spring_2: return 14;
    case AssetEnum::bag_spring_3: return 15;
    case AssetEnum::bag_spring_4: return 16;
    case AssetEnum::shuffle: return 17;
    default: return 0;
  }
}

std::string Hex(int number) {
  char digits[8];
  const auto end = std::to_chars(digits, std::end(digits), static_cast<uint32_t>(number), 16).ptr;
  return Engine::Invariant::ToUpper({digits, end});
}

}  // namespace

UserActionRecorder::UserActionRecorder() : _lastStepTime(Engine::GameTime::RealNow()) {}

void UserActionRecorder::OnClickTileFinished(const ActionList& actionModels) {
  RecordUserAction(ClickTile, actionModels);
}

void UserActionRecorder::OnUsePropFinished(AssetEnum prop, const ActionList& actionModels) {
  RecordUserAction(KindOf(prop), actionModels);
}

int UserActionRecorder::CalculateStepInterval() {
  const double now = Engine::GameTime::RealNow();
  const double interval = now - std::exchange(_lastStepTime, now);
  return static_cast<int>(std::min<double>(interval, MaxStepInterval));
}

void UserActionRecorder::RecordUserAction(int kind, const ActionList& actionModels) {
  if (!_steps.empty()) _steps += '|';
  _steps += Hex(CalculateStepInterval()) + '#' + Hex(kind);
  const char* separator = "";  // the first tile follows the kind at once
  for (const auto& action : actionModels) {
    if (action->GetActionType() != TileActionType::Move) continue;
    _steps += separator + Hex(static_cast<const MoveActionModel&>(*action).Tile->TileNum);
    separator = "-";
  }
}

void UserActionRecorder::ReportUserRecord() const {
  if (_steps.empty() || !GameManager::HasPart() || !Host::Config().Bool("user_level_replay_report_switch", false)) {
    return;
  }
  const LevelPlayData& board = GameManager::GetViewService<ITileViewService>().GetLevelPlayData();
  Host::Reports().Log(LevelReplay, {{"level_id", board.ReportInfo.LevelId},
                                    {"level_template_id", board.TemplateId},
                                    {"level_dup_para", board.ReportInfo.DupPara},
                                    {"level_index", ILevelSequence::Current().GetCurrentLevelIndex()},
                                    {"replay_info", _steps}});
}

}  // namespace GameCore
