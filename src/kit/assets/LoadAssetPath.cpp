/*
 * Answers which picture and which folder belong to an asset. The picture names come from a fixed
 * table in the code, the folders from the client's config table, which is read once and then kept.
 * An asset missing from the fixed table gives an empty name silently, while a missing or empty
 * folder is logged.
 */
#include "kit/assets/LoadAssetPath.h"

#include <unordered_map>

#include "foundation/log/LogManager.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigClientAssetShowRawMeta.h"
#include "player/config/ConfigServerAssetRawMeta.h"
#include "player/config/ServerConfig.h"

namespace App {

using Player::AssetEnum;

namespace {

struct Pictures {
  const char* Main;
  const char* Shop;
};

const std::unordered_map<AssetEnum, Pictures> PicturesOf{
    {AssetEnum::coin, {"reward_box_coin", ""}},
    {AssetEnum::unlimited_life, {"reward_box_live", "heart_limitless_shop"}},
    {AssetEnum::undo, {"undo_prop", "undo_prop_shop"}},
    {AssetEnum::magneto, {"magnet_prop", "magnet_prop_shop"}},
    {AssetEnum::spring, {"glove_prop", "glove_prop_shop"}},
    {AssetEnum::propeller, {"crane_prop", "crane_prop_shop"}},
    {AssetEnum::extra_space, {"extraspace_prop", "extraspace_prop_shop"}},
    {AssetEnum::shuffle, {"icon_shuffle_big", "icon_shuffle_big"}},
    {AssetEnum::extra_space_booster, {"extraspace_booster_prop", ""}},
    {AssetEnum::magic_hat, {"magic_hat_booster", ""}},
    {AssetEnum::super_magneto, {"super_magneto_booster", ""}},
    {AssetEnum::unlimited_extra_space, {"extraspace_prop", "extraspace_prop_shop"}},
    {AssetEnum::unlimited_extra_space_booster, {"extraspace_booster_prop", ""}},
    {AssetEnum::unlimited_magic_hat, {"magic_hat_booster", ""}},
    {AssetEnum::unlimited_super_magneto, {"super_magneto_booster", ""}},
    {AssetEnum::treasure_box, {"treasure_box_reward_box_small", ""}},
    {AssetEnum::story_box, {"story_box_reward_box_small", ""}},
};

// The member pointer picks the column, so both public getters share one search. An asset that is
// not listed and one with an empty entry give the same answer.
std::string PictureOf(AssetEnum asset, const char* Pictures::*use) {
  const auto found = PicturesOf.find(asset);
  return found == PicturesOf.end() ? "" : found->second.*use;
}

// As the table was at first use.
const std::unordered_map<AssetEnum, std::string>& FoldersOfAssets() {
  // Built by the first call and kept for the rest of the run, so the config has to be loaded
  // before anyone asks for a folder. When two rows have the same AssetId, the later one wins.
  static const auto folders = [] {
    std::unordered_map<AssetEnum, std::string> made;
    for (const auto* row : Player::ClientConfig::GetRawMetas<Player::ConfigClientAssetShowRawMeta>()) {
      made[static_cast<AssetEnum>(row->AssetId)] = row->ResourceFolder;
    }
    return made;
  }();
  return folders;
}

// Names the asset by its row in the server's config, else as "none" or by its number, so the entry
// can be read even when that row is missing too. The fault starts with a space because it is
// joined straight to the name.
void Report(AssetEnum asset, const char* fault) {
  const int id = static_cast<int>(asset);
  const auto* row = Player::ServerConfig::GetRawMeta<Player::ConfigServerAssetRawMeta>(id);
  const std::string name = row ? row->Name : asset == AssetEnum::none ? "none" : std::to_string(id);
  Foundation::LogManager::LogFatal("asset: " + name + fault, nullptr, "AssetShow", "P1");
}

}  // namespace

std::string LoadAssetPath::GetAssetMainSpriteName(AssetEnum asset) { return PictureOf(asset, &Pictures::Main); }
std::string LoadAssetPath::GetAssetShopSpriteName(AssetEnum asset) { return PictureOf(asset, &Pictures::Shop); }

std::string LoadAssetPath::GetAssetRootDir(AssetEnum asset) {
  const auto found = FoldersOfAssets().find(asset);
  if (found == FoldersOfAssets().end()) {
    Report(asset, " not exist in config_client_asset_show");
    return "";
  }
  // A row with an empty folder gets its own message, but the caller receives an empty string in
  // both cases. Nothing remembers a report, so each call logs again.
  if (found->second.empty()) Report(asset, " not valid in config_client_asset_show");
  return found->second;
}

std::string LoadAssetPath::GetAssetSpriteName(AssetEnum asset, const std::string& picture) {
  const std::string folder = GetAssetRootDir(asset);
  // The underscore stands only between two parts that are there: "treasure_box" with an empty
  // picture stays "treasure_box".
  return folder + (folder.empty() || picture.empty() ? "" : "_") + picture;
}

}  // namespace App
