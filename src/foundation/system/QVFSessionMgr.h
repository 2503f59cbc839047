#pragma once

#include <condition_variable>
#include <cstdint>
#include <mutex>
#include <string>
#include <vector>

#include "engine/base/Delegate.h"
#include "foundation/pattern/MonoSingleton.h"

namespace Foundation {

// Sessions: one begins with the app and ends when the app has stayed in the background for 10 seconds; the return
// begins the next. Keeps counts and times in the settings. Times are milliseconds, moments since 1970 UTC.
// Start and focus listeners are called on the main thread, end listeners on a thread of their own.
class QVFSessionMgr : public MonoSingleton<QVFSessionMgr> {
 public:
  using SessionStartListener = Engine::Delegate<void(int startCount)>;
  using SessionEndListener = Engine::Delegate<void(int64_t duration)>;
  using ApplicationFocusChanged = Engine::Delegate<void(bool hasFocus)>;

  ~QVFSessionMgr() override;

  void Init() {}  // the first Instance() does the work

  // A listener may be added twice and is then called twice.
  void AddSessionStartListener(SessionStartListener listener);
  void RemoveSessionStartListener(const SessionStartListener& listener);
  void AddSessionEndListener(SessionEndListener listener);
  void RemoveSessionEndListener(const SessionEndListener& listener);
  void AddApplicationFocusChangeListener(ApplicationFocusChanged listener);
  void RemoveApplicationFocusChangeListener(const ApplicationFocusChanged& listener);

  int64_t GetTotalSessionTime() const;  // over the install
  int64_t GetTodaySessionTime() const;
  int64_t GetCurrentSessionTime() const;
  int64_t GetCurrentSessionStartTime() const;
  int64_t GetLastSessionTime() const;
  std::string GetSessionId() const;
  // How long a session of an earlier run was that was never ended.
  int64_t GetSupplementarySessionEndDuration() const;
  int64_t GetFirstSessionStartTime() const;
  int64_t GetLastSessionEndTimeLong() const;
  int64_t GetFirstSessionEndTimeLong() const;
  int64_t GetLastApplicationToBackground() const;
  int64_t GetFirstApplicationExitTime() const;
  void SetTimeFromBackToBackgroundToSessionEnd(int milliseconds);

  void OnCreate() override;
  void OnQuit() override;

 private:
  void OnApplicationFocus(bool hasFocus);
  void OnToBackground(bool isInGameScene);
  void OnToForeground();
  // Answers how often the app came to the foreground today before this time.
  int CountForegroundStart();
  void StartSession();
  void EndSession();
  void CloseTimers();
  void DelayToCallSessionEndAction(int moveToBackground);

  // Guards everything below. No listener runs under it.
  mutable std::mutex _lock;
  std::condition_variable _changed;
  int64_t _totalSessionTimeLong = 0;  // as stored when the session began
  int64_t _todaySessionTimeLong = 0;
  int64_t _thisSessionStartTimeLong = 0;
  int64_t _lastSessionTimeLong = 0;
  std::string _sessionId;
  int _sessionStartCount = 0;
  int _sessionIntervalFromToBackground = 10'000;
  int _movesToBackground = 0;
  bool _isApplicationInBackground = false;
  bool _isApplicationInSessionEnd = false;
  bool _isEnding = false;        // the listeners of a session's end are being told
  int64_t _sessionDuration = 0;  // at the last move to the background
  int64_t _sessionDurationNotReport = 0;
  std::vector<SessionStartListener> _arrSessionStartListeners;
  std::vector<SessionEndListener> _arrSessionEndListeners;
  std::vector<ApplicationFocusChanged> _arrAppFocusChangeListeners;
  bool _isSessionStarted = false;
  int _timers = 0;  // threads that wait for a session's end
  bool _isClosing = false;
};

}  // namespace Foundation
