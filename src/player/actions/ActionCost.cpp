/*
 * Books the effort of the player's actions. NameOf turns an asset into a cost name, and Trigger
 * looks that name up in the cost table, adds the cost to the current level's sum in the tree and
 * reports it. Those sums are what Request reads for its total and average.
 */
#include "player/actions/ActionCost.h"

#include <map>

#include "player/Ferrule.h"
#include "player/config/ConfigServerActionCostRawMeta.h"
#include "player/config/ServerConfig.h"
#include "remote/analytics/ServerLog.h"

namespace Player {

void ActionCost::Trigger(std::string_view costName) {
  auto& level = Ferrule::RootAttr().level;
  // Does not stop at the first match: rows of 2 and 3 under one name add 5 to the level and are
  // reported as two entries. Without a match the sums are not opened for editing.
  for (const auto* row : ServerConfig::GetRawMetas<ConfigServerActionCostRawMeta>()) {
    if (row->Action != costName) continue;
    level.per_level_cost.Edit()[level.current_level] += row->Cost;
    Remote::ServerLog::LogABAppAction("user_cost", row->Cost);
  }
}

std::string_view ActionCost::NameOf(AssetEnum asset) {
  // Built on the first call and then kept. The views point at string literals, so they stay valid
  // for callers. The names have to match the table's Action texts exactly, or the use adds
  // nothing.
  static const std::map<AssetEnum, std::string_view> names{
      {AssetEnum::add_skill, "use_addskill"},
      {AssetEnum::undo, "use_undo"},
      {AssetEnum::magneto, "use_magnet"},
      {AssetEnum::spring, "use_spring"},
      {AssetEnum::storm, "use_storm"},
      {AssetEnum::propeller, "use_propeller"},
      {AssetEnum::extra_space_booster, "use_extraspace"},
      {AssetEnum::bag_spring, "use_bag_spring"},
      {AssetEnum::bag_spring_1, "use_bag_spring_1"},
      {AssetEnum::bag_spring_2, "use_bag_spring_2"},
      {AssetEnum::bag_spring_3, "use_bag_spring_3"},
      {AssetEnum::bag_spring_4, "use_bag_spring_4"},
      {AssetEnum::bag_spring_ad, "use_bag_spring_ad"},
      {AssetEnum::bag_spring_iap, "use_bag_spring_iap"},
      {AssetEnum::extra_space, "use_ingame_extraspace"},
      {AssetEnum::unlimited_extra_space, "use_ingame_extraspace_when_unlimited"},
      {AssetEnum::magic_hat, "use_magic_hat"},
      {AssetEnum::super_magneto, "use_super_magneto"},
      {AssetEnum::unlimited_magic_hat, "use_unlimited_magic_hat"},
      {AssetEnum::unlimited_super_magneto, "use_unlimited_super_magneto"},
      {AssetEnum::shuffle, "use_shuffle"},
  };
  const auto found = names.find(asset);
  return found == names.end() ? std::string_view() : found->second;
}

}  // namespace Player
