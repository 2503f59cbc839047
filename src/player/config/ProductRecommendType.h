#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// How the shop praises a product group.
enum class ProductRecommendType { Unknown = 0, Hot = 1, Normal = 2, Anchor = 3 };

inline const Engine::EnumNames<ProductRecommendType>& NamesOf(ProductRecommendType) {
  static const Engine::EnumNames<ProductRecommendType> names{{"Unknown", ProductRecommendType::Unknown},
                                                             {"Hot", ProductRecommendType::Hot},
                                                             {"Normal", ProductRecommendType::Normal},
                                                             {"Anchor", ProductRecommendType::Anchor}};
  return names;
}

}  // namespace Player
