/*
 * Offers the campaign tags of the user group table and a few mock names in a dropdown. Picking one
 * is just logged; OK sends the name in the caption on as an action, together with the player's
 * login days.
 */
#include "app/debug/UserGroupPanel.h"

#include <algorithm>

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVFAppInfo.h"
#include "player/Ferrule.h"
#include "player/Request.h"
#include "player/config/ConfigServerUserGroupRawMeta.h"
#include "remote/analytics/AppsFlyerInfo.h"

namespace App {

using Foundation::LogManager;

void UserGroupPanel::OnCreated() {
  std::vector<std::string> tags;
  for (const auto* row : Player::Request::GetUserGroupRawMetas()) {
    const std::string& tag = row->CampaignTag;
    // "all" is left out in any spelling of upper and lower case, and a tag that several rows share
    // is listed once, at its first place.
    if (Engine::Invariant::ToLower(tag) != "all" && std::ranges::find(tags, tag) == tags.end()) tags.push_back(tag);
  }
  for (int number = 1; number <= MockCount; ++number) tags.push_back("MockCampain_" + std::to_string(number));
  _campainDropdown->SetOptions(tags);
  _campainDropdown->Chosen = [](int index) { LogManager::LogInfo("Champain Test : " + std::to_string(index)); };
}

void UserGroupPanel::OnClickOk() {
  // The caption serves as the selection, so OK without a pick takes the first option.
  const std::string selected = _campainDropdown->Caption();
  LogManager::LogInfo("Champain Test : you choose " + selected);
  // The default string goes out as it is; other names get a prefix, so "MockCampain_1" becomes
  // "abc_MockCampain_1".
  const bool isUnknownYet = selected == Remote::AppsFlyerInfo::kDefaultAfString;
  Player::Ferrule::DoAction("update_user_group", isUnknownYet ? selected : "abc_" + selected,
                            Foundation::QVFAppInfo::GetLoginDaysAbsolute());
}

void UserGroupPanel::Describe(Engine::TypeBuilder<UserGroupPanel>& type) {
  type.Base<DebugPanel>();
  type.Members<&UserGroupPanel::_campainDropdown, &UserGroupPanel::OnClickOk>();
}

}  // namespace App
