#pragma once

#include "framework/popup/PopupBaseV2.h"
#include "home/reward/AssetsPopupBase.h"
#include "home/reward/CommonRewardAutoSize.h"

namespace Home {

// Shows a reward over the whole screen, in the way that suits it. It never grants one.
class AssetsPopup : public Framework::PopupBaseV2<AssetPopupParam> {
 public:
  // Stays as it is below others: shown anew, its reward could be claimed anew.
  bool CanBeAutoDeactive() const override { return false; }

  // False when the parameter has no reward, or one that nothing shows.
  bool TryShowPopup(const AssetPopupParam& param);

  static void Describe(Engine::TypeBuilder<AssetsPopup>& type);

 protected:
  void WillAppear() override;

 private:
  static AssetsPopupType TypeFor(const AssetPopupParam& param);
  std::shared_ptr<CommonRewardProxy> ProxyFor(AssetsPopupScene scene) const;
  bool TryShowBody(AssetPopupParam param);

  std::vector<Engine::Ref<AssetsPopupBase>> _assetsPopupList;
  Engine::Ref<CommonRewardAutoSize> _sizeHelper;
  Engine::Ref<Framework::PopupFullScreenCoverSample> _screenCover;
  Engine::Ref<Engine::Node> _mainStoryCollectGo;
};

}  // namespace Home
