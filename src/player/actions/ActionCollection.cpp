/*
 * Gathers the game's named actions and sets up a new player. The constructor lets each group of
 * actions add itself to the collection. Prepare checks that the tables are there, and Init relies
 * on them: it fills inventory, lives, coins, level state and the first area from configured
 * values. Init writes straight into the tree, so the root must exist by then.
 */
#include "player/actions/ActionCollection.h"

#include <stdexcept>

#include "foundation/log/LogManager.h"
#include "player/AssetEnum.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/actions/AreaProgress.h"
#include "player/actions/AssetActions.h"
#include "player/actions/LevelActions.h"
#include "player/actions/LifeActions.h"
#include "player/actions/LiveEventActions.h"
#include "player/actions/PurchaseActions.h"
#include "player/config/ServerConfig.h"
#include "player/reward/AssetHelper.h"

namespace Player {

using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;

namespace {

// Props that a new player's inventory lists from the start, with whatever amount is configured.
// Coins are not among them, as they are kept under currency.
constexpr AssetEnum FirstAssets[] = {AssetEnum::add_skill,      AssetEnum::undo,
                                     AssetEnum::magneto,        AssetEnum::storm,
                                     AssetEnum::spring,         AssetEnum::propeller,
                                     AssetEnum::bag_spring,     AssetEnum::bag_spring_1,
                                     AssetEnum::bag_spring_2,   AssetEnum::bag_spring_3,
                                     AssetEnum::bag_spring_4,   AssetEnum::bag_spring_ad,
                                     AssetEnum::bag_spring_iap, AssetEnum::extra_space_booster,
                                     AssetEnum::extra_space,    AssetEnum::magic_hat,
                                     AssetEnum::super_magneto,  AssetEnum::shuffle};

int InitialValue(AssetEnum asset) { return AssetHelper::GetInitialValue(static_cast<int>(asset)); }

}  // namespace

ActionCollection::ActionCollection() {
  LevelActions::AddTo(*this);
  LifeActions::AddTo(*this);
  AssetActions::AddTo(*this);
  PurchaseActions::AddTo(*this);
  LiveEventActions::AddTo(*this);
}

void ActionCollection::Prepare() {
  for (const auto& [table, type] : ServerConfig::GetConfigMapper()) {
    // Stops at the first table that is not valid and names it in the exception.
    if (!Remote::QVAuspex::Instance().CheckCsvNameValid(table)) throw std::runtime_error("there is no " + table);
  }
}

void ActionCollection::Init() {
  RootAttr& root = Ferrule::RootAttr();
  // Built apart and then assigned whole, so the new inventory replaces the old one instead of
  // adding to it.
  AssetAttr::Counts assets;
  for (AssetEnum asset : FirstAssets) assets.Set(static_cast<int32_t>(asset), InitialValue(asset));
  root.asset.current_assets = assets;
  root.life.current_life = Request::GetMaxLife();
  root.currency.current_coin = InitialValue(AssetEnum::coin);
  root.level.state = LevelState::NotPlayYet;
  // The stored price begins with the plain revive. GetRecoverPrice reads the free flag and current
  // level from the tree, so it can be 0 here.
  root.level.recover_price = Request::GetRecoverPrice(AssetEnum::bag_spring);
  // The home screen works the area out anew, so a mistake in its table keeps nobody from beginning.
  LogManager::Guard("The first area", LogModules::Ferrule, FatalLevel::P1, AreaProgress::Start);
}

}  // namespace Player
