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
  icon->SetSprite("Common/" + (useDefaultIcon ? App::LoadAssetPath::GetAssetMainSpriteName(asset)
                                              : App::LoadAssetPath::GetAssetShopSpriteName(asset)));
}

void ShopAssetItemView::Describe(Engine::TypeBuilder<ShopAssetItemView>& type) {
  type.Base<CommonRewardItemView>();
  type.Member("extraSpaceIcon", &ShopAssetItemView::extraSpaceIcon);
  type.Member("useDefaultIcon", &ShopAssetItemView::useDefaultIcon);
}

}  // namespace Home
