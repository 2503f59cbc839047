#pragma once

namespace GameCore {

class PropReportHelper {
 public:
  // Reports a prop that is about to be taken from the player.
  static void PropUse(int assetId);
};

}  // namespace GameCore
