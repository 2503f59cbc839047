/*
 * Shows the coin price of one revive and, on a tap, weighs it against the player's coins. With
 * enough of them the action given to Setup runs; otherwise the shop opens, or a tip is shown where
 * there is none. No coins are taken here.
 */
#include "game/view/popups/stakes/OutOfSpaceContinueBtn.h"

#include "framework/tips/TipsManager.h"
#include "kit/features/IHomeFeatures.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

using Player::Request;

// Has to run before a tap can count: it supplies both the asset to be priced and the action to be
// called.
void OutOfSpaceContinueBtn::Setup(Player::AssetEnum asset, Engine::Action clickAction) {
  _assetEnum = asset;
  _clickAction = std::move(clickAction);
  const int price = Request::GetRecoverPrice(asset);
  auto& language = Remote::LanguageManager::Instance();
  _priceText->SetText(price == 0 ? language.GetTextWithId(100162, "Free")
                                 : language.GetTextWithId(100161, "<sprite=0> {0}", {std::to_string(price)}));
}

void OutOfSpaceContinueBtn::ButtonPressed() {
  // The price is asked for again at the tap. Exactly enough will do: 100 coins pay a price of 100,
  // and a free revive passes with 0.
  if (Player::Ferrule::RootAttr().currency.current_coin >= Request::GetRecoverPrice(_assetEnum)) {
    return _clickAction();
  }
  App::IHomeFeatures& home = App::IHomeFeatures::Current();
  if (home.IsShopOpen()) return home.PushShop("level_recover_popup");
  Framework::TipsManager::Instance()->ShowTips(Remote::LanguageManager::Instance().GetTextWithId(103000, ""), 3);
}

void OutOfSpaceContinueBtn::Describe(Engine::TypeBuilder<OutOfSpaceContinueBtn>& type) {
  type.Members<&OutOfSpaceContinueBtn::_priceText, &OutOfSpaceContinueBtn::ButtonPressed>();
}

}  // namespace GameView
