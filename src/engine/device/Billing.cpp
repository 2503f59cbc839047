/*
 * Stands in for a shop that cannot be used: a start leads to OnStartFailed and never to OnReady,
 * whatever the catalogue holds.
 */
#include "engine/device/Billing.h"

#include "engine/base/MainThread.h"

namespace Engine {

// The argument only picks the overload for this enum; its value is not looked at.
const EnumNames<BillingFailure>& NamesOf(BillingFailure) {
  static const EnumNames<BillingFailure> names{{"PurchasingUnavailable", BillingFailure::PurchasingUnavailable},
                                               {"ExistingPurchasePending", BillingFailure::ExistingPurchasePending},
                                               {"ProductUnavailable", BillingFailure::ProductUnavailable},
                                               {"SignatureInvalid", BillingFailure::SignatureInvalid},
                                               {"UserCancelled", BillingFailure::UserCancelled},
                                               {"PaymentDeclined", BillingFailure::PaymentDeclined},
                                               {"DuplicateTransaction", BillingFailure::DuplicateTransaction},
                                               {"Unknown", BillingFailure::Unknown}};
  return names;
}

void Billing::Start(std::vector<BillingProduct>, IBillingListener* listener) {
  // The listener is told later and held by a bare pointer, so it must not be null and must live
  // until the posted call has run.
  MainThread::Post([listener] { listener->OnStartFailed(BillingFailure::PurchasingUnavailable); });
}

}  // namespace Engine
