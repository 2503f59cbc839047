#include "home/reward/ShopAssetItemView.h"

#include "engine/scene/Node.h"
#include "kit/assets/LoadAssetPath.h"

namespace Home {

void ShopAssetItemView::UpdateIconSpite() {
  const bool isExtraSpace = ItemData->IsExtraSpaceProp();
  if (extraSpaceIcon) extraSpaceIcon->Owner()->SetActive(isExtraSpace);
  icon->Owner()->SetActive(!isExtraSpace);
  if (isExtraSpace) return;
  const auto asset = ItemData->AssetEnum;
  // Boosters have no picture of their own for the shop.
  const std::string shopPicture = useDefaultIcon ? "" : App::LoadAssetPath::GetAssetShopSpriteName(asset);
  icon->SetSprite("Common/" + (shopPicture.empty() ? App::LoadAssetPath::GetAssetMainSpriteName(asset) : shopPicture));
  if (!useDefaultIcon) icon->SetSize({1, 1});
}

void ShopAssetItemView::Describe(Engine::TypeBuilder<ShopAssetItemView>& type) {
  type.Base<CommonRewardItemView>();
  type.Members<&ShopAssetItemView::extraSpaceIcon, &ShopAssetItemView::useDefaultIcon>();
}

}  // namespace Home
