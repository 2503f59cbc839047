#pragma once

#include "engine/base/Delegate.h"
#include "engine/base/Routine.h"
#include "engine/device/Billing.h"

namespace Engine {

// The shop of the desktop: sells everything at its list price and takes no money. A second after the tap a product is
// bought, unless the file "store.json" in the folder of the saves says otherwise:
//   {"IsOpen": true, "Products": {"coins_1": {"Outcome": "UserCancelled", "Delay": 3}}}
// Outcome: Bought, Missing (the shop does not know it), Unavailable, or a BillingFailure. The file also keeps what is
// paid for and not confirmed, for the next start.
class SimulatedStore : public Billing {
 public:
  // Asks the player whether to pay for the product. Where it is not set, everybody does.
  Delegate<void(const std::string& productId, Delegate<void(bool)> answer)> Ask;

  void Start(std::vector<BillingProduct> catalogue, IBillingListener* listener) override;
  std::vector<BillingProduct> Products() override { return _products; }
  void Purchase(const std::string& productId) override;
  void Confirm(const std::string& transactionId) override;

 private:
  Routine Open();
  Routine Sell(std::string productId);

  IBillingListener* _listener = nullptr;
  std::vector<BillingProduct> _products;
};

}  // namespace Engine
