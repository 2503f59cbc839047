#pragma once

#include <string>
#include <vector>

#include "engine/base/Provided.h"

namespace Engine {

struct BillingProduct {
  std::string Id;
  std::string StoreId;
  bool IsAvailable = false;
  double Price = 0;
  std::string Currency;   // "USD"
  std::string PriceText;  // "$1.99"
};

enum class BillingFailure {
  PurchasingUnavailable,
  ExistingPurchasePending,
  ProductUnavailable,
  SignatureInvalid,
  UserCancelled,
  PaymentDeclined,
  DuplicateTransaction,
  Unknown
};

// Told on the main thread.
class IBillingListener {
 public:
  virtual ~IBillingListener() = default;
  virtual void OnReady() = 0;
  virtual void OnStartFailed(const std::string& reason) = 0;
  // True: delivered. False: still pending; it is reported again until it is confirmed.
  virtual bool OnPurchased(const BillingProduct& product) = 0;
  virtual void OnPurchaseFailed(const BillingProduct& product, BillingFailure reason) = 0;
};

// The shop of the phone, for products that are used up. The desktop has none.
class Billing : public Provided<Billing> {
 public:
  virtual void Start(const std::vector<std::string>& productIds, IBillingListener* listener);
  virtual std::vector<BillingProduct> Products() { return {}; }
  virtual void Purchase(const std::string& /*productId*/) {}
  virtual void Confirm(const std::string& /*productId*/) {}
};

}  // namespace Engine
