/*
 * Reports the stages of a purchase to analytics, from the product being shown to its success or
 * failure. The public methods pass a product id to ReportProduct, which looks it up in the
 * catalogue and runs their reporting under Guard, so that a fault there does not stop the
 * purchase. Source and surface are read from IAPManager at the moment of the report, so a change
 * between click and success shows in the later one.
 */
#include "home/store/IAPPurchaseDealer.h"

#include <stdexcept>

#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "home/store/IAPManager.h"
#include "player/product/FerruleProductController.h"
#include "remote/analytics/ServerLog.h"

using Player::FerruleProduct;
using Remote::Platform;
using Remote::ServerLog;

namespace Home {

namespace {

// The throw stays inside the guard, so report never runs without a product.
template <class Report>
void ReportProduct(const std::string& productId, Report report) {
  Foundation::LogManager::Guard("IAP埋点出问题", "IAP", Foundation::FatalLevel::P2, [&] {
    const auto* product = Player::FerruleProductController::FindFerruleProduct(productId);
    if (!product) throw std::out_of_range("商品" + productId + "不存在");
    report(*product);
  });
}

Engine::Value::Object Common(const FerruleProduct& product) {
  return {{"product_id", product.ProductId},
          {"group_id", product.GroupId},
          {"iap_source", IAPManager::Instance().UiSource()},
          {"iap_media", IAPManager::Instance().IapMedia()}};
}

// The revenue is the catalogue's dollar price and goes out with clicks and requests too, so on
// those events it is not money received.
void LogWithRevenue(const char* event, const FerruleProduct& product) {
  auto values = Common(product);
  values.Set("iap_revenue", product.BuyPrice);
  ServerLog::Log(Platform::ES, event, std::move(values));
}

}  // namespace

void IAPPurchaseDealer::LogIapShow(const std::string& productId) {
  ReportProduct(productId,
                [](const FerruleProduct& product) { ServerLog::Log(Platform::ES, "iap_show", Common(product)); });
}

void IAPPurchaseDealer::LogIapClick(const std::string& productId) {
  ReportProduct(productId, [](const FerruleProduct& product) {
    LogWithRevenue("iap_click", product);
    ServerLog::LogABAppAction("iap_click", 1);
  });
}

void IAPPurchaseDealer::StartPurchase(const std::string& productId) {
  ReportProduct(productId, [](const FerruleProduct& product) {
    LogWithRevenue("iap_request", product);
    ServerLog::LogABAppAction("iap_request", 1);
  });
}

void IAPPurchaseDealer::LogIapSucceed(const std::string& productId) {
  ReportProduct(productId, [](const FerruleProduct& product) {
    LogWithRevenue("iap_succeed", product);
    ServerLog::LogABAppActionFloat("iap_succeed", product.BuyPrice);
    // The amount is the catalogue's, so the currency stays USD whatever the player paid in.
    ServerLog::Log(Platform::AF, "iap_revenue",
                   {{"af_revenue", product.BuyPrice},
                    {"af_currency", "USD"},
                    {"af_customer_user_id", Foundation::QVFAppInfo::GetUUid()}});
  });
}

void IAPPurchaseDealer::FailWithMsg(const std::string& productId, const std::string& msg) {
  ReportProduct(productId, [&](const FerruleProduct& product) {
    // Carries no revenue. From IAPManager, msg is either the name of the store's reason or a text
    // of its own.
    auto values = Common(product);
    values.Set("iap_fail_reason", msg);
    ServerLog::Log(Platform::ES, "iap_fail", std::move(values));
    ServerLog::LogABAppAction("iap_fail", 1);
  });
}

}  // namespace Home
