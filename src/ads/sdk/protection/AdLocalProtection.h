#pragma once

#include <cstdint>
#include <deque>
#include <memory>

#include "ads/sdk/listeners/QVAdDefaultListener.h"
#include "ads/sdk/protection/AdRiskService.h"
#include "ads/sdk/protection/IAdProtection.h"
#include "engine/base/Tracked.h"

namespace Ads {

// Bans a player who clicks on too many adverts in a short time. Only a start of the game some days later lifts the ban.
// While there is none, the inner judge decides.
class AdLocalProtection : public IAdProtection, public QVAdDefaultListener, public Engine::Tracked {
 public:
  AdLocalProtection(AdRiskService service, std::shared_ptr<IAdProtection> inner);

  QVAdUserStatus GetUserAdStatus() const override;
  void SetUserAdStatusChangeListener(StatusListener listener) override { _statusListener = std::move(listener); }

  void OnAdClick(const QVAdInfo& info) override;

 private:
  enum class Status { NotDefined = 0, Banned = 1, NotBanned = 2 };

  void LiftOldBan();
  void Ban();
  void SetStatus(Status status);
  void OnInnerStatus(QVAdUserStatus status);

  AdRiskService _service;
  std::shared_ptr<IAdProtection> _inner;
  StatusListener _statusListener;
  Status _status;
  std::deque<int64_t> _clickTimes;  // milliseconds, the oldest first
  int64_t _clickWindow;             // milliseconds
  size_t _clickLimit;
};

}  // namespace Ads
