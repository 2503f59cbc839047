#pragma once

namespace Remote {

// The whole seconds that the player has spent playing: since the install, this week and today.
class ActiveUserLog {
 public:
  static void InitData() {}

  static void UpdateData(int second);  // adds to all three
  static void ActiveUserLifetime();    // reads the three below anew
  static inline int LCumulativeime = 0;
  static inline int WCumulativeime = 0;
  static inline int DCmulativeime = 0;

  static int GetLCumulativeime();
  static int GetWCumulativeime();
  static int GetDCumulativeime();
  static void SaveLCumulativeime(int second);  // adds
  static void SaveWCumulativeime(int second);
  static void SaveDCumulativeime(int second);
  static void ClearWCumulativeime();
  static void ClearDCumulativeime();

  static int GetLastLoginDay();
  static void SaveLastLoginDay(int days);
  static void ClearData();  // begins a new day, and every seventh a new week
  static void ClearAndResetUserData() {}
};

}  // namespace Remote
