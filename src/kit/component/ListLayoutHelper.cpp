/*
 * Turns rows and columns into positions around the centre of the grid, margins included.
 */
#include "kit/component/ListLayoutHelper.h"

namespace App {

float ListLayoutHelper::GetItemX(int column, int nowColumnMaxCount) const {
  // The unused width is shared out by alignment, whose values 0, 1 and 2 count halves of it. With
  // 3 columns of width 2, no margins and 2 centred items, free is 2 and the items stand at -1 and
  // 1.
  const float free = columnWidth * (maxColumnNum - nowColumnMaxCount);
  return leftMargin + (column + 0.5f) * columnWidth - GetWidth() / 2 +
         free * static_cast<float>(horizontalAlignment) / 2;
}

float ListLayoutHelper::GetItemY(int row, int nowRowMaxCount) const {
  const float free = rowHeight * (maxRowsNum - nowRowMaxCount);
  return GetHeight() / 2 - topMargin - (row + 0.5f) * rowHeight - free * static_cast<float>(verticalAlignment) / 2;
}

void ListLayoutHelper::Describe(Engine::TypeBuilder<ListLayoutHelper>& type) {
  using T = ListLayoutHelper;
  type.Members<&T::maxRowsNum, &T::maxColumnNum, &T::rowHeight, &T::columnWidth, &T::horizontalAlignment,
               &T::verticalAlignment, &T::topMargin, &T::bottomMargin, &T::leftMargin, &T::rightMargin>();
}

}  // namespace App
