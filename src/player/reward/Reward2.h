#pragma once

#include <optional>
#include <vector>

#include "player/config/AssetType.h"

namespace Player {

// An asset and how much of it: an amount, or minutes of a ByTime asset.
struct Asset2 {
  AssetType Type = AssetType::ByCount;
  int AssetId = 0;
  int Value = 0;
};

enum class RewardType { Single = 0, Multi = 1, Box = 2, Unknown = 99 };

// A reward as reward texts name it.
struct Reward2 {
  RewardType Type = RewardType::Unknown;
  std::optional<Asset2> Head;  // the box that the content comes in
  std::vector<Asset2> Content;
};

}  // namespace Player
