/*
 * Plays the magnet effect for a prop. The prop chooses a template path, the path gives the pool
 * name, and the MagnetView fetched from that pool takes over `finished`.
 */
#include "game/view/tiles/attachments/MagnetViewHelper.h"

#include "game/view/api/IBottomView.h"
#include "game/view/tiles/EffectLayer.h"
#include "game/view/tiles/attachments/MagnetView.h"
#include "kit/assets/LoadAssetPath.h"
#include "kit/assets/LoadAssetsManager.h"

namespace GameView {

using Player::AssetEnum;

void MagnetViewHelper::Play(GameViewService& service, AssetEnum prop, Engine::Action finished) {
  auto* magnet =
      FetchEffect<MagnetView>(service, App::LoadAssetsManager::Instance().GetPoolName(GetTemplatePath(prop)));
  // Without a magnet nothing would ever end, so the caller is released at once.
  if (!magnet) {
    finished();
    return;
  }
  // Other props keep the place that their template gives them.
  if (prop == AssetEnum::magneto) {
    if (const Engine::Node* button = service.GetObj<IBottomView>()->GetPropButton(prop)) {
      magnet->SetIconPoint(button->WorldPosition());
    }
  }
  magnet->Play(std::move(finished));
}

const char* MagnetViewHelper::GetTemplatePath(AssetEnum prop) {
  // Both super kinds share one template; every other value falls back to the ordinary one.
  const bool isSuper = prop == AssetEnum::super_magneto || prop == AssetEnum::unlimited_super_magneto;
  return isSuper ? App::LoadAssetPath::PropMagnetTileTemplate : App::LoadAssetPath::PropMagnetTemplate;
}

}  // namespace GameView
