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
  grid.maxColumnNum = count > MostInOneRow ? (count + 1) / 2 : count;
}

void RewardBubbleBodyView::UpdateAll() {
  const App::ListLayoutHelper& grid = GetLayoutHelper();
  const float left = grid.GetLeftOneItemX();
  const float right = grid.GetRightOneItemX();
  // In the middle of the screen, or with its last column at the tapped place.
  const float x = _clickPoint.X - std::clamp(_clickPoint.X, left * WorldScale(), right * WorldScale());
  BubbleBodyView::UpdateAll({grid.GetWidth(), grid.GetHeight()}, x, left, right);
}

void RewardBubbleBodyView::SetReward(const Player::CommonRewardData& bundle, const Node& itemTemplate) {
  showText->Owner()->SetActive(_withText);
  const int count = bundle.GetRewardItemCount();
  AutoSetRewardLayout(count);
  UpdateAll();
  const App::ListLayoutHelper& grid = GetLayoutHelper();
  const int columns = grid.maxColumnNum;
  for (int i = 0; i < count; ++i) {
    const int column = i % columns;
    const int inRow = i < columns ? columns : count - columns;
    const float y = grid.GetItemY(i / columns, grid.maxRowsNum);
    const float x = grid.GetItemX(column, inRow);
    Node* item = itemTemplate.Copy(rewardListTrans.Get());
    item->SetLocalPosition({x, y});
    item->Get<CommonRewardItemView>()->SetData(bundle.ItemDataList[i]);
    item->SetActive(true);
    if (column == 0) continue;
    Node* plus = addIcon->Copy(rewardListTrans.Get());
    plus->SetLocalPosition({(x + grid.GetItemX(column - 1, inRow)) / 2, y});
    plus->SetActive(true);
  }
}

void RewardBubbleBodyView::SetRewardAndText(const Player::CommonRewardData& bundle, const Node& itemTemplate,
                                            const std::string& text) {
  _withText = false;
  AutoSetRewardLayout(bundle.GetRewardItemCount());
  showText->SetText(text);
  App::ListLayoutHelper& grid = *textAndRewardLayoutHelper;
  const float widening = std::max(0.0f, textLayoutHelper->minWidth - layoutHelper->GetWidth()) / 2;
  grid.leftMargin = layoutHelper->leftMargin + widening;
  grid.rightMargin = layoutHelper->rightMargin + widening;
  grid.topMargin = textLayoutHelper->GetHeight();
  grid.bottomMargin = layoutHelper->bottomMargin;
  _withText = true;
  SetReward(bundle, itemTemplate);
  showText->Owner()->SetLocalPosition({0, grid.GetHeight() / 2 - textLayoutHelper->GetTopHeight()});
}

void RewardBubbleBodyView::Release() {
  for (Node* child : rewardListTrans->Children()) child->Destroy();
  _withText = false;
}

void RewardBubbleBodyView::Describe(Engine::TypeBuilder<RewardBubbleBodyView>& type) {
  using T = RewardBubbleBodyView;
  type.Base<BubbleBodyView>();
  type.Members<&T::layoutHelper, &T::textAndRewardLayoutHelper, &T::rewardListTrans, &T::addIcon, &T::textLayoutHelper,
               &T::showText>();
}

}  // namespace Home
