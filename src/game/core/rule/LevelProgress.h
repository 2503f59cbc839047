#pragma once

namespace GameCore {

struct PartServices;

// The share of the part's normal tiles that have left board, stage and bar, in whole per cent.
int GetLevelProgress(const PartServices& services);

}  // namespace GameCore
