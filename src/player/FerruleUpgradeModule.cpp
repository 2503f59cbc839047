#include "player/FerruleUpgradeModule.h"

#include <algorithm>

#include "player/AssetEnum.h"
#include "player/Ferrule.h"
#include "player/events/records/RankingRecord.h"
#include "player/reward/AssetHelper.h"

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
  PropAttr& prop = Ferrule::RootAttr().prop;
  auto& assets = Ferrule::RootAttr().asset.current_assets.Edit();
  // Should the settings not remember this step, it runs again and must neither take nor give anything then.
  const auto move = [&](Framework::Leaf<int32_t>& count, AssetEnum asset) {
    int& owned = assets[static_cast<int32_t>(asset)];
    owned = std::max<int>(owned, count);
    count = 0;
  };
  prop.magneto_count = AssetHelper::Sum(prop.magneto_count, prop.spring_count);  // springs became magnets
  move(prop.add_skill_count, AssetEnum::add_skill);
  move(prop.undo_count, AssetEnum::undo);
  move(prop.magneto_count, AssetEnum::magneto);
  move(prop.storm_count, AssetEnum::storm);
  move(prop.spring_count, AssetEnum::spring);
  move(prop.propeller_count, AssetEnum::propeller);
  move(prop.bagspring_count, AssetEnum::bag_spring);
  move(prop.bagexpensionone_count, AssetEnum::extra_space_booster);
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
