/*
 * Gathers the fields that reports about the running level share. Level ids and difficulty data
 * come from the board's play data, the part's position from GameManager, and the player's record
 * from the level sequence and the host.
 */
#include "game/core/report/LevelReport.h"

#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/host/Host.h"
#include "game/core/level/ILevelSequence.h"
#include "game/core/service/ITileViewService.h"

namespace GameCore {

Engine::Value::Object LevelReport::GetCommonFields() {
  // Without a part the object is empty, so a caller can merge it into its own fields unchecked.
  if (!GameManager::HasPart()) return {};
  const GameManager& game = GameManager::Instance();
  const LevelPlayData& board = GameManager::GetViewService<ITileViewService>().GetLevelPlayData();
  const LevelPlayReportInfo& info = board.ReportInfo;
  const ILevelSequence& sequence = ILevelSequence::Current();
  // Flags go out as 1 or 0, and the part index one higher than CurPartIndex, so 0 is reported as
  // 1.
  return {{"level_template_id", board.TemplateId},
          {"level_id", info.LevelId},
          {"level_dup_para", info.DupPara},
          {"level_dup_para_id", info.DupParaIndex},
          {"dda_level_id", info.DDALevelId},
          {"dda_type", info.DDAType},
          {"tower_help_dda_param", info.TowerHelpDDAParam},
          {"level_index", sequence.GetCurrentLevelIndex()},
          {"level_part_count", game.GetLevelsCount()},
          {"level_part_index", game.CurPartIndex() + 1},
          {"level_play_count", sequence.GetPlayCount()},
          {"level_value_test", sequence.IsTestLevel() ? 1 : 0},
          {"user_avg_cost_last_n", sequence.GetRecentAverageCost()},
          {"win_on_first_try_progress", HostHome::Current().GetWinningStreak().first}};
}

}  // namespace GameCore
