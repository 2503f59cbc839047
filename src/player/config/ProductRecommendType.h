#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// Whether the shop shows a product group at first: hot ones always, normal ones and anchors by what the player has
// paid. The others wait behind "More Offers".
enum class ProductRecommendType { Unknown = 0, Hot = 1, Normal = 2, Anchor = 3 };
const Engine::EnumNames<ProductRecommendType>& NamesOf(ProductRecommendType);

}  // namespace Player
