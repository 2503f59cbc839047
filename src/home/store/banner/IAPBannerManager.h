#pragma once

#include "engine/base/Event.h"
#include "foundation/pattern/Singleton.h"
#include "home/store/banner/IAPBannerMeta.h"

namespace Home {

struct IAPBannerConst {
  static constexpr const char* CoinBuyLife = "coin_buy_life";
  static constexpr const char* NoMoreSpace = "no_more_space";
};

// Chooses the offers that other popups show on an occasion.
class IAPBannerManager : public Foundation::Singleton<IAPBannerManager>, public Engine::Tracked {
 public:
  IAPBannerManager();

  // What can be bought now and suits the player's coins: one offer for each slot of the strip.
  IAPBannerMeta::List GetBannerMetasByChance(std::string_view chance) const;

  // The choice may have changed.
  void AddBannerChangeListener(Engine::Action listener);
  void RemoveBannerChangeListener(const Engine::Action& listener) { _changed.Remove(listener); }

  static std::string GetIapMedia(std::string_view chance);

 private:
  void NotifyChange() { _changed.CallGuarded("offer banners"); }

  Engine::Event<> _changed;
};

}  // namespace Home
