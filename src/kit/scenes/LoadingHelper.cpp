/*
 * Keeps the time of the last level tap and, when loading ends, the span since then. OnLevelClick
 * must come before OnLoadingFinish, or the span counts from an older tap or from 0.
 */
#include "kit/scenes/LoadingHelper.h"

#include "foundation/data/DateTimeUtils.h"
#include "remote/analytics/ServerLog.h"

namespace App {

void LoadingHelper::OnLevelClick(int levelIndex, int isTest) {
  Remote::ServerLog::Log(Remote::Platform::ES, "level_click",
                         {{"level_index", levelIndex}, {"level_value_test", isTest}});
  Remote::ServerLog::LogABAppAction("level_click", 1);
  // Taken after the reports, so their own time is not counted.
  _timeStampWhenLoadingBegin = Foundation::DateTimeUtils::GetUtcTimestamp();
}

void LoadingHelper::OnLoadingFinish() {
  _loadingMilliSeconds =
      static_cast<int32_t>(Foundation::DateTimeUtils::GetUtcTimestamp() - _timeStampWhenLoadingBegin);
}

}  // namespace App
