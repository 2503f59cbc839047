/*
 * Forwards each question about units to the set in _current, so callers need not know the player's
 * status. An id got before a status change may therefore belong to a set that no longer answers.
 */
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "ads/sdk/protection/QVAdUserStatus.h"
#include "ads/sdk/units/QVAdUnitIdFinderStrategy.h"

namespace Ads {

// Answers which ad unit to load and to show. Players whose clicks harm the advertisers have units of their own.
class QVAdUnitIdContext {
 public:
  QVAdUnitIdContext();

  std::string GetBannerId() const { return _current->GetBannerId(); }
  std::vector<std::string> GetSessionStartLoadAdTypeUnitIds(AdType type) const {
    return _current->GetSessionStartLoadAdTypeUnitId(type);
  }
  std::optional<std::string> GetReadyAdTypeUnitID(AdType type) const { return _current->GetReadyUnitID(type); }
  bool IsReady(AdType type) const { return _current->IsReady(type); }
  bool IsAdTypeFinderStrategyReady(AdType type, const std::string& adUnitId) const {
    return _current->IsAdTypeFinderStrategyReady(type, adUnitId);
  }
  void OnAdRequestStart(AdType type, const std::string& adUnitId) { _current->OnAdRequestStart(type, adUnitId); }

  void OnQVAdUserStatusChange(QVAdUserStatus status);

 private:
  using Strategy = std::shared_ptr<QVAdUnitIdFinderStrategy>;

  // A normal player, and any status without a case of its own, gets the waterfall.
  const Strategy& For(QVAdUserStatus status) const;

  Strategy _waterFall;
  Strategy _garbage;
  Strategy _malicious;
  // One of the three above, shared rather than copied, so a set keeps its tiers and counts while
  // another is in use.
  Strategy _current;
};

}  // namespace Ads
