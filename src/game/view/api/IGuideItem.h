#pragma once

namespace GameView {

// What a hint may point at. Hints prefer the lower numbers.
enum class GuideItemType { None = 0, Tile = 1, Magneto = 2, BagExpansionOne = 3, Spring = 4, ExtraSpace = 5 };

// A widget that can show a hint on itself.
class IGuideItem {
 public:
  virtual ~IGuideItem() = default;
  virtual GuideItemType GetItemType() = 0;
  virtual void StartGuide(bool isStrong) = 0;
};

}  // namespace GameView
