#pragma once

#include "engine/scene/Component.h"

namespace App {

enum class HorizontalAlignment { Left = 0, Center = 1, Right = 2 };
enum class VerticalAlignment { Top = 0, Middle = 1, Bottom = 2 };

// Reckons places in a grid of equal cells, around its centre. Row 0 is the top one.
class ListLayoutHelper : public Engine::Component {
 public:
  int maxRowsNum = 1;
  int maxColumnNum = 1;
  float rowHeight = 1;
  float columnWidth = 1;
  // Of a row or column that is not full.
  HorizontalAlignment horizontalAlignment = HorizontalAlignment::Left;
  VerticalAlignment verticalAlignment = VerticalAlignment::Top;
  float topMargin = 0, bottomMargin = 0, leftMargin = 0, rightMargin = 0;

  float GetHeight() const { return rowHeight * maxRowsNum + topMargin + bottomMargin; }
  float GetWidth() const { return columnWidth * maxColumnNum + leftMargin + rightMargin; }

  // The second number: how many items this item's row or column has.
  float GetItemX(int column, int nowColumnMaxCount) const;
  float GetItemY(int row, int nowRowMaxCount) const;
  float GetLeftOneItemX() const { return leftMargin + columnWidth / 2 - GetWidth() / 2; }
  float GetRightOneItemX() const { return leftMargin + (maxColumnNum - 0.5f) * columnWidth - GetWidth() / 2; }

  static void Describe(Engine::TypeBuilder<ListLayoutHelper>& type);
};

}  // namespace App
