#pragma once

#include <string>

#include "player/AssetEnum.h"

namespace Player {

// Reports of named actions. They throw without a reporter and for assets that the asset table lacks, which fails the
// action.
class AssetReport {
 public:
  static void Get(int assetId, int count, const std::string& source, int rewardId = -1);
  static void Use(int assetId, int count, const std::string& source);
  static void Get(AssetEnum asset, int count, const std::string& source) {
    Get(static_cast<int>(asset), count, source);
  }
  static void Use(AssetEnum asset, int count, const std::string& source) {
    Use(static_cast<int>(asset), count, source);
  }

  // Throws when a report of the asset would.
  static void Check(int assetId);
};

}  // namespace Player
