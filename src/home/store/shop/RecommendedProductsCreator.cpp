/*
 * Picks the products shown first: the hot ones, then one normal product chosen by what the player
 * has paid, then anchors near its price. The list is cut at the end, so hot products win when room
 * is short.
 */
#include "home/store/shop/RecommendedProductsCreator.h"

#include <algorithm>
#include <cmath>

#include "home/store/IAPManager.h"
#include "player/config/ClientConfig.h"

using Player::ProductRecommendType;

namespace Home {

namespace {

using Products = RecommendedProductsCreator::Products;

float PriceOf(const IAPCellMeta::Ptr& product) { return product->Product.GetPrice(); }

Products OfType(const Products& products, ProductRecommendType type) {
  Products found;
  std::ranges::copy_if(products, std::back_inserter(found),
                       [type](const auto& product) { return product->ShopRawMeta.RecommendType == type; });
  return found;
}

// The cheapest one that costs no less than the dearest purchase so far, and its neighbours in price.
Products GetNormalAndAnchors(const Products& products) {
  const float highestPaid = IAPManager::MostExpensivePriceInPurchasedProduct();
  Products normal = OfType(products, ProductRecommendType::Normal);
  // An equal price stays. After a purchase at 4.99, normal products at 1.99, 4.99 and 9.99 leave
  // the last two, and 4.99 is chosen.
  std::erase_if(normal, [highestPaid](const auto& product) { return PriceOf(product) < highestPaid; });
  const auto chosen = std::ranges::min_element(normal, {}, PriceOf);
  // Anchors are measured against the chosen product, so without one there are none either.
  if (chosen == normal.end()) return {};

  Products result{*chosen};
  Products anchors = OfType(products, ProductRecommendType::Anchor);
  // For a chosen price of 4.99, anchors at 1.99, 5.99 and 9.99 are ordered 5.99, 1.99, 9.99.
  std::ranges::stable_sort(
      anchors, {}, [price = PriceOf(*chosen)](const auto& anchor) { return std::abs(PriceOf(anchor) - price); });
  constexpr size_t MostProducts = 3;
  for (const auto& anchor : anchors) {
    const bool isListed = std::ranges::any_of(
        result, [&](const auto& listed) { return listed->Product.ProductId == anchor->Product.ProductId; });
    // The limit counts the chosen product, which leaves room for two anchors. A product listed
    // already takes no second place.
    if (!isListed && result.size() < MostProducts) result.push_back(anchor);
  }
  return result;
}

}  // namespace

Products RecommendedProductsCreator::GetRecommendedProducts(const Products& shopProducts) {
  Products recommended = OfType(shopProducts, ProductRecommendType::Hot);
  std::ranges::copy(GetNormalAndAnchors(shopProducts), std::back_inserter(recommended));
  const int most = Player::ClientConfig::GameIntValue("shop_recommend_max_count", 0);
  // A negative limit becomes 0 before the cast, which would otherwise turn it into a huge number.
  // Taking the smaller size means resize never adds null entries.
  recommended.resize(std::min(recommended.size(), static_cast<size_t>(std::max(most, 0))));
  return recommended;
}

}  // namespace Home
