#pragma once

#include <string>

#include "player/AssetEnum.h"

namespace App {

// Where the pictures of assets and the pooled views of a level lie.
class LoadAssetPath {
 public:
  static constexpr const char* PropMagnetTemplate = "VelmoraPlayer/Prop/Magnet/Magnet";
  static constexpr const char* PropMagnetTileTemplate = "VelmoraPlayer/Prop/Magnet/MagnetTile";
  static constexpr const char* SkillPropellerTemplate = PropMagnetTemplate;
  static constexpr const char* TileTipsTemplate = "VelmoraPlayer/Tile/TileTips";
  static constexpr const char* TileViewParticleTemplate = "VelmoraPlayer/Tile/TileViewParticle";
  static constexpr const char* TileViewTemplate = "VelmoraPlayer/Tile/TileView";
  static constexpr const char* BlockerHammerTemplate = "VelmoraPlayer/Tile/TileAsset/Blocker/Hammer/Hammer";
  static constexpr const char* BlockerGlassBoxTemplate = "VelmoraPlayer/Tile/TileAsset/Blocker/GlassBox/GlassBox";
  static constexpr const char* BlockerDropTemplate = "VelmoraPlayer/Tile/TileAsset/Blocker/FlowerPot/Drop";

  // Names in the atlas "Common"; empty for assets without a picture.
  static std::string GetAssetMainSpriteName(Player::AssetEnum asset);
  static std::string GetAssetShopSpriteName(Player::AssetEnum asset);

  // The asset's folder of pictures; empty, and a log entry, when the table has none.
  static std::string GetAssetRootDir(Player::AssetEnum asset);
  // One of that folder's pictures: "treasure_box" and "reward_box_small" give "treasure_box_reward_box_small".
  static std::string GetAssetSpriteName(Player::AssetEnum asset, const std::string& picture);
};

}  // namespace App
