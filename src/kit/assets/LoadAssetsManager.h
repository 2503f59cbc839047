#pragma once

#include <string>
#include <string_view>
#include <unordered_map>

#include "engine/base/Delegate.h"
#include "engine/draw/Atlas.h"
#include "foundation/pattern/Singleton.h"
#include "framework/data/pool/RecyclablePoolName.h"

namespace App {

// Makes the pools of a level's views ready at start-up, and finds pictures by atlas and name.
class LoadAssetsManager : public Foundation::Singleton<LoadAssetsManager> {
 public:
  // A second call makes no second pool.
  void Init(Engine::Action completed);

  // TileViewPool for a template without a pool.
  Framework::RecyclablePoolName GetPoolName(std::string_view templatePath) const;

  // Null when there is no such picture.
  Engine::Sprite::Ptr GetSpriteByAtlasNameAndName(const std::string& atlas, const std::string& name) const {
    return Engine::Sprite::Find(atlas + "/" + name);
  }

  // Pictures that are kept by their address, "Background/level", until they are removed.
  Engine::Sprite::Ptr GetSpriteByPath(const std::string& path);
  // The second one is kept under the first address when there is no such picture.
  void LoadSpriteWithDefaultPath(const std::string& path, const std::string& defaultPath);
  void RemoveSpriteByPath(const std::string& path) { _sprites.erase(path); }

 private:
  struct LoadAssetMeta {
    const char* Path;
    int RecyclableCountLimit;
    int RecyclableWarmCount;
    int RecyclableWarmCountLow;  // on devices that start with little
  };
  static const LoadAssetMeta LoadAssetMetas[];

  void InitMainBgSprites();
  void InitRecyclable(const LoadAssetMeta& meta, bool isLow);

  std::unordered_map<std::string_view, Framework::RecyclablePoolName> _poolNames;
  std::unordered_map<std::string, Engine::Sprite::Ptr> _sprites;
  Engine::Atlas::Ptr _common;  // every screen needs it
};

}  // namespace App
