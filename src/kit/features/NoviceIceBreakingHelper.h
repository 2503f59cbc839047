#pragma once

namespace App {

class NoviceIceBreakingHelper {
 public:
  // The percent that the tag of an offer promises, as its text names them: 85 for "85% OFF". 0: none.
  static int GetBannerDiscount(int tagId);
};

}  // namespace App
