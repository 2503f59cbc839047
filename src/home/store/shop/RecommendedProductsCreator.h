#pragma once

#include <vector>

#include "home/store/shop/IAPCellMeta.h"

namespace Home {

// What the shop shows at first: hot products, the one that suits what the player has paid before, and two coin
// products of about that price.
class RecommendedProductsCreator {
 public:
  using Products = std::vector<IAPCellMeta::Ptr>;

  static Products GetRecommendedProducts(const Products& shopProducts);
};

}  // namespace Home
