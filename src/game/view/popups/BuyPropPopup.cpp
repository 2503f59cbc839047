/*
 * Sells one pack of the asset named in the parameter and reports the outcome through that same
 * parameter. WillAppear looks up the asset's product and texts in a fixed table, reads price and
 * contents, and then fills the view from the fields this has set. A press on the buy button ends
 * in a purchase, in the shop on top of the popup, or in a tip and a close. Close is the one place
 * here that pops the popup, and it writes IsBuySuccess first.
 */
#include "game/view/popups/BuyPropPopup.h"

#include "framework/popup/PopupManager.h"
#include "framework/tips/TipsManager.h"
#include "kit/features/IHomeFeatures.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/reward/RewardHelper.h"
#include "remote/config/LanguageManager.h"

namespace GameView {

using Player::AssetEnum;

namespace {

constexpr float SecondsOfTip = 3;

std::string LocalText(int id, const char* otherwise) {
  return Remote::LanguageManager::Instance().GetTextWithId(id, otherwise);
}

}  // namespace

const BuyPropPopup::Offer* BuyPropPopup::FindOffer(AssetEnum asset) {
  // Built on the first call and not changed afterwards, so the pointers handed out stay valid.
  // Both kinds of extra space share their texts but are different products.
  static const std::unordered_map<AssetEnum, Offer> offers{
      {AssetEnum::undo, {"coreplay_buy_undo", 103002, 103003}},
      {AssetEnum::magneto, {"coreplay_buy_magneto", 103008, 103009}},
      {AssetEnum::spring, {"coreplay_buy_spring", 103006, 103007}},
      {AssetEnum::propeller, {"coreplay_buy_propeller", 103004, 103005}},
      {AssetEnum::extra_space, {"coreplay_buy_ingame_extraspace", 103010, 103011}},
      {AssetEnum::shuffle, {"coreplay_buy_shuffle", 103018, 103019}},
      {AssetEnum::extra_space_booster, {"coreplay_buy_extraspace", 103010, 103011}},
      {AssetEnum::magic_hat, {"booster_buy_magic_hat", 103026, 100141}},
      {AssetEnum::super_magneto, {"booster_buy_super_magneto", 103027, 100142}},
  };
  const auto found = offers.find(asset);
  return found == offers.end() ? nullptr : &found->second;
}

void BuyPropPopup::WillAppear() {
  // Has to come first: the count and price shown below are fields that it sets.
  ReadProduct();
  _propCountText->SetText("x" + std::to_string(_propCount));
  _propPriceText->SetText("<sprite=0> " + std::to_string(_propPrice));
  _iconView->UpdateIconSprite(Param()->ShowType);
  SetTexts();
}

void BuyPropPopup::DidAppear() {
  if (Param()->IsBuySuccess) return;  // bought while it was still opening
  // HasSome is optional. When it answers true there is no need to buy, and the popup closes as not
  // bought.
  if (Param()->HasSome && Param()->HasSome()) Close(false);
}

void BuyPropPopup::ReadProduct() {
  const Offer* offer = FindOffer(Param()->ShowType);
  _productId = offer ? offer->ProductId : "";
  const auto [price, assets] = Player::Request::GetCoinProductInfo(_productId);
  _propPrice = price;
  // A product without contents counts as not for sale; the buy button then just closes the popup
  // and no coins are compared or spent.
  _isForSale = !assets.empty();
  if (!_isForSale) return;
  for (const Player::Asset2& asset : Player::RewardHelper::ParseReward(assets).Content) {
    // A pack may hold other assets too; just the amount of the one on show is displayed. If it is
    // listed twice, the later entry wins.
    if (asset.AssetId == static_cast<int>(Param()->ShowType)) _propCount = asset.Value;
  }
}

void BuyPropPopup::SetTexts() {
  const Offer* offer = FindOffer(Param()->ShowType);
  // An asset without an offer keeps the texts that the view already has.
  if (!offer) return;
  _buyText->SetText(LocalText(103001, "buy"));
  _propNameText->SetText(LocalText(offer->Name, "name"));
  _propDescText->SetText(LocalText(offer->Description, "desc"));
}

void BuyPropPopup::ContinueButtonPressed() {
  if (!_isForSale) return Close(false);
  if (Player::Ferrule::RootAttr().currency.current_coin >= _propPrice) {
    // Coins equal to the price are enough. The action's own result becomes IsBuySuccess, so a
    // refused purchase closes as not bought.
    return Close(Player::Ferrule::DoAction("buy_product_with_coin", _productId, Param()->Source));
  }
  // The shop opens on top, and the player comes back here.
  auto& home = App::IHomeFeatures::Current();
  if (home.IsShopOpen()) return home.PushShop(_productId);
  Framework::TipsManager::Instance()->ShowTips(LocalText(103000, ""), SecondsOfTip);
  Close(false);
}

void BuyPropPopup::Close(bool isBought) {
  Param()->IsBuySuccess = isBought;
  Framework::PopupManager::Instance().Pop(this);
}

void BuyPropPopup::Describe(Engine::TypeBuilder<BuyPropPopup>& type) {
  using T = BuyPropPopup;
  type.Base<PopupBase>();
  type.Members<&T::_iconView, &T::_buyText, &T::_propNameText, &T::_propDescText, &T::_propCountText,
               &T::_propPriceText, &T::ContinueButtonPressed, &T::CloseButtonPressed>();
}

}  // namespace GameView
