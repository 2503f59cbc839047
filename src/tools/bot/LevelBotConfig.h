#pragma once

#include <string>

namespace Tools {

enum class LevelBotPlayerMode {
  None = 0,
  AutoRun = 1,           // by strategy
  LocalHistoryRun = 2,   // a recorded run of the bot
  ServerHistoryRun = 3,  // the steps of a player, as the game reports them
};

// The bot's settings. On the screen the bot is switched off: whatever is set here, everything answers so and levels are
// the player's.
class LevelBotConfig {
 public:
  // Keys of QVPreferences
  static constexpr const char* KeyAutoRunBotReplayRepeatCount =
      "KeyAutoRunBotReplayRepeatCount";                                                        // run to replay, or 0
  static constexpr const char* KeyLevelBotRecorderPlayCount = "KeyLevelBotRecorderPlayCount";  // runs of this variant
  static constexpr const char* KeyLevelBotStrategy = "KeyLevelBotStrategy";                    // see LevelBotTileFinder
  static constexpr const char* KeyLevelBotExpandOneInBag = "KeyLevelBotExpandOneInBag";  // kept for the batch's rows
  static constexpr const char* KeyLevelBotGamePlayerMode = "KeyLevelBotGamePlayerMode";

  static inline bool IsEnabled = false;  // the main switch, for tests

  // While it is on, the bot plays the levels on the screen, and all props can be used and cost nothing.
  static bool IsInLevelBotMode() { return IsEnabled && _isInLevelBotMode; }
  static void SetIsInLevelBotMode(bool isOn) { _isInLevelBotMode = isOn; }

  static LevelBotPlayerMode GetLevelBotMode();
  static void SetLevelBotMode(LevelBotPlayerMode mode);
  static bool IsInServerHistoryReplay() { return GetLevelBotMode() == LevelBotPlayerMode::ServerHistoryRun; }

  static std::string ServerHistory() { return IsEnabled ? _serverHistory : ""; }  // the steps to replay
  static void SetServerHistory(std::string history) { _serverHistory = std::move(history); }

  // How many tiles the replayed prop moves, in place of its strength.
  static int UserActionHandledTileCount() { return _userActionHandledTileCount; }
  static void SetUserActionHandledTileCount(int count) { _userActionHandledTileCount = count; }

 private:
  static inline bool _isInLevelBotMode = false;
  static inline std::string _serverHistory;
  static inline int _userActionHandledTileCount = 0;
};

}  // namespace Tools
