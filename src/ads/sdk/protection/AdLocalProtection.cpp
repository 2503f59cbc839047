/*
 * Counts the player's clicks in a sliding window and turns too many of them into a stored ban.
 * While banned, GetUserAdStatus answers Malicious and news from the inner judge is held back;
 * otherwise the inner judge's answer passes through. The constructor restores the stored status
 * and is the one place where a ban can be lifted. Every change of status goes through SetStatus,
 * which stores it and tells the listener.
 */
#include "ads/sdk/protection/AdLocalProtection.h"

#include "ads/sdk/QVAdManager.h"
#include "ads/sdk/QVAdRepository.h"
#include "ads/sdk/ads/QVAdExtened.h"
#include "engine/base/Invariant.h"
#include "foundation/data/DateTimeUtils.h"

namespace Ads {

using Foundation::DateTimeUtils;

namespace {
constexpr const char* StatusKey = "ArtAdLocalProtectionManager_UserBannedStatusPersistKey";
constexpr const char* BanTimeKey = "ArtAdLocalProtectionManager_UserBannedTimePersistKey";
}  // namespace

AdLocalProtection::AdLocalProtection(AdRiskService service, std::shared_ptr<IAdProtection> inner)
    : _service(std::move(service)),
      _inner(std::move(inner)),
      _status(static_cast<Status>(QVAdManager::BasicPreferences().GetInt(StatusKey, 0))) {
  const QVAdRepository& settings = QVAdManager::AdRepository();
  _clickWindow = settings.GetConfigInt("ace_ad_ivt_click_time", 5) * DateTimeUtils::OneMinute;
  _clickLimit = settings.GetConfigInt("ace_ad_ivt_click_number", 10);
  if (_status == Status::Banned) LiftOldBan();
  _inner->SetUserAdStatusChangeListener(Bind(this, &AdLocalProtection::OnInnerStatus));
}

void AdLocalProtection::LiftOldBan() {
  const std::string stored = QVAdManager::BasicPreferences().GetString(BanTimeKey, "0");
  // Text that is no number counts as 0, which makes the ban as old as the clock's own count, so it
  // is lifted below.
  const int64_t begin = Engine::Invariant::ToLong(stored).value_or(0);
  const int64_t now = DateTimeUtils::GetCurrentTimestamp();
  // The clock was ahead then: the ban begins now.
  if (begin > now) QVAdManager::BasicPreferences().SetString(BanTimeKey, std::to_string(now));
  // Whole days, rounded down: with a block time of 3, a ban of 2 days and 23 hours stays. A begin
  // that lies ahead gives zero or less.
  const int64_t days = (now - begin) / DateTimeUtils::OneDay;
  if (days >= QVAdManager::AdRepository().GetConfigInt("ace_ad_ivt_block_time", 3)) SetStatus(Status::NotBanned);
}

QVAdUserStatus AdLocalProtection::GetUserAdStatus() const {
  return _status == Status::Banned ? QVAdUserStatus::Malicious : _inner->GetUserAdStatus();
}

void AdLocalProtection::OnInnerStatus(QVAdUserStatus status) {
  if (_status != Status::Banned) _statusListener(status);
}

void AdLocalProtection::OnAdClick(const QVAdInfo& info) {
  // Clicks on adverts of this network are left out of the count.
  if (QVAdExtened::FormatNetwork(info).find("applovin") != std::string::npos) return;
  _clickTimes.push_back(DateTimeUtils::GetCurrentTimestamp());
  if (_clickTimes.size() < _clickLimit) return;
  // With a limit of 10 and a window of 5 minutes, the tenth click bans if it comes less than 5
  // minutes after the first. Otherwise the oldest is dropped, and the next click is measured
  // against the second.
  if (_clickTimes.back() - _clickTimes.front() < _clickWindow) {
    _clickTimes.clear();
    Ban();
  } else {
    _clickTimes.pop_front();
  }
}

void AdLocalProtection::Ban() {
  // The time is written before the status, so a stored ban does not stand beside the time of an
  // earlier one. Another burst during a ban moves this time forward, though SetStatus then changes
  // nothing.
  QVAdManager::BasicPreferences().SetString(BanTimeKey, std::to_string(DateTimeUtils::GetCurrentTimestamp()));
  _service.TellBan();
  SetStatus(Status::Banned);
}

void AdLocalProtection::SetStatus(Status status) {
  if (status == _status) return;
  _status = status;
  QVAdManager::BasicPreferences().SetInt(StatusKey, static_cast<int>(status));
  // Asks GetUserAdStatus, because after a lifted ban the inner judge's answer counts.
  _statusListener(GetUserAdStatus());
}

}  // namespace Ads
