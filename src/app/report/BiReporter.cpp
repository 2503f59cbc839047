/*
 * Turns each gain or spending of an asset into an event for the server log. Both kinds start from
 * the same four fields; a spending also says where in the levels it happened, taken from the board
 * while a part is being played.
 */
#include "app/report/BiReporter.h"

#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/service/ITileViewService.h"
#include "player/Request.h"
#include "remote/analytics/ServerLog.h"

namespace App {

using GameCore::GameManager;
using Remote::Platform;
using Remote::ServerLog;

Engine::Value::Object BiReporter::Fields(int assetId, const std::string& assetName, int count,
                                         const std::string& source) const {
  // An empty name is looked up by the id, and an empty source gives way to UiSource.
  return {{"asset_id", assetId},
          {"asset_name", assetName.empty() ? Player::Request::GetAssetName(assetId) : assetName},
          {"num", count},
          {"source", source.empty() ? UiSource : source}};
}

// The unnamed parameter is the reward id, which the event does not carry.
void BiReporter::asset_get(int assetId, const std::string& assetName, int, int count, const std::string& source) {
  ServerLog::Log(Platform::ES, "asset_get", Fields(assetId, assetName, count, source));
}

void BiReporter::asset_use(int assetId, const std::string& assetName, int count, const std::string& source) {
  Engine::Value::Object fields = Fields(assetId, assetName, count, source);
  // These stand in the event when an asset is spent outside a part.
  GameCore::LevelPlayReportInfo level{.LevelId = "Unknown", .DupPara = "Unknown"};
  std::string templateId = "Unknown";
  // The board is asked for its data behind this check alone.
  if (GameManager::HasPart()) {
    const auto& board = GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData();
    level = board.ReportInfo;
    templateId = board.TemplateId;
  }
  // Counted from 1 in the report: index 0 goes out as 1.
  fields.Set("level_part_index", GameManager::Instance().CurPartIndex() + 1);
  fields.Set("level_id", level.LevelId);
  fields.Set("level_template_id", templateId);
  fields.Set("level_dup_para", level.DupPara);
  fields.Set("level_dup_para_id", level.DupParaIndex);
  ServerLog::Log(Platform::ES, "asset_use", fields);
}

}  // namespace App
