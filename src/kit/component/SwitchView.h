#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"

namespace App {

// A switch for one of the player's settings. It stores the new state itself.
class SwitchView : public Engine::Component {
 public:
  // key: its name in Framework::ApplicationSwitchManager.
  void Init(const std::string& key, const std::string& title);
  bool IsON() const { return _isOn; }

  static void Describe(Engine::TypeBuilder<SwitchView>& type);

 private:
  void OnSwitchClicked();
  void Refresh();

  Engine::Ref<Engine::Node> _onObject;
  Engine::Ref<Engine::Node> _offObject;
  Engine::Ref<Engine::TextView> _switchText;  // may be missing
  std::string _key;
  bool _isOn = false;
};

}  // namespace App
