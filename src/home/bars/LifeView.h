#pragma once

#include "engine/text/TextView.h"

namespace Home {

// The heart of the top bar: the lives, and the time until the next one or that they stay unlimited.
class LifeView : public Engine::Component {
 public:
  void OnCreated() override;
  void OnDestroyed() override;
  void OnEnabled() override { Sync(); }
  void OnPause(bool isPaused) override {
    if (!isPaused) Sync();
  }
  void Refresh();

  static void Describe(Engine::TypeBuilder<LifeView>& type);

 private:
  void OnClick();
  void OnUnlimitedEndChanged();
  void Sync();

  Engine::Ref<Engine::TextView> _number;
  Engine::Ref<Engine::TextView> _time;
  Engine::Ref<Engine::Node> _plus;
  Engine::Ref<Engine::Node> _unlimited;
  float _besidePlus = 0;  // where the time stands
  float _alone = 0;       // and when there is no plus
};

}  // namespace Home
