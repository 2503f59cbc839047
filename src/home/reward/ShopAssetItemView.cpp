/*
 * Chooses the picture of an item in the shop. The extra space switches to an icon of its own, and
 * the other items load a sprite by name into _icon.
 */
#include "home/reward/ShopAssetItemView.h"

#include "engine/scene/Node.h"
#include "kit/assets/LoadAssetPath.h"

namespace Home {

void ShopAssetItemView::UpdateIconSpite() {
  const bool isExtraSpace = ItemData->IsExtraSpaceProp();
  if (_extraSpaceIcon) _extraSpaceIcon->Owner()->SetActive(isExtraSpace);
  _icon->Owner()->SetActive(!isExtraSpace);
  // _icon is hidden by now, so no sprite is looked up for it.
  if (isExtraSpace) return;
  const auto asset = ItemData->AssetEnum;
  // Boosters have no picture of their own for the shop.
  const std::string shopPicture = _useDefaultIcon ? "" : App::LoadAssetPath::GetAssetShopSpriteName(asset);
  // An empty name stands for both cases, the default icon being asked for and no shop picture
  // being found, and leads to the main sprite.
  _icon->SetSprite("Common/" + (shopPicture.empty() ? App::LoadAssetPath::GetAssetMainSpriteName(asset) : shopPicture));
  // Applies to the fallback picture as well, unless the default icon was asked for.
  if (!_useDefaultIcon) _icon->SetSize({1, 1});
}

void ShopAssetItemView::Describe(Engine::TypeBuilder<ShopAssetItemView>& type) {
  type.Base<CommonRewardItemView>();
  type.Members<&ShopAssetItemView::_extraSpaceIcon, &ShopAssetItemView::_useDefaultIcon>();
}

}  // namespace Home
