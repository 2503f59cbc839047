#include "events/leaderboard/LeaderboardCellView.h"

#include "player/Request.h"
#include "player/events/ILevelGainSystems.h"

namespace Events {

void LeaderboardCellView::InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) {
  const auto& row = static_cast<const LeaderboardCellMeta&>(*meta);
  ShowPlace(row.Place);
  ShowName(row.Name);
  countText->SetText(std::to_string(row.Count));
  _reward = row.Reward;
  const bool isBox = _reward && _reward->Head;
  boxButton->Owner()->SetActive(isBox);
  if (!isBox) return;
  boxIconView->UpdateSmallSprite(_reward->Head->AssetId);
  boxButton->Init(Bind(this, &LeaderboardCellView::OnClickBoxBtn));
}

void LeaderboardCellView::ShowPlace(int place) {
  const bool hasMedal = place <= static_cast<int>(medals.size());
  medal->Owner()->SetActive(hasMedal);
  number->SetActive(!hasMedal);
  if (hasMedal) medal->SetSprite(medals[place - 1]);
  indexText->SetText(std::to_string(place));
}

void LeaderboardCellView::ShowName(const std::string& name) {
  const auto* pass = tilePassGoldenNameText
                         ? Player::Request::TryGetSystem<Player::ITilePassSystem>(Player::ActivityType::TilePass)
                         : nullptr;
  const bool isGolden = pass && pass->ActivityStateValidAndTilePassPurchased();
  nameText->Owner()->SetActive(!isGolden);
  nameText->SetText(name);
  if (!tilePassGoldenNameText) return;
  tilePassGoldenNameText->Owner()->SetActive(isGolden);
  tilePassGoldenNameText->SetText(name);
}

void LeaderboardCellView::OnClickBoxBtn() {
  Home::AssetPopupParam param;
  param.PopupType = Home::AssetsPopupType::AssetBubble;
  param.Reward = _reward;
  param.InputPosition = boxButton->Owner()->WorldPosition();
  boxBubblePopup->Show(param);
}

void LeaderboardCellView::Describe(Engine::TypeBuilder<LeaderboardCellView>& type) {
  using T = LeaderboardCellView;
  type.Base<Framework::BaseScrollCell>();
  type.Members<&T::medals, &T::medal, &T::number, &T::indexText, &T::nameText, &T::tilePassGoldenNameText,
               &T::countText, &T::boxButton, &T::boxIconView, &T::boxBubblePopup>();
}

}  // namespace Events
