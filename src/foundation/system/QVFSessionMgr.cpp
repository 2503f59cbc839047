/*
 * Divides the use of the app into sessions and keeps their times in the preferences. OnCreate
 * books what an earlier run left pending, subscribes to the lifecycle and focus events and starts
 * a session. A move to the background stores the duration and starts a timer thread; if the app is
 * still away when the interval is over, that thread ends the session, and the next return starts a
 * new one. _lock guards the shared state, and _changed wakes timers at closing, the destructor
 * when timers finish, and a return that waits for a session's end. Listeners are called from
 * copies, outside the lock.
 */
#include "foundation/system/QVFSessionMgr.h"

#include <algorithm>
#include <chrono>
#include <stdexcept>

#include "engine/base/Invariant.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/data/Guid.h"
#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/system/QVFAppInfo.h"
#include "foundation/system/QVFConstants.h"
#include "foundation/system/QVLifecycleManager.h"

namespace Foundation {

namespace {

constexpr const char* KeyFirstSessionStart = "first_session_start_time";
constexpr const char* KeyTotalTime = "first_session_total_time";
constexpr const char* KeyTodayTime = "today_session_total_time";
constexpr const char* KeySessionEnd = "ss_pref_key_session_end_time";
constexpr const char* KeyFirstSessionEnd = "ss_pref_key_first_session_end_time";
constexpr const char* KeyPendingDuration = "session_duration_need_to_report";
constexpr const char* KeyLastExit = "session_application_last_exit_time";
constexpr const char* KeyFirstExit = "session_first_application_end_time";
constexpr const char* KeyFirstExitMarked = "first_application_end_time_marked";

int64_t Now() { return DateTimeUtils::GetUtcTimestamp(); }

// A missing setting gives the default, but text that is not a number throws instead of passing for
// 0.
int64_t LoadLong(const char* key, int64_t otherwise = 0) {
  if (!QVPreferences::HasKey(key)) return otherwise;
  const std::string text = QVPreferences::GetString(key, "");
  const auto number = Engine::Invariant::ToLong(text);
  if (!number) throw std::runtime_error(std::string("The setting ") + key + " is no number: " + text);
  return *number;
}

void StoreLong(const char* key, int64_t value) { QVPreferences::SetString(key, std::to_string(value)); }

void Increase(const char* key) { QVPreferences::SetInt(key, QVPreferences::GetInt(key, 0) + 1); }

// The one that was added first among equal ones.
template <class Listener>
void RemoveOne(std::vector<Listener>& listeners, const Listener& listener) {
  const auto found = std::find(listeners.begin(), listeners.end(), listener);
  if (found != listeners.end()) listeners.erase(found);
}

}  // namespace

void QVFSessionMgr::OnCreate() {
  QVFAppInfo::UpdateNetworkState();
  _thisSessionStartTimeLong = Now();
  // Comes before the pending duration is booked: on the first start of a day it sets today's time
  // to 0, and its result tells whether the pending time may count for today.
  const int startsBefore = CountForegroundStart();
  // An exit stored by an earlier run is final from here on. Until it is marked, each move to the
  // background overwrites it, so the last exit of the first run remains.
  if (QVPreferences::HasKey(KeyFirstExit)) QVPreferences::SetInt(KeyFirstExitMarked, 1);

  // Still present when the earlier run stopped before a timer ended its session. It holds the
  // duration up to the last move to the background: 30000 pending and a total of 120000 make
  // 150000.
  if (QVPreferences::HasKey(KeyPendingDuration)) {
    const int64_t pending = LoadLong(KeyPendingDuration);
    StoreLong(KeyTotalTime, pending + LoadLong(KeyTotalTime));
    // What is pending from an earlier day does not count for today.
    if (startsBefore > 0) StoreLong(KeyTodayTime, pending + LoadLong(KeyTodayTime));
    _sessionDurationNotReport = pending;
    // Removed once it is booked, or the next launch would add it again.
    QVPreferences::DeleteKey(KeyPendingDuration);
  }

  QVLifecycleManager& lifecycle = QVLifecycleManager::Instance();
  lifecycle.AddApplicationToBackgroundOnCurrentThreadAction(Engine::Bind(this, &QVFSessionMgr::OnToBackground));
  lifecycle.AddApplicationToForegroundOnCurrentThreadAction(Engine::Bind(this, &QVFSessionMgr::OnToForeground));
  Engine::AppEvents::Instance().FocusChanged.Add(Engine::Bind(this, &QVFSessionMgr::OnApplicationFocus));

  // Has to follow the booking above, because it loads both totals from the preferences.
  StartSession();
  if (!QVPreferences::HasKey(KeyFirstSessionStart)) StoreLong(KeyFirstSessionStart, _thisSessionStartTimeLong);
  // Whoever leaves while the game starts has left before anyone listened.
  const Engine::AppEvents& app = Engine::AppEvents::Instance();
  if (!app.IsVisible()) OnToBackground(app.IsInGameScene());
}

QVFSessionMgr::~QVFSessionMgr() {
  CloseTimers();
  std::unique_lock lock(_lock);
  // The timer threads use this object, so it must outlive the last of them.
  _changed.wait(lock, [this] { return _timers == 0; });
}

void QVFSessionMgr::OnQuit() { CloseTimers(); }

void QVFSessionMgr::CloseTimers() {
  std::lock_guard lock(_lock);
  // Set under the lock, so that a timer cannot miss the signal between its test and its wait.
  // Timers then return without ending the session, and its pending duration stays stored for the
  // next OnCreate.
  _isClosing = true;
  _changed.notify_all();
}

// Returns the count before this start, so 0 means the first start of the local day.
int QVFSessionMgr::CountForegroundStart() {
  const std::string key = QVFConstants::KeyAppFocusCountToday();
  const int before = QVPreferences::GetInt(key, 0);
  QVPreferences::SetInt(key, before + 1);
  if (before == 0) {
    Increase(QVFConstants::KeyTotalLoginDayCount);
    // Both the stored and the loaded time of the day go back to 0, as the day can change while a
    // session is running.
    QVPreferences::SetString(KeyTodayTime, "0");
    std::lock_guard lock(_lock);
    _todaySessionTimeLong = 0;
  }
  return before;
}

void QVFSessionMgr::OnApplicationFocus(bool hasFocus) {
  if (hasFocus) CountForegroundStart();
  std::vector<ApplicationFocusChanged> listeners;
  {
    std::lock_guard lock(_lock);
    // With a copy, listeners can add or remove others during the calls; one removed meanwhile is
    // still told this time.
    listeners = _arrAppFocusChangeListeners;
  }
  for (const ApplicationFocusChanged& listener : listeners) {
    LogManager::Guard("Focus callback error.", LogModules::SessionMgr, FatalLevel::P1, [&] { listener(hasFocus); });
  }
}

void QVFSessionMgr::StartSession() {
  std::vector<SessionStartListener> listeners;
  int count;
  {
    std::lock_guard lock(_lock);
    // A start while a session is running changes nothing and tells nobody.
    if (_isSessionStarted) return;
    _isSessionStarted = true;
    count = ++_sessionStartCount;
    _sessionId = Guid::NewCompact();
    // Only the first session of this object is a cold launch; returns after a session's end have a
    // count of 2 or more.
    if (count == 1) Increase(QVFConstants::KeyColdLaunchCount);
    // These are the totals before this session, to which EndSession adds the duration.
    _totalSessionTimeLong = LoadLong(KeyTotalTime);
    _todaySessionTimeLong = LoadLong(KeyTodayTime);
    LogManager::LogInfo("SessionDebug QVFSessionMgr StartSession _sessionStartCount: " + std::to_string(count) +
                        ", _totalSessionTimeLong " + std::to_string(_totalSessionTimeLong) +
                        " , _todaySessionTimeLong " + std::to_string(_todaySessionTimeLong));
    listeners = _arrSessionStartListeners;
  }
  for (const SessionStartListener& listener : listeners) listener(count);
}

void QVFSessionMgr::OnToBackground(bool isInGameScene) {
  LogManager::LogInfo(std::string("SessionDebug QVFSessionMgr ApplicationToBackgroundOnCurrentThreadAction "
                                  "isInGameScene: ") +
                      (isInGameScene ? "True" : "False"));
  std::lock_guard lock(_lock);
  _isApplicationInBackground = true;
  const int64_t now = Now();
  _sessionDuration = std::max<int64_t>(0, now - _thisSessionStartTimeLong);  // the clock may have been set back
  // Stored now because the system may stop the app in the background. The duration runs from the
  // session's start, so a later move replaces it: leaving at 60 s stores 60000, and leaving again
  // at 100 s within the same session stores 100000, time away included.
  StoreLong(KeyPendingDuration, _sessionDuration);
  StoreLong(KeyLastExit, now);
  if (!QVPreferences::HasKey(KeyFirstExitMarked)) StoreLong(KeyFirstExit, now);
  // Counted before the thread exists, so that the destructor also waits for one that has not begun
  // to run.
  ++_timers;
  // The number is taken here, under the lock, and not when the thread gets to run.
  QVLifecycleManager::StartActionInNewAndroidThread([this, move = ++_movesToBackground] {
    DelayToCallSessionEndAction(move);
    std::lock_guard lock(_lock);
    --_timers;
    // Signalled with the lock still held, so the destructor cannot finish and destroy _changed
    // during this call.
    _changed.notify_all();
  });
}

// Only the timer of the last move to the background ends the session.
void QVFSessionMgr::DelayToCallSessionEndAction(int moveToBackground) {
  try {
    {
      std::unique_lock lock(_lock);
      const std::chrono::milliseconds interval(_sessionIntervalFromToBackground);
      // The wait releases the lock and gives true only when the manager is closing; running out of
      // time leads on to the tests below.
      if (_changed.wait_for(lock, interval, [this] { return _isClosing; })) return;
      // With an interval of 30 s, leaving at 0 s, returning at 10 s and leaving again at 20 s, the
      // first timer wakes at 30 s and finds the app away. Its number 1 no longer equals 2, so the
      // session is not ended after just 10 s.
      if (!_isApplicationInBackground || moveToBackground != _movesToBackground) return;
      // EndSession adds this duration to the totals; left here, it would be booked again at the
      // next launch.
      QVPreferences::DeleteKey(KeyPendingDuration);
      _isApplicationInSessionEnd = true;
      // Set in the same locked block as the flag above, so a return to the foreground sees both
      // and waits until the listeners are done.
      _isEnding = true;
    }
    EndSession();
  } catch (...) {
    // Errors from the settings or a listener stop here, so that the lines below still run;
    // otherwise OnToForeground would wait forever.
    LogManager::LogFatal("DelayToCallSessionEndAction error", std::current_exception(), LogModules::SessionMgr,
                         FatalLevel::P1);
  }
  std::lock_guard lock(_lock);
  _isEnding = false;
  _changed.notify_all();
}

void QVFSessionMgr::EndSession() {
  std::vector<SessionEndListener> listeners;
  int64_t duration;
  {
    std::lock_guard lock(_lock);
    if (!_isSessionStarted) return;
    // Measured at the move to the background, so the timer's interval is not part of the session.
    duration = _sessionDuration;
    LogManager::LogInfo("SessionDebug QVFSessionMgr EndSession: duration" + std::to_string(duration) + ":");
    _isSessionStarted = false;
    _lastSessionTimeLong = duration;
    // Adds to the total loaded at the start: 120000 before and 60000 now store 180000.
    StoreLong(KeyTotalTime, duration + _totalSessionTimeLong);
    StoreLong(KeyTodayTime, duration + _todaySessionTimeLong);
    const int64_t now = Now();
    // The moment at which the timer ended the session, later than the exit stored under
    // KeyLastExit.
    StoreLong(KeySessionEnd, now);
    if (!QVPreferences::HasKey(KeyFirstSessionEnd)) StoreLong(KeyFirstSessionEnd, now);
    listeners = _arrSessionEndListeners;
  }
  for (const SessionEndListener& listener : listeners) listener(duration);
}

void QVFSessionMgr::OnToForeground() {
  {
    std::unique_lock lock(_lock);
    // Set before the wait, so that a timer which has not yet made its test gives up.
    _isApplicationInBackground = false;
    _changed.wait(lock, [this] { return !_isEnding; });  // the next session follows the whole end of the last
    // Back before the interval was over: the same session goes on, with its id and start time
    // unchanged.
    if (!_isApplicationInSessionEnd) return;
    _isApplicationInSessionEnd = false;
    _thisSessionStartTimeLong = Now();
  }
  LogManager::LogInfo("SessionDebug QVFSessionMgr SessionHotStart");
  // Called after the lock is released, as it takes the lock itself and calls listeners.
  StartSession();
}

void QVFSessionMgr::AddSessionStartListener(SessionStartListener listener) {
  std::lock_guard lock(_lock);
  _arrSessionStartListeners.push_back(std::move(listener));
}
void QVFSessionMgr::RemoveSessionStartListener(const SessionStartListener& listener) {
  std::lock_guard lock(_lock);
  RemoveOne(_arrSessionStartListeners, listener);
}
void QVFSessionMgr::AddSessionEndListener(SessionEndListener listener) {
  std::lock_guard lock(_lock);
  _arrSessionEndListeners.push_back(std::move(listener));
}
void QVFSessionMgr::RemoveSessionEndListener(const SessionEndListener& listener) {
  std::lock_guard lock(_lock);
  RemoveOne(_arrSessionEndListeners, listener);
}
void QVFSessionMgr::AddApplicationFocusChangeListener(ApplicationFocusChanged listener) {
  std::lock_guard lock(_lock);
  _arrAppFocusChangeListeners.push_back(std::move(listener));
}
void QVFSessionMgr::RemoveApplicationFocusChangeListener(const ApplicationFocusChanged& listener) {
  std::lock_guard lock(_lock);
  RemoveOne(_arrAppFocusChangeListeners, listener);
}

int64_t QVFSessionMgr::GetTotalSessionTime() const {
  std::lock_guard lock(_lock);
  // The stored total plus the time since the start: 120000 stored and a start 30 s ago give
  // 150000.
  return Now() + _totalSessionTimeLong - _thisSessionStartTimeLong;
}
int64_t QVFSessionMgr::GetTodaySessionTime() const {
  std::lock_guard lock(_lock);
  return Now() + _todaySessionTimeLong - _thisSessionStartTimeLong;
}
// Takes no lock here, because the getter it calls does.
int64_t QVFSessionMgr::GetCurrentSessionTime() const { return Now() - GetCurrentSessionStartTime(); }
int64_t QVFSessionMgr::GetCurrentSessionStartTime() const {
  std::lock_guard lock(_lock);
  return _thisSessionStartTimeLong;
}
int64_t QVFSessionMgr::GetLastSessionTime() const {
  std::lock_guard lock(_lock);
  return _lastSessionTimeLong;
}
std::string QVFSessionMgr::GetSessionId() const {
  std::lock_guard lock(_lock);
  return _sessionId;
}
int64_t QVFSessionMgr::GetSupplementarySessionEndDuration() const {
  // The duration that OnCreate booked for an earlier run, for whoever still has to report that
  // session's end.
  std::lock_guard lock(_lock);
  return _sessionDurationNotReport;
}
int64_t QVFSessionMgr::GetFirstSessionStartTime() const {
  // In the very first session the start listeners run before the key is written; the fallback
  // gives them the same time that is stored right after.
  return LoadLong(KeyFirstSessionStart, GetCurrentSessionStartTime());
}
// This and the next two give 0 as long as nothing has been stored.
int64_t QVFSessionMgr::GetLastSessionEndTimeLong() const { return LoadLong(KeySessionEnd); }
int64_t QVFSessionMgr::GetFirstSessionEndTimeLong() const { return LoadLong(KeyFirstSessionEnd); }
int64_t QVFSessionMgr::GetLastApplicationToBackground() const { return LoadLong(KeyLastExit); }
int64_t QVFSessionMgr::GetFirstApplicationExitTime() const {
  // Stays 0 through the first run, while the stored exit can still be overwritten; the mark is set
  // at the next launch.
  return QVPreferences::HasKey(KeyFirstExitMarked) ? LoadLong(KeyFirstExit) : 0;
}

void QVFSessionMgr::SetTimeFromBackToBackgroundToSessionEnd(int milliseconds) {
  std::lock_guard lock(_lock);
  // A timer that is already waiting keeps its old interval; the new one holds for timers that
  // begin to wait later.
  _sessionIntervalFromToBackground = milliseconds;
}

}  // namespace Foundation
