#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// How the shop praises a product group.
enum class ProductRecommendType { Unknown = 0, Hot = 1, Normal = 2, Anchor = 3 };
const Engine::EnumNames<ProductRecommendType>& NamesOf(ProductRecommendType);

}  // namespace Player
