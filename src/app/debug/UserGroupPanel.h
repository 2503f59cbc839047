#pragma once

#include "app/debug/DebugPanel.h"
#include "app/debug/Dropdown.h"

namespace App {

// Puts the player into the group that a campaign of that name would.
class UserGroupPanel : public DebugPanel {
 public:
  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<UserGroupPanel>& type);

 private:
  static constexpr int MockCount = 3;  // campaigns that no table knows

  void OnClickOk();

  Engine::Ref<Dropdown> _campainDropdown;
};

}  // namespace App
