/*
 * Fills one row of the ranking from a LeaderboardCellMeta: place, name, count and box. InitUi()
 * can run again on the same view, as it does for the popup's fixed own row, so each part is
 * switched off as well as on. The reward is kept in _reward because the box needs it later, when
 * it is tapped.
 */
#include "events/leaderboard/LeaderboardCellView.h"

#include "player/Request.h"
#include "player/events/ILevelGainSystems.h"

namespace Events {

void LeaderboardCellView::InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) {
  // The cast is unchecked: whoever fills this view must pass a LeaderboardCellMeta.
  const auto& row = static_cast<const LeaderboardCellMeta&>(*meta);
  ShowPlace(row.Place);
  ShowName(row.Name);
  _countText->SetText(std::to_string(row.Count));
  _reward = row.Reward;
  _boxButton->Owner()->SetActive(_reward.has_value());
  if (!_reward) return;
  _boxIconView->UpdateSmallSprite(LeaderboardCellMeta::BoxOf(*_reward));
  _boxButton->Init(Bind(this, &LeaderboardCellView::OnClickBoxBtn));
}

void LeaderboardCellView::ShowPlace(int place) {
  // With three medals, places 1 to 3 take _medals[0] to _medals[2], and place 4 shows its number.
  // Places must start at 1.
  const bool hasMedal = place <= static_cast<int>(_medals.size());
  _medal->Owner()->SetActive(hasMedal);
  _number->SetActive(!hasMedal);
  if (hasMedal) _medal->SetSprite(_medals[place - 1]);
  _indexText->SetText(std::to_string(place));
}

void LeaderboardCellView::ShowName(const std::string& name) {
  // Where the row has no golden text the pass is not looked up, and the plain name stays visible.
  const auto* pass = _tilePassGoldenNameText
                         ? Player::Request::TryGetSystem<Player::ITilePassSystem>(Player::ActivityType::TilePass)
                         : nullptr;
  const bool isGolden = pass && pass->ActivityStateValidAndTilePassPurchased();
  _nameText->Owner()->SetActive(!isGolden);
  _nameText->SetText(name);
  if (!_tilePassGoldenNameText) return;
  _tilePassGoldenNameText->Owner()->SetActive(isGolden);
  _tilePassGoldenNameText->SetText(name);
}

void LeaderboardCellView::OnClickBoxBtn() {
  Home::AssetPopupParam param;
  param.PopupType = Home::AssetsPopupType::AssetBubble;
  param.Reward = _reward;
  param.InputPosition = _boxButton->Owner()->WorldPosition();
  _boxBubblePopup->Show(param);
}

void LeaderboardCellView::Describe(Engine::TypeBuilder<LeaderboardCellView>& type) {
  using T = LeaderboardCellView;
  type.Base<Framework::BaseScrollCell>();
  type.Members<&T::_medals, &T::_medal, &T::_number, &T::_indexText, &T::_nameText, &T::_tilePassGoldenNameText,
               &T::_countText, &T::_boxButton, &T::_boxIconView, &T::_boxBubblePopup>();
}

}  // namespace Events
