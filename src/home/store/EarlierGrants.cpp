#include "home/store/EarlierGrants.h"

#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "player/Ferrule.h"

using Foundation::QVPreferences;
using Player::Ferrule;

namespace Home {

void EarlierGrants::TakeOver() {
  constexpr const char* Key = "iap_deliveries";
  const std::string text = QVPreferences::GetString(Key);
  if (text.empty()) return;
  Engine::Value notes;
  Foundation::LogManager::Guard("The purchases' journal cannot be read", "IAP", Foundation::FatalLevel::P1,
                                [&] { notes = Engine::Json::Parse(text); });
  auto& iap = Ferrule::RootAttr().iap;
  auto& granted = iap.granted.Edit();
  for (const Engine::Value& transaction : notes["Granted"].AsList()) granted.push_back(transaction.AsText());
  // The last one was noted before the grant. It has come through when the purchases of its product have grown since.
  const int purchases = iap.products_count->GetOr(notes["Product"].AsText(), 0);
  if (purchases > notes["PurchasesBefore"].AsInt()) granted.push_back(notes["Transaction"].AsText());
  Ferrule::Save();
  QVPreferences::DeleteKey(Key);
}

}  // namespace Home
