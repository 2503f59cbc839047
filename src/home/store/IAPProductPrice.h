#pragma once

#include <string>

namespace Home {

// What a product costs here, and in the dollars of the catalogue.
struct IAPProductPrice {
  double LocalPrice = 0;
  float BuyPrice = 0;
  std::string IsoCurrencyCode;  // of the local price
};

}  // namespace Home
