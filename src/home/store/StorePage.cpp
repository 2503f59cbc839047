/*
 * Shows the game's own page for buying one product and answers whether it was paid. Ask fills the
 * page, stops game time and listens for the app's closing; every ending goes through Close, which
 * lets time run again, removes the page and gives the answer once.
 */
#include "home/store/StorePage.h"

#include "engine/asset/Catalogue.h"
#include "engine/base/GameTime.h"
#include "engine/device/AppEvents.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "foundation/data/ValueUtils.h"
#include "home/store/IAPManager.h"
#include "home/store/LocalNumber.h"
#include "player/AssetEnum.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigClientIapBannerRawMeta.h"
#include "player/config/ConfigClientShopRawMeta.h"
#include "player/reward/RewardHelper.h"
#include "remote/config/LanguageManager.h"

using Engine::GameTime;
using Player::ClientConfig;

namespace Home {

namespace {

// As the shop or a strip calls it; 0 for plain coins.
int TitleOf(const PurchaseProduct& product) {
  // A shop row without a title does not end the search, and the strips are tried only after all
  // shop rows.
  for (const auto* row : ClientConfig::GetRawMetas<Player::ConfigClientShopRawMeta>()) {
    if (row->GroupId == product.GroupId && row->Title != 0) return row->Title;
  }
  int title = 0;
  for (const auto* row : ClientConfig::GetRawMetas<Player::ConfigClientIapBannerRawMeta>()) {
    if (row->GroupId == product.GroupId && Foundation::ValueUtils::IntTryParse(row->TitleId, title)) break;
  }
  return title;
}

int CoinsIn(const PurchaseProduct& product) {
  return Player::RewardHelper::GetAssetNum(product.GetReward(), static_cast<int>(Player::AssetEnum::coin));
}

std::string NameOf(const PurchaseProduct& product) {
  constexpr int CoinsText = 103020;
  auto& texts = Remote::LanguageManager::Instance();
  if (const int title = TitleOf(product); title != 0) return texts.GetTextWithId(title, product.ProductId);
  return LocalNumber::ToText(CoinsIn(product), 0) + " " + texts.GetTextWithId(CoinsText, "Coins");
}

}  // namespace

void StorePage::Ask(const std::string& productId, Answer answer) {
  const auto product = IAPManager::Instance().GetPurchaseProduct(productId);
  Engine::Node* node = product ? Engine::Catalogue::Create("IAP/StorePage") : nullptr;
  // An unknown product or a page that cannot be created answers false at once, before time is
  // stopped.
  if (!node) return answer(false);
  node->Keep();
  auto& page = *node->Get<StorePage>();
  page._name->SetText(NameOf(*product));
  page._price->SetText(product->GetLocalizedPrice());
  page.ShowPicture(*product);
  page._answer = std::move(answer);
  // Real time, because game time stands still while the page is open.
  page._openedAt = GameTime::RealNow();
  GameTime::SetScale(0);
  Engine::AppEvents::Instance().Closing.Add(Bind(&page, &StorePage::OnCloseClicked));  // who leaves buys nothing
}

void StorePage::ShowPicture(const PurchaseProduct& product) {
  Engine::Node* own = _ownPictures->Find(product.GroupId);
  // Just one of the three pictures shows: the group's own if it has one, the coins if they are the
  // whole reward, else the bundle. 1000 coins alone show their amount; with another item beside
  // them they show the bundle.
  const bool isCoins = !own && CoinsIn(product) > 0 && product.GetReward().Content.size() == 1;
  if (own) own->SetActive(true);
  _coins->Owner()->SetActive(isCoins);
  _coins->Show(CoinsIn(product));
  _bundle->SetActive(!own && !isCoins);
}

// With nothing drawn nobody can press a button, so the page answers paid by itself once it has
// been open for more than half a second.
void StorePage::OnUpdate() {
  constexpr double Patience = 0.5;  // seconds
  const bool isAlone = !Engine::Screen::Instance().IsDrawing();
  if (isAlone && GameTime::RealNow() - _openedAt > Patience) Close(true);
}

void StorePage::Close(bool isPaid) {
  // Emptied before Destroy, since that leads to OnDestroyed and a second Close, which must return
  // without answering false. The local copy also outlives the page.
  const Answer answer = std::exchange(_answer, nullptr);
  if (!answer) return;
  GameTime::SetScale(1);
  Owner()->Destroy();
  answer(isPaid);
}

// A page removed from elsewhere counts as not paid.
void StorePage::OnDestroyed() { Close(false); }

void StorePage::Describe(Engine::TypeBuilder<StorePage>& type) {
  using T = StorePage;
  type.Members<&T::_name, &T::_price, &T::_ownPictures, &T::_coins, &T::_bundle, &T::OnBuyClicked,
               &T::OnCloseClicked>();
}

}  // namespace Home
