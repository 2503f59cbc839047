/*
 * Keeps the granted transactions in the settings, together with the grant begun last. Begin
 * settles that last grant by the player's purchase count, refuses a transaction already listed and
 * otherwise notes the new one before it is granted.
 */
#include "home/store/PurchaseJournal.h"

#include <algorithm>
#include <vector>

#include "engine/base/Describe.h"
#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "player/Ferrule.h"

using Engine::TypeBuilder;
using Foundation::QVPreferences;

namespace Home {

namespace {

constexpr const char* Key = "iap_deliveries";
constexpr size_t KeptTransactions = 50;  // the store never waits for that many

struct Entries {
  std::vector<std::string> Granted;  // transactions, the oldest first
  // The grant that was begun last. It has come through when the player's purchases of the product have grown since.
  std::string Transaction;
  std::string Product;
  int PurchasesBefore = 0;

  static void Describe(TypeBuilder<Entries>& type) {
    type.Member("Granted", &Entries::Granted);
    type.Member("Transaction", &Entries::Transaction);
    type.Member("Product", &Entries::Product);
    type.Member("PurchasesBefore", &Entries::PurchasesBefore);
  }
};

Entries Read() {
  // Text that cannot be parsed is reported and leaves the journal empty, so no transaction counts
  // as granted.
  Entries entries;
  const std::string text = QVPreferences::GetString(Key);
  if (text.empty()) return entries;
  Foundation::LogManager::Guard("The purchases' journal cannot be read", "IAP", Foundation::FatalLevel::P1,
                                [&] { ReadInto(Engine::Json::Parse(text), entries); });
  return entries;
}

int CountPurchases(const std::string& productId) {
  return Player::Ferrule::RootAttr().iap.products_count->GetOr(productId, 0);
}

void SettleLast(Entries& entries) {
  // With PurchasesBefore at 2, a count of 3 now means the grant came through, and it joins the
  // list. A count still at 2 means it did not, and the same transaction may begin again.
  if (entries.Transaction.empty() || CountPurchases(entries.Product) <= entries.PurchasesBefore) return;
  entries.Granted.push_back(entries.Transaction);
  if (entries.Granted.size() > KeptTransactions) entries.Granted.erase(entries.Granted.begin());
}

}  // namespace

bool PurchaseJournal::Begin(const std::string& transactionId, const std::string& productId) {
  Entries entries = Read();
  SettleLast(entries);
  // Asked after settling, or the last transaction would not be recognised when it is brought
  // again. A refusal writes nothing; the next call settles from the same note.
  if (std::ranges::find(entries.Granted, transactionId) != entries.Granted.end()) return false;
  entries.Transaction = transactionId;
  entries.Product = productId;
  entries.PurchasesBefore = CountPurchases(productId);
  QVPreferences::SetString(Key, Engine::Json::Write(Engine::Describe(entries)));
  return true;
}

}  // namespace Home
