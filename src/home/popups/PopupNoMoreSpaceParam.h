#pragma once

namespace Home {

// Why the lives popup opens.
enum class NoMoreSpacePopupTitleType { RefillLife = 0, NoMoreLife = 1 };

struct PopupNoMoreSpaceParam {
  NoMoreSpacePopupTitleType PopupTitleType = NoMoreSpacePopupTitleType::RefillLife;
};

}  // namespace Home
