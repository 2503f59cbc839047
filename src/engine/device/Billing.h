#pragma once

#include <string>
#include <vector>

#include "engine/base/Provided.h"
#include "engine/base/ValueTraits.h"

namespace Engine {

struct BillingProduct {
  std::string Id;
  bool IsAvailable = false;
  double Price = 0;
  std::string Currency;  // "USD"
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
const EnumNames<BillingFailure>& NamesOf(BillingFailure);

// Told on the main thread.
class IBillingListener {
 public:
  virtual ~IBillingListener() = default;
  virtual void OnReady() = 0;
  virtual void OnStartFailed(BillingFailure reason) = 0;
  // Paid for. The same transaction comes again at each start until it is confirmed.
  virtual void OnPurchased(const std::string& productId, const std::string& transactionId) = 0;
  virtual void OnPurchaseFailed(const std::string& productId, BillingFailure reason) = 0;
};

// The shop of the phone, for products that are used up. Without one nothing can be bought.
class Billing : public Provided<Billing> {
 public:
  // catalogue: all that the game sells, at its list prices.
  virtual void Start(std::vector<BillingProduct> catalogue, IBillingListener* listener);
  virtual std::vector<BillingProduct> Products() { return {}; }  // what the shop sells of it, at its own prices
  virtual void Purchase(const std::string& /*productId*/) {}
  virtual void Confirm(const std::string& /*transactionId*/) {}
};

}  // namespace Engine
