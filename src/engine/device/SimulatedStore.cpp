/*
 * Plays a shop on the desktop, letting a JSON file decide how each sale ends. Start must come
 * first, since it stores the listener that both routines report to, and it filters the catalogue
 * before Open answers a frame later. Purchase runs Sell, which writes the new transaction to the
 * file before it tells the listener, and Confirm takes it out again. Whatever is still in the file
 * is reported as purchased once more by the next Open.
 */
#include "engine/device/SimulatedStore.h"

#include <algorithm>

#include "engine/base/Describe.h"
#include "engine/base/Files.h"
#include "engine/base/RandomSource.h"
#include "engine/device/SettingsFile.h"

namespace Engine {

namespace {

// What the file says of one product.
struct Sale {
  std::string Outcome = "Bought";
  double Delay = 1;  // seconds

  static void Describe(TypeBuilder<Sale>& type) {
    type.Member("Outcome", &Sale::Outcome);
    type.Member("Delay", &Sale::Delay);
  }
};

constexpr const char* Unconfirmed = "Unconfirmed";  // transaction to product

// Read anew each time, so that changes count at once.
SettingsFile File() { return SettingsFile(Folders::Persistent() / "store.json"); }

Sale SaleOf(const Value& sales, const std::string& productId) {
  Sale sale;
  ReadInto(sales[productId], sale);
  return sale;
}

std::string NewTransactionId() {
  std::string id = "SIM-";
  for (int i = 0; i < 20; ++i) id += "0123456789ABCDEF"[RandomSource::Current().Below(16)];
  return id;
}

}  // namespace

void SimulatedStore::Start(std::vector<BillingProduct> catalogue, IBillingListener* listener) {
  _listener = listener;
  _products.clear();
  const Value sales = File().Get("Products");
  for (BillingProduct& product : catalogue) {
    const std::string outcome = SaleOf(sales, product.Id).Outcome;
    product.IsAvailable = outcome != "Unavailable";
    if (outcome != "Missing") _products.push_back(std::move(product));
  }
  RoutineRunner::Shared().Start(Open(), "simulated store");
}

Routine SimulatedStore::Open() {
  // Waiting a frame keeps the listener from being called while its own call of Start is still
  // running.
  co_await NextFrame();
  if (!File().Get("IsOpen").AsBool(true)) {
    _listener->OnStartFailed(BillingFailure::PurchasingUnavailable);
    co_return;
  }
  _listener->OnReady();
  const Value paid = File().Get(Unconfirmed);
  for (const auto& [transactionId, productId] : paid.AsObject()) {
    _listener->OnPurchased(productId.AsText(), transactionId);
  }
}

void SimulatedStore::Purchase(const std::string& productId) {
  RoutineRunner::Shared().Start(Sell(productId), "simulated purchase");
}

// The id is taken by value because the routine lives on after Purchase has returned and the
// caller's string may be gone.
Routine SimulatedStore::Sell(std::string productId) {
  if (Ask) {
    // Shared, so that the answer's callback and the waiting routine see the same flag.
    const auto isPaid = std::make_shared<bool>(false);
    co_await Told([&](Action answered) {
      Ask(productId, [isPaid, answered](bool answer) {
        *isPaid = answer;
        answered();
      });
    });
    if (!*isPaid) {
      _listener->OnPurchaseFailed(productId, BillingFailure::UserCancelled);
      co_return;
    }
  }
  // Read only after the player has answered, so an edit made while the question was open still
  // counts.
  const Sale sale = SaleOf(File().Get("Products"), productId);
  co_await Seconds(sale.Delay);
  if (sale.Outcome != "Bought") {
    // An outcome that names no BillingFailure, such as a misspelt one, is reported as Unknown.
    _listener->OnPurchaseFailed(productId, NamesOf(BillingFailure{}).GetOr(sale.Outcome, BillingFailure::Unknown));
    co_return;
  }
  const std::string transactionId = NewTransactionId();
  Value paid = File().Get(Unconfirmed);
  paid.Set(transactionId, productId);
  // Saved before the listener hears of it: after a kill between the two steps, Open still finds
  // the transaction and reports it.
  File().Set(Unconfirmed, std::move(paid));
  _listener->OnPurchased(productId, transactionId);
}

void SimulatedStore::Confirm(const std::string& transactionId) {
  Value paid = File().Get(Unconfirmed);
  // The file is written only if the id was there, so confirming twice costs no second write.
  if (paid.MakeObject().Erase(transactionId)) File().Set(Unconfirmed, std::move(paid));
}

}  // namespace Engine
