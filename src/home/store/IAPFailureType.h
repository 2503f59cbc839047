#pragma once

#include "engine/device/Billing.h"

namespace Home {

// Why nothing was bought. The store's own reasons keep their numbers.
enum class IAPFailureType {
  PurchasingUnavailable = static_cast<int>(Engine::BillingFailure::PurchasingUnavailable),
  ExistingPurchasePending,
  ProductUnavailable,
  SignatureInvalid,
  UserCancelled,
  PaymentDeclined,
  DuplicateTransaction,
  Unknown,
  Other = 99  // the store was never asked, or what was paid for could not be handed over
};

}  // namespace Home
