#include "player/FerruleUpgradeModule.h"

#include "player/AssetEnum.h"
#include "player/Ferrule.h"
#include "player/events/records/RankingRecord.h"

namespace Player {

FerruleUpgradeModule::FerruleUpgradeModule() : UpgradableModule("ferrule", 2) {
  // The new version counts as reached only once the changed tree is in the file.
  Steps[1] = [] {
    MovePropsIntoInventory();
    Ferrule::Save();
  };
  Steps[2] = [] {
    MoveBotsIntoRanges();
    Ferrule::Save();
  };
}

void FerruleUpgradeModule::MovePropsIntoInventory() {
  const PropAttr& prop = Ferrule::RootAttr().prop;
  auto& assets = Ferrule::RootAttr().asset.current_assets.Edit();
  const auto set = [&](AssetEnum asset, int count) { assets.Set(static_cast<int32_t>(asset), count); };
  set(AssetEnum::add_skill, prop.add_skill_count);
  set(AssetEnum::undo, prop.undo_count);
  set(AssetEnum::magneto, prop.magneto_count + prop.spring_count);  // springs became magnets
  set(AssetEnum::storm, prop.storm_count);
  set(AssetEnum::spring, prop.spring_count);
  set(AssetEnum::propeller, prop.propeller_count);
  set(AssetEnum::bag_spring, prop.bagspring_count);
  set(AssetEnum::extra_space_booster, prop.bagexpensionone_count);
}

void FerruleUpgradeModule::MoveBotsIntoRanges() {
  ActivityBotDataMigration(ActivityType::FlowerFestival, 3000);
  ActivityBotDataMigration(ActivityType::GoldenCup, 4000);
}

void FerruleUpgradeModule::ActivityBotDataMigration(ActivityType activityType, int firstId) {
  const auto* found = Ferrule::RootAttr().activity.activity_records->Find(static_cast<int32_t>(activityType));
  auto* record = found ? dynamic_cast<RankingRecord*>(found->get()) : nullptr;
  if (!record) return;
  const auto bots = record->BotInfos;
  record->BotInfos.Clear();
  for (const auto& [id, bot] : bots) {
    auto moved = std::make_shared<ActivityRankingBotInfo>(*bot);
    if (id < firstId) moved->BotUserId += firstId;  // the others were moved by an earlier try
    record->RecordBotInfo(std::move(moved));
  }
}

}  // namespace Player
