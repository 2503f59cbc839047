/*
 * Shows a bundle on the strip with its coins, items, price and tag, and buys it on a tap. The base
 * class stores the meta and opens the latch; this one reads the product from the meta and hands
 * the purchase to IAPHelper with one action for each outcome.
 */
#include "home/store/banner/IAPBannerOfferCell.h"

#include "engine/base/Invariant.h"
#include "engine/scene/Node.h"
#include "framework/popup/PopupManager.h"
#include "home/store/IAPHelper.h"
#include "home/store/banner/IAPBannerManager.h"
#include "home/store/cells/IAPCellHelper.h"
#include "home/store/results/IAPResultPopupSuccessInfo.h"
#include "player/Request.h"
#include "remote/config/LanguageManager.h"

namespace Home {

void IAPBannerOfferCell::UpdateUi(const Framework::UiPageViewMeta::Ptr& meta) {
  // Has to come first: it stores the meta that Meta() dereferences below.
  BaseIAPBannerCell::UpdateUi(meta);
  const Player::Reward2 reward = Meta().Product.GetReward();
  _coinText->SetText(IAPCellHelper::GetCoinCountText(reward));
  _priceText->SetText(Meta().Product.GetLocalizedPrice());
  IAPCellHelper::SetAssetItemList(_items, Player::CommonRewardData(reward).GetItemDataWithoutCoin());
  // Templates without a life counter or countdown leave these two references empty.
  if (_maxLifeText) _maxLifeText->SetText(std::to_string(Player::Request::GetMaxLife()));
  if (_timer) _timer->SetActive(Meta().RawMeta.CountdownType == 1);
  ShowTag();
}

void IAPBannerOfferCell::ShowTag() {
  // Types 1 and 2 show their tag whenever it has a text; from type 3 on the row must also ask for
  // it with tag type 1. Without a text there is no tag in either case.
  const bool isSmallOffer = Meta().RawMeta.UiType <= 2;
  const std::string text = Remote::LanguageManager::Instance().GetTextWithId(Meta().Product.TagId, "");
  _tag->SetActive(!text.empty() && (isSmallOffer || Meta().RawMeta.TagType == 1));
  // Puts each word on its own line, so "Best Value" takes two.
  _tagText->SetText(Engine::Invariant::Replace(text, " ", "\n"));
}

void IAPBannerOfferCell::HandleCellClick(Engine::Action cellFail, Engine::Action cellSucceed) {
  UseLabels();
  // The strip is told first, so it is hidden and its popup informed before the success popup is
  // pushed.
  const auto thank = [cellSucceed] {
    cellSucceed();
    Framework::PopupManager::Instance().Push<IAPResultPopupSuccessInfo>();
  };
  // Only an offer for the occasion of missing lives asks for full lives with the purchase.
  const bool isForLives = Meta().RawMeta.Chance == IAPBannerConst::CoinBuyLife;
  IAPHelper::BuyProduct(Meta().Product.ProductId, thank, std::move(cellFail), {},
                        isForLives ? PurchaseExtra::FullLives : PurchaseExtra::Nothing);
}

void IAPBannerOfferCell::Describe(Engine::TypeBuilder<IAPBannerOfferCell>& type) {
  using T = IAPBannerOfferCell;
  type.Base<BaseIAPBannerCell>();
  type.Members<&T::_coinText, &T::_priceText, &T::_items, &T::_tag, &T::_tagText, &T::_maxLifeText, &T::_timer>();
}

}  // namespace Home
