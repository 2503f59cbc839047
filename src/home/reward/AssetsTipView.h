#pragma once

#include "home/reward/AssetsPopup.h"

namespace Home {

// Shows rewards over any scene without the popup stack. The home scene brings it, and it stays when others are loaded.
class AssetsTipView : public Engine::Component {
 public:
  static AssetsTipView* TryGetAssetsTip() { return _instance.Get(); }  // null before the home scene has begun

  bool TryShowAssets(const AssetPopupParam& param) { return _assetsPopup->TryShowPopup(param); }

  void OnStart() override;
  static void Describe(Engine::TypeBuilder<AssetsTipView>& type);

 private:
  Engine::Ref<AssetsPopup> _assetsPopup;
  static inline Engine::Ref<AssetsTipView> _instance;
};

}  // namespace Home
