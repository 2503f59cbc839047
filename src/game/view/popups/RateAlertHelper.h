#pragma once

namespace GameView {

// When the player is asked to rate the game: after certain levels, once in a run of the program, and never again after
// five stars.
class RateAlertHelper {
 public:
  static constexpr const char* HaveFiveStarReviewKey = "HaveFiveStarReviewKey";

  static bool CanShow(int wonLevel);
  static void Show(int wonLevel);

  static bool GetHaveFiveStarReview();
  static void HaveFiveStarReview(int value);  // 1: yes

  // As in a new run of the program. For tests.
  static void Reset() { _isShow = false; }

 private:
  static inline bool _isShow = false;  // it has been
};

}  // namespace GameView
