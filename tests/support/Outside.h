#pragma once

#include <string>
#include <vector>

#include "engine/device/WebPages.h"
#include "kit/features/IAdverts.h"
#include "kit/features/IHomeFeatures.h"

// What popups lead to. Each of these stands in for the game's own while it lives.
namespace TestSupport {

struct Browser : Engine::WebPages {
  Browser() { SetCurrent(this); }
  void Open(const std::string& address, Engine::Action failed) override {
    Opened.push_back(address);
    if (!IsThere) failed();
  }
  bool IsThere = true;
  std::vector<std::string> Opened;
};

struct Adverts : App::IAdverts {
  Adverts() { SetCurrent(this); }
  bool CanShowReward(std::string_view) override { return IsOffering; }
  void ShowReward(std::string_view, Engine::Action earned) override { Earned.push_back(std::move(earned)); }
  bool IsOffering = true;
  std::vector<Engine::Action> Earned;  // for each that was opened: a call has watched it to its end
};

struct Shop : App::IHomeFeatures {
  Shop() : _before(IsProvided() ? &Current() : nullptr) { SetCurrent(this); }
  ~Shop() override { SetCurrent(_before); }
  bool IsShopOpen() override { return IsOpen; }
  void PushShop(std::string_view source) override { Sources.emplace_back(source); }
  bool ShowOfferBanner(std::string_view, Engine::Node&, Engine::Action bought) override {
    Bought = std::move(bought);
    return HasOffer;
  }
  bool IsOpen = true;
  std::vector<std::string> Sources;  // from where it was opened
  bool HasOffer = false;             // below the popups that ask for one
  Engine::Action Bought;

 private:
  App::IHomeFeatures* _before;
};

}  // namespace TestSupport
