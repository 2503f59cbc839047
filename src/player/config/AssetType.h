#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// How an asset counts: by number, by minutes of unlimited use, or opened on receipt.
enum class AssetType { ByCount = 0, ByTime = 1, UnboxImmediately = 2, Unknown = 99 };
const Engine::EnumNames<AssetType>& NamesOf(AssetType);

}  // namespace Player
