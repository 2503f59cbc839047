/*
 * Logs an app action and then a detailed event for one prop use. The event joins the prop's id and
 * remaining count with the state of the part and the common level fields.
 */
#include "game/core/report/PropReportHelper.h"

#include "game/core/GameManager.h"
#include "game/core/host/Host.h"
#include "game/core/report/LevelReport.h"
#include "game/core/rule/LevelProgress.h"
#include "game/core/service/IBagDataService.h"

namespace GameCore {

void PropReportHelper::PropUse(Player::AssetEnum prop) {
  HostReports::Current().LogAppAction("prop_use", 1);
  Engine::Value::Object fields{{"prop_id", static_cast<int>(prop)},
                               {"prop_count", HostPlayer::Current().GetPropLeftCount(prop)}};
  const bool hasPart = GameManager::HasPart();  // boosters are reported before the level starts, too
  // The data services are asked only while a part is running; otherwise both numbers go out as 0.
  fields.Set("level_progress", hasPart ? GetLevelProgress(GameManager::Instance().GetDataServices()) : 0);
  fields.Set("bag_tile_count", hasPart ? GameManager::Instance().GetDataServices().Bag.GetBagTilesCount() : 0);
  for (const auto& [name, value] : LevelReport::GetCommonFields()) fields.Set(name, value);
  HostReports::Current().Log("prop_use", fields);
}

}  // namespace GameCore
