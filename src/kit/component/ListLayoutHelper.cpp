#include "kit/component/ListLayoutHelper.h"

namespace App {

float ListLayoutHelper::GetItemX(int column, int nowColumnMaxCount) const {
  const float free = columnWidth * (maxColumnNum - nowColumnMaxCount);
  return leftMargin + (column + 0.5f) * columnWidth - GetWidth() / 2 +
         free * static_cast<float>(horizontalAlignment) / 2;
}

float ListLayoutHelper::GetItemY(int row, int nowRowMaxCount) const {
  const float free = rowHeight * (maxRowsNum - nowRowMaxCount);
  return GetHeight() / 2 - topMargin - (row + 0.5f) * rowHeight - free * static_cast<float>(verticalAlignment) / 2;
}

void ListLayoutHelper::Describe(Engine::TypeBuilder<ListLayoutHelper>& type) {
  type.Member("maxRowsNum", &ListLayoutHelper::maxRowsNum);
  type.Member("maxColumnNum", &ListLayoutHelper::maxColumnNum);
  type.Member("rowHeight", &ListLayoutHelper::rowHeight);
  type.Member("columnWidth", &ListLayoutHelper::columnWidth);
  type.Member("horizontalAlignment", &ListLayoutHelper::horizontalAlignment);
  type.Member("verticalAlignment", &ListLayoutHelper::verticalAlignment);
  type.Member("topMargin", &ListLayoutHelper::topMargin);
  type.Member("bottomMargin", &ListLayoutHelper::bottomMargin);
  type.Member("leftMargin", &ListLayoutHelper::leftMargin);
  type.Member("rightMargin", &ListLayoutHelper::rightMargin);
}

}  // namespace App
