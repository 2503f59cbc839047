/*
 * Records the purchase that ends the adverts and decides when the offer's popup is due.
 * UpdateByBuyProduct sets a flag in the player's attributes; HasRemovedAd reads it, and through
 * RemoveAdInfo the state is no longer active, so GetChance answers None. GetChance records nothing
 * itself: an occasion keeps coming up until it is passed to RecordShowByChance.
 */
#include "events/rules/offers/RemoveAdSystem.h"

#include "events/rules/offers/RemoveAdInterstitialShowListener.h"
#include "foundation/settings/QVPreferences.h"
#include "player/Ferrule.h"
#include "player/config/ClientConfig.h"
#include "player/config/ServerConfig.h"

namespace Events {

using Chance = RemoveAdPopupShowChance;
using Foundation::QVPreferences;
using Player::ClientConfig;
using Player::Ferrule;
using Player::ServerConfig;

namespace {

std::string KeyOf(Chance chance) {
  // Everything except PassLevel gets the other key, so recording None would use up
  // FirstInterstitialShow.
  const char* name = chance == Chance::PassLevel ? "PassLevel" : "FirstInterstitialShow";
  return std::string("RemoveAdPopupShowChanceKey_") + name;
}
bool HasShownByChance(Chance chance) { return QVPreferences::GetInt(KeyOf(chance)) == 1; }

}  // namespace

// _info receives this object before the later members are set, so its state must not be asked for
// during construction.
RemoveAdSystem::RemoveAdSystem(ActivityMeta meta)
    : ActivitySystem(_info),
      _info(std::move(meta), *this),
      _productId(ServerConfig::GameStringValue("remove_ad_product_id", "")),
      _shouldRemoveByAllIAP(ServerConfig::GameBoolValue("all_iap_remove_ad_switch", false)) {}

bool RemoveAdSystem::HasRemovedAd() const {
  const Player::IapAttr& iap = Ferrule::RootAttr().iap;
  return iap.remove_ad_iap_purchased || (_shouldRemoveByAllIAP && !iap.products_buy_times->IsEmpty());
}

void RemoveAdSystem::UpdateByBuyProduct(const Player::FerruleProduct& product) {
  if (product.ProductId != _productId) return;
  Ferrule::RootAttr().iap.remove_ad_iap_purchased = true;
  OnSystemUpdated();
}

Chance RemoveAdSystem::GetChance() const {
  if (_info.GetState() != Player::ActivityState::Active) return Chance::None;
  if (!ClientConfig::GameBoolValue("remove_ad_popup_switch", false)) return Chance::None;
  // When both occasions are due, this one goes first and PassLevel waits until it has been
  // recorded.
  if (RemoveAdInterstitialShowListener::HasShownInterstitial() && !HasShownByChance(Chance::FirstInterstitialShow)) {
    return Chance::FirstInterstitialShow;
  }
  // The level must be passed, not just reached: a setting of 10 makes the popup due from level 11.
  const bool isPastLevel =
      ClientConfig::GameIntValue("remove_ad_popup_level", 0) < Ferrule::RootAttr().level.current_level;
  return isPastLevel && !HasShownByChance(Chance::PassLevel) ? Chance::PassLevel : Chance::None;
}

void RemoveAdSystem::RecordShowByChance(Chance chance) { QVPreferences::SetInt(KeyOf(chance), 1); }

}  // namespace Events
