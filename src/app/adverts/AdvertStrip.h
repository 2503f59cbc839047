#pragma once

#include <optional>

#include "app/adverts/AdvertAnswer.h"
#include "engine/scene/Component.h"

namespace App {

// A banner at the bottom of the screen. It is on the screen while it is to be shown and has an advert.
class AdvertStrip : public Engine::Component {
 public:
  static constexpr float RefreshSeconds = 30;

  void SetShown(bool isShown);
  void SetAdvert(const AdvertAnswer& advert);
  const AdvertAnswer* Advert() const { return _advert ? &*_advert : nullptr; }
  // Whether the advert is on the screen for the first time, once.
  bool TakeImpression();

  std::string Placement;
  bool RefreshesItself = true;
  Engine::Action Tapped;
  Engine::Action RefreshDue;  // each 30 seconds on the screen

  void OnUpdate() override;
  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<AdvertStrip>& type);

 private:
  void OnTapped() { Tapped(); }
  void FitScreen();

  Engine::Ref<Engine::Node> _picture;
  std::optional<AdvertAnswer> _advert;
  bool _isSeen = false;  // this advert
  float _shownSeconds = 0;
  float _screenHeight = 0;  // that it is laid out for
};

}  // namespace App
