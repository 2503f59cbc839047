/*
 * Fills the strip of offers with made-up banners that share one product, so that the looks can be
 * compared side by side. OnStart builds the records once and keeps them; Show puts either all of
 * them or just the first on the page view.
 */
#include "home/store/gallery/TestHome.h"

#include "engine/scene/Node.h"
#include "framework/component/UiButton.h"
#include "home/store/banner/IAPBannerMeta.h"
#include "player/AssetEnum.h"

namespace Home {

void TestHome::OnStart() {
  using Player::AssetEnum;
  PurchaseProduct product;
  product.Price = {1.99, 1.99f, "USD"};
  product.Reward = Player::Reward2{Player::RewardType::Multi,
                                   {},
                                   {{Player::AssetType::ByCount, static_cast<int>(AssetEnum::coin), 1000},
                                    {Player::AssetType::ByCount, static_cast<int>(AssetEnum::undo), 2}}};
  // Each look gets its own row and record, so the strip has four pages.
  for (const int look : {1, 2, 11, 12}) {
    Player::ConfigClientIapBannerRawMeta row;
    row.UiType = look;
    _metas.push_back(std::make_shared<IAPBannerMeta>(row, product, ""));
  }
  // The page view is set up before Show gives it its first records.
  _pageView->Init(5, 2, 0);
  Show(_metas);
}

void TestHome::Show(const Framework::UiPageView::Metas& metas) {
  _pageView->UpdateCells(metas);
  // The gallery has no store.
  for (auto* button : _pageView->Owner()->GetAllInChildren<Framework::UiButton>()) button->SetEnabled(false);
}

void TestHome::Describe(Engine::TypeBuilder<TestHome>& type) {
  type.Members<&TestHome::_pageView, &TestHome::OnClickBtn>();
}

}  // namespace Home
