#include "home/store/cells/IAPCellHelper.h"

#include "framework/popup/PopupManager.h"
#include "home/store/IAPHelper.h"
#include "home/store/results/IAPResultPopupSuccessInfo.h"
#include "home/store/results/IAPResultPopupUnavailableInfo.h"

using Framework::PopupManager;

namespace Home {

void IAPCellHelper::CellClick(const PurchaseProduct& product, Engine::Action finished) {
  if (!product.CanBuy()) {
    PopupManager::Instance().Push<IAPResultPopupUnavailableInfo>();
    return finished();
  }
  const auto thank = [finished] {
    PopupManager::Instance().Push<IAPResultPopupSuccessInfo>();
    finished();
  };
  IAPHelper::BuyProduct(product.ProductId, thank, finished);
}

}  // namespace Home
