/*
 * Fills a bubble with copies of an item template and plus signs, arranged by one of two grids.
 * _withText chooses the grid, and GetLayoutHelper hands it to every step, so the flag must be
 * right before the layout is set. SetRewardAndText first measures the plain grid, derives the
 * margins of the other one from it and then runs SetReward with the flag on. Release empties the
 * list and clears the flag for the next filling.
 */
#include "home/reward/RewardBubbleBodyView.h"

#include <algorithm>

#include "home/reward/CommonRewardItemView.h"

namespace Home {

using Engine::Node;

void RewardBubbleBodyView::AutoSetRewardLayout(int itemCount) {
  constexpr int MostInOneRow = 4;
  constexpr int Most = 10;
  const int count = std::min(itemCount, Most);
  App::ListLayoutHelper& grid = GetLayoutHelper();
  grid.maxRowsNum = count > MostInOneRow ? 2 : 1;
  // Rounded up, so that the upper row is the fuller one: 7 items make 2 rows with 4 columns, while
  // 4 items stay in one row.
  grid.maxColumnNum = count > MostInOneRow ? (count + 1) / 2 : count;
}

void RewardBubbleBodyView::UpdateAll() {
  const App::ListLayoutHelper& grid = GetLayoutHelper();
  // These are local and are scaled to compare with the tapped place. With columns from -2 to 2 at
  // scale 1, a tap at 3 moves the bubble to 1 and its right column to 3; a tap at 1 leaves it at
  // 0.
  const float left = grid.GetLeftOneItemX();
  const float right = grid.GetRightOneItemX();
  // In the middle of the screen, or with its last column at the tapped place.
  const float x = _clickPoint.X - std::clamp(_clickPoint.X, left * WorldScale(), right * WorldScale());
  BubbleBodyView::UpdateAll({grid.GetWidth(), grid.GetHeight()}, x, left, right);
}

void RewardBubbleBodyView::SetReward(const Player::CommonRewardData& bundle, const Node& itemTemplate) {
  _showText->Owner()->SetActive(_withText);
  const int count = bundle.GetRewardItemCount();
  AutoSetRewardLayout(count);
  // Needs the rows and columns from the line above, as it measures the grid.
  UpdateAll();
  const App::ListLayoutHelper& grid = GetLayoutHelper();
  const int columns = grid.maxColumnNum;
  for (int i = 0; i < count; ++i) {
    const int column = i % columns;
    // The second row is laid out by its own count: of 7 items in 4 columns it has 3.
    const int inRow = i < columns ? columns : count - columns;
    const float y = grid.GetItemY(i / columns, grid.maxRowsNum);
    const float x = grid.GetItemX(column, inRow);
    Node* item = itemTemplate.Copy(_rewardListTrans.Get());
    item->SetLocalPosition({x, y});
    item->Get<CommonRewardItemView>()->SetData(bundle.ItemDataList[i]);
    item->SetActive(true);
    // A plus stands halfway to the item on the left, which the first of a row does not have.
    if (column == 0) continue;
    Node* plus = _addIcon->Copy(_rewardListTrans.Get());
    plus->SetLocalPosition({(x + grid.GetItemX(column - 1, inRow)) / 2, y});
    plus->SetActive(true);
  }
}

void RewardBubbleBodyView::SetRewardAndText(const Player::CommonRewardData& bundle, const Node& itemTemplate,
                                            const std::string& text) {
  // The plain grid must get its rows and columns first, because its width is read below.
  _withText = false;
  AutoSetRewardLayout(bundle.GetRewardItemCount());
  _showText->SetText(text);
  App::ListLayoutHelper& grid = *_textAndRewardLayoutHelper;
  // Half of what the items lack to the text's least width goes to each side: 6 against 4 adds 1
  // left and 1 right.
  const float widening = std::max(0.0f, _textLayoutHelper->minWidth - _layoutHelper->GetWidth()) / 2;
  grid.leftMargin = _layoutHelper->leftMargin + widening;
  grid.rightMargin = _layoutHelper->rightMargin + widening;
  // The whole height of the text becomes the margin above the items.
  grid.topMargin = _textLayoutHelper->GetHeight();
  grid.bottomMargin = _layoutHelper->bottomMargin;
  _withText = true;
  SetReward(bundle, itemTemplate);
  // Follows SetReward, which sets the rows that this height depends on.
  _showText->Owner()->SetLocalPosition({0, grid.GetHeight() / 2 - _textLayoutHelper->GetTopHeight()});
}

void RewardBubbleBodyView::Release() {
  // The plus signs are children of the same node and go too.
  for (Node* child : _rewardListTrans->Children()) child->Destroy();
  _withText = false;
}

void RewardBubbleBodyView::Describe(Engine::TypeBuilder<RewardBubbleBodyView>& type) {
  using T = RewardBubbleBodyView;
  type.Base<BubbleBodyView>();
  type.Members<&T::_layoutHelper, &T::_textAndRewardLayoutHelper, &T::_rewardListTrans, &T::_addIcon,
               &T::_textLayoutHelper, &T::_showText>();
}

}  // namespace Home
