/*
 * Starts with the state stored in an earlier run and asks the service for a new one. An answer
 * that can be read replaces the state, is stored and is told to the listener; any other leaves
 * everything as it was.
 */
#include "ads/sdk/protection/AdServerProtection.h"

#include "ads/sdk/QVAdManager.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"

namespace Ads {

namespace {

constexpr const char* StateKey = "ArtAdServerProtectionManager_UserBannedStatusPersistKey";

std::optional<int> StateIn(const Engine::WebAnswer& answer) {
  // Anything but a successful 200 yields no state, as does a body that is not valid JSON.
  if (answer.Status != 200 || !answer.IsSuccess()) return std::nullopt;
  try {
    return Engine::Invariant::ToInt(Engine::Json::Parse(answer.Body)["state"].ToText());
  } catch (const Engine::Json::Error&) {
    return std::nullopt;
  }
}

}  // namespace

AdServerProtection::AdServerProtection(const AdRiskService& service)
    : _state(QVAdManager::BasicPreferences().GetInt(StateKey, 0)) {
  service.AskState(Bind(this, &AdServerProtection::OnAnswer));
}

QVAdUserStatus AdServerProtection::GetUserAdStatus() const {
  constexpr int Malicious = 1;
  constexpr int Garbage = 2;
  // The service's numbers are not those of QVAdUserStatus: its 1 is Malicious, which is 2 in the
  // enum, and its 2 is Garbage. A cast would swap them. Other numbers count as Normal.
  if (_state == Malicious) return QVAdUserStatus::Malicious;
  return _state == Garbage ? QVAdUserStatus::Garbage : QVAdUserStatus::Normal;
}

void AdServerProtection::OnAnswer(const Engine::WebAnswer& answer) {
  const auto state = StateIn(answer);
  if (!state) return;
  _state = *state;
  QVAdManager::BasicPreferences().SetInt(StateKey, _state);
  _statusListener(GetUserAdStatus());
}

}  // namespace Ads
