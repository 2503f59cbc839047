/*
 * Builds the records of the shop's list from the table and the products that can be bought at this
 * moment. The recommended list is cut out of the full one, and comparing their sizes tells whether
 * there is more to offer.
 */
#include "home/store/shop/IAPShopMetasCreator.h"

#include <algorithm>

#include "home/store/IAPManager.h"
#include "home/store/shop/RecommendedProductsCreator.h"
#include "player/config/ClientConfig.h"

using Framework::BaseScrollCellMeta;
using Player::ConfigClientShopRawMeta;

namespace Home {

namespace {

RecommendedProductsCreator::Products GetProductsForSale() {
  auto rows = Player::ClientConfig::GetRawMetas<ConfigClientShopRawMeta>();
  // Lower Priority comes first. The sort is stable, so rows of equal priority keep the table's
  // order.
  std::ranges::stable_sort(rows, {}, [](const auto* row) { return row->Priority; });
  RecommendedProductsCreator::Products products;
  for (const auto* row : rows) {
    const auto product = IAPManager::Instance().GetPurchaseProductFromGroupId(row->GroupId);
    // A row whose group has no product, or one that cannot be bought now, is left out.
    if (product && product->CanBuy()) products.push_back(std::make_shared<IAPCellMeta>(*row, *product));
  }
  return products;
}

}  // namespace

Framework::IAPScrollView::Metas IAPShopMetasCreator::GetCellMetas(bool isRecommended) {
  const auto forSale = GetProductsForSale();
  const auto products = isRecommended ? RecommendedProductsCreator::GetRecommendedProducts(forSale) : forSale;

  Framework::IAPScrollView::Metas metas{std::make_shared<BaseScrollCellMeta>(BaseScrollCellMeta::HeaderType)};
  std::ranges::copy(products, std::back_inserter(metas));
  // With 10 for sale and 3 recommended the cell for more products is added. The full list has
  // equal sizes and goes without it.
  const bool hasMore = products.size() < forSale.size();
  if (hasMore) metas.push_back(std::make_shared<BaseScrollCellMeta>(IAPCellMeta::MoreProductsType));
  metas.push_back(std::make_shared<BaseScrollCellMeta>(IAPCellMeta::FooterType));
  return metas;
}

}  // namespace Home
