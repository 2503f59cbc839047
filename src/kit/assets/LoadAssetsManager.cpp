/*
 * Prepares what the first screens and the levels need, and keeps sprites by path. Init asks for
 * the two backgrounds, makes a pool for each usable template in the table, fetches the common
 * atlas and calls back before it returns. Pools are found later by template path, through the
 * names that InitRecyclable noted.
 */
#include "kit/assets/LoadAssetsManager.h"

#include "engine/asset/Catalogue.h"
#include "foundation/log/LogManager.h"
#include "framework/pool/RecyclableObjectManager.h"
#include "kit/assets/LoadAssetPath.h"
#include "kit/background/TilePathHelper.h"
#include "player/config/ClientConfig.h"

namespace App {

using Framework::RecyclableObjectManager;
using Framework::RecyclablePoolName;

// Path, limit, warm count and low warm count. The tile view has a limit of 300 and starts with
// 100, or 10 on the low setting; a warm count of 0 asks for no views ahead.
const LoadAssetsManager::LoadAssetMeta LoadAssetsManager::LoadAssetMetas[] = {
    {LoadAssetPath::PropMagnetTemplate, 15, 10, 1},     {LoadAssetPath::PropMagnetTileTemplate, 15, 10, 1},
    {LoadAssetPath::TileTipsTemplate, 30, 3, 1},        {LoadAssetPath::TileViewParticleTemplate, 30, 20, 2},
    {LoadAssetPath::TileViewTemplate, 300, 100, 10},    {LoadAssetPath::BlockerHammerTemplate, 15, 0, 0},
    {LoadAssetPath::BlockerGlassBoxTemplate, 15, 0, 0},
};

// Neither screen is to wait for its picture.
void LoadAssetsManager::InitMainBgSprites() {
  TilePathHelper::GetHomeBgSprite(nullptr);
  TilePathHelper::GetGameBgSprite(nullptr);
}

void LoadAssetsManager::Init(Engine::Action completed) {
  InitMainBgSprites();
  const bool isLow = Player::ClientConfig::GameIntValue("init_asset_loading_preload_type", 0) == 1;
  for (const LoadAssetMeta& meta : LoadAssetMetas) InitRecyclable(meta, isLow);
  _common = Engine::Atlas::Named("Common");
  if (completed) completed();
}

void LoadAssetsManager::InitRecyclable(const LoadAssetMeta& meta, bool isLow) {
  Engine::Node* source = Engine::Catalogue::Template(meta.Path);
  const Framework::IRecyclable* view = source ? source->Get<Framework::IRecyclable>() : nullptr;
  // A template that is missing or not recyclable is passed over and gets no entry, so GetPoolName
  // answers with its fallback.
  if (!view) return;
  const RecyclablePoolName pool = view->GetPoolId();
  auto& pools = RecyclableObjectManager::Instance();
  if (!pools.IsPoolExist(pool)) {
    pools.InitObjectPool(source, meta.RecyclableCountLimit, false);
    pools.WarmObjectPool(pool, isLow ? meta.RecyclableWarmCountLow : meta.RecyclableWarmCount);
  }
  // Also noted when the pool was there before, so templates with the same pool id share it, with
  // the limit of the first. The key is only a view of the path, which has to outlive the map, as
  // the literals in the table do.
  _poolNames[meta.Path] = pool;
}

Engine::Sprite::Ptr LoadAssetsManager::GetSpriteByPath(const std::string& path) {
  const auto [sprite, isNew] = _sprites.try_emplace(path);
  // Searches only on the first request for a path. A search without result is kept as well, until
  // the entry is removed or overwritten.
  if (isNew) sprite->second = Engine::Sprite::Find(path);
  return sprite->second;
}

void LoadAssetsManager::LoadSpriteWithDefaultPath(const std::string& path, const std::string& defaultPath) {
  Engine::Sprite::Ptr sprite = Engine::Sprite::Find(path);
  if (!sprite) {
    Foundation::LogManager::LogFatal("Sprite not exist: " + path, nullptr, "Launch", "P1");
    sprite = Engine::Sprite::Find(defaultPath);
  }
  // Replaces whatever was kept under the path, since this method searches anew each time.
  _sprites[path] = std::move(sprite);
}

RecyclablePoolName LoadAssetsManager::GetPoolName(std::string_view templatePath) const {
  const auto found = _poolNames.find(templatePath);
  return found == _poolNames.end() ? RecyclablePoolName::TileViewPool : found->second;
}

}  // namespace App
