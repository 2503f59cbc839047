#pragma once

#include <optional>
#include <string>

#include "game/core/report/RemainInfoData.h"

namespace GameCore {

// Finds out what the player would lose by giving up the running level. Every answer is that of the moment.
class RemainInfoManager {
 public:
  // Such stakes may be shown: they are switched on, and enough of the level is cleared.
  static bool ClientConfigSwitch(RemainType type);

  static std::optional<RemainInfoData> GetWinningStreakResourceInfo();
  static std::optional<RemainInfoData> GetFlowerFestivalResourceInfo();
  static std::optional<RemainInfoData> GetBountyTreasureResourceInfo();
  static std::optional<RemainTilePassInfoData> GetTilePassAwardInfo();
  static std::optional<RemainInfoData> GetBountyTreasureAwardInfo();

  static std::string GetInfoName(RemainSource source);  // in the player's language
  // Stakes are shown; source: by which popup.
  static void ReportES(RemainType type, const std::string& source);
};

}  // namespace GameCore
