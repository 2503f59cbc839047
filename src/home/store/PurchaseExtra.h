#pragma once

namespace Home {

// What a purchase gives besides the product, by the place where it is made.
enum class PurchaseExtra { Nothing, FullLives };

}  // namespace Home
