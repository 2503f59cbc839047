#pragma once

#include <string>

namespace Home {

// Remembers on the device which transactions were granted: the store brings each again until it is confirmed, and the
// game may be killed at any moment between.
class PurchaseJournal {
 public:
  // Call it right before the grant. False: that was granted already.
  static bool Begin(const std::string& transactionId, const std::string& productId);
};

}  // namespace Home
