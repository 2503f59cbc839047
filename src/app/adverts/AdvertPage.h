#pragma once

#include "engine/scene/Component.h"
#include "engine/text/TextView.h"

namespace App {

// An advert that fills the screen. It takes all touches from its creation on and appears with Open. An interstitial can
// be closed after its countdown, one for a reward at any time. Without a window it closes itself at its end.
class AdvertPage : public Engine::Component {
 public:
  void Open(double length, bool isRewarded);

  Engine::Action Tapped;
  Engine::Action Ended;  // watched to its end. It stays until it is closed
  Engine::Action Closed;

  void OnUpdate() override;
  static void Describe(Engine::TypeBuilder<AdvertPage>& type);

 private:
  bool IsAtEnd() const { return _passed >= _length; }
  void OnTapped() { Tapped(); }
  void OnCloseClicked();

  Engine::Ref<Engine::Node> _advert;  // all that can be seen
  Engine::Ref<Engine::Node> _countdown;
  Engine::Ref<Engine::TextView> _seconds;
  Engine::Ref<Engine::Node> _end;  // in place of the countdown
  Engine::Ref<Engine::Node> _close;
  double _length = 0;  // seconds of real time, since the game's stands still
  double _passed = 0;
};

}  // namespace App
