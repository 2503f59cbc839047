#pragma once

namespace GameCore {

// Coins collected in the running level. The sums outlive the level for the reports and the home screen.
class DropCoinData {
 public:
  DropCoinData() {
    CleanCoinSum();
    CleanGoldenTile();
  }

  void AddCoin(int count) { _coinCount += count; }
  int GetCoin() const { return _coinCount; }
  void CleanCoin() { _coinCount = 0; }
  void SyncCoinData() { _coinSum = _coinCount; }  // the level was won

  static int GetCoinSum() { return _coinSum; }
  static void CleanCoinSum() { _coinSum = 0; }
  static void AddGoldenTile() { ++_goldenTileSum; }  // one pick-up
  static int GetGoldenTile() { return _goldenTileSum; }
  static void CleanGoldenTile() { _goldenTileSum = 0; }

 private:
  int _coinCount = 0;
  static inline int _coinSum = 0;
  static inline int _goldenTileSum = 0;
};

}  // namespace GameCore
