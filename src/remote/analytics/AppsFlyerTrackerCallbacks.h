#pragma once

#include <functional>
#include <string>

#include "engine/base/Tracked.h"

namespace Remote {

// Receives the conversion record of the attribution service.
class AppsFlyerTrackerCallbacks : public Engine::Tracked {
 public:
  using UserGroupUpdate = std::function<void(const std::string& campaign, int loginDays)>;

  static AppsFlyerTrackerCallbacks& Instance();

  // Puts the player into the group of the campaign. Set it once the player's data are there: a record that has
  // come before is told at once.
  void SetUserGroupUpdate(UserGroupUpdate update);

  void OnConversionDataSuccess(const std::string& json);

 private:
  void UpdateUserGroup();

  UserGroupUpdate _updateUserGroup;
  bool _isPending = false;
};

}  // namespace Remote
