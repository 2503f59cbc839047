#pragma once

#include <cstdint>

namespace App {

// Reports the tap that opens a level and measures how long the level takes to appear.
class LoadingHelper {
 public:
  static void OnLevelClick(int levelIndex, int isTest);
  static void OnLoadingFinish();
  static int32_t LoadingMilliSeconds() { return _loadingMilliSeconds; }  // of the last level; 0 before the first

 private:
  static inline int64_t _timeStampWhenLoadingBegin = 0;
  static inline int32_t _loadingMilliSeconds = 0;
};

}  // namespace App
