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
  BaseIAPBannerCell::UpdateUi(meta);
  const Player::Reward2 reward = Meta().Product.GetReward();
  coinText->SetText(IAPCellHelper::GetCoinCountText(reward));
  priceText->SetText(Meta().Product.GetLocalizedPrice());
  IAPCellHelper::SetAssetItemList(items, Player::CommonRewardData(reward).GetItemDataWithoutCoin());
  if (maxLifeText) maxLifeText->SetText(std::to_string(Player::Request::GetMaxLife()));
  if (timer) timer->SetActive(Meta().RawMeta.CountdownType == 1);
  ShowTag();
}

void IAPBannerOfferCell::ShowTag() {
  if (tag) tag->SetActive(Meta().RawMeta.TagType == 1);
  if (!tagText) return;
  const std::string text = Remote::LanguageManager::Instance().GetTextWithId(Meta().Product.TagId, "10% OFF");
  tagText->SetText(Engine::Invariant::Replace(text, " ", "\n"));
}

void IAPBannerOfferCell::HandleCellClick(Engine::Action cellFail, Engine::Action cellSucceed) {
  UseLabels();
  const auto thank = [cellSucceed] {
    cellSucceed();
    Framework::PopupManager::Instance().Push<IAPResultPopupSuccessInfo>();
  };
  const bool isForLives = Meta().RawMeta.Chance == IAPBannerConst::CoinBuyLife;
  IAPHelper::BuyProduct(Meta().Product.ProductId, thank, std::move(cellFail), {},
                        isForLives ? PurchaseExtra::FullLives : PurchaseExtra::Nothing);
}

void IAPBannerOfferCell::Describe(Engine::TypeBuilder<IAPBannerOfferCell>& type) {
  using T = IAPBannerOfferCell;
  type.Base<BaseIAPBannerCell>();
  type.Members<&T::coinText, &T::priceText, &T::items, &T::tag, &T::tagText, &T::maxLifeText, &T::timer>();
}

}  // namespace Home
