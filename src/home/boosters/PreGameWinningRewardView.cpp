/*
 * Shows one booster as an icon, with its number as "x2" or without one. Both updates choose the
 * sprite by asset id and set the number's node on or off, so one view can switch between the two
 * forms.
 */
#include "home/boosters/PreGameWinningRewardView.h"

#include "engine/scene/Node.h"
#include "player/AssetEnum.h"

using Player::AssetEnum;

namespace Home {

void PreGameWinningRewardView::UpdateUi(const Player::Asset2& entry) {
  ShowIcon(entry.AssetId);
  _numberText->SetText("x" + std::to_string(entry.Value));
  _numberText->Owner()->SetActive(true);
}

void PreGameWinningRewardView::UpdateUiNoNum(const Player::Asset2& entry) {
  ShowIcon(entry.AssetId);
  _numberText->Owner()->SetActive(false);
}

// Any other id gets the default sprite, so a new booster needs a case of its own to look
// different.
void PreGameWinningRewardView::ShowIcon(int assetId) {
  switch (static_cast<AssetEnum>(assetId)) {
    case AssetEnum::magic_hat: return _icon->SetSprite("Common/tile_universal1");
    case AssetEnum::super_magneto: return _icon->SetSprite("Common/tile_supermagnet");
    default: return _icon->SetSprite("Common/tile_universal0");
  }
}

void PreGameWinningRewardView::Describe(Engine::TypeBuilder<PreGameWinningRewardView>& type) {
  type.Members<&PreGameWinningRewardView::_icon, &PreGameWinningRewardView::_numberText>();
}

}  // namespace Home
