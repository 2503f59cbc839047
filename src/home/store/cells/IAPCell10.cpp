#include "home/store/cells/IAPCell10.h"

#include "home/store/cells/IAPUtil.h"
#include "player/AssetEnum.h"

using Player::AssetEnum;

namespace Home {

void IAPCell10::ShowProduct() {
  tagView->UpdateUI(Meta());
  title->SetText(Title());
  for (const Player::Asset2& asset : Meta().Product.GetReward().Content) ShowAsset(asset);
}

void IAPCell10::ShowAsset(const Player::Asset2& asset) {
  const auto show = [](const Engine::Ref<Engine::TextView>& view, std::string text) {
    if (view) view->SetText(std::move(text));
  };
  const std::string count = "x" + std::to_string(asset.Value);
  switch (static_cast<AssetEnum>(asset.AssetId)) {
    case AssetEnum::coin: return show(coin, IAPUtil::ThousandsPlusSpace(std::to_string(asset.Value)));
    case AssetEnum::undo: return show(undo, count);
    case AssetEnum::magneto: return show(magneto, count);
    case AssetEnum::propeller: return show(propeller, count);
    case AssetEnum::extra_space: return show(spring, count);
    case AssetEnum::unlimited_life: return show(heart, IAPUtil::GetHourStr(asset.Value) + "h");
    default: return;
  }
}

void IAPCell10::Describe(Engine::TypeBuilder<IAPCell10>& type) {
  type.Base<IAPCell>();
  type.Member("tagView", &IAPCell10::tagView);
  type.Member("title", &IAPCell10::title);
  type.Member("coin", &IAPCell10::coin);
  type.Member("undo", &IAPCell10::undo);
  type.Member("propeller", &IAPCell10::propeller);
  type.Member("spring", &IAPCell10::spring);
  type.Member("magneto", &IAPCell10::magneto);
  type.Member("heart", &IAPCell10::heart);
}

}  // namespace Home
