#pragma once

#include "framework/layout/LayoutControl.h"
#include "home/boosters/PreGamePopup.h"
#include "home/boosters/PreGameWinningStreakView.h"

namespace Home {

// The choice of boosters for players who are far enough to keep a winning streak.
class PreGamePopupWinningStreak : public PreGamePopup {
 public:
  static void Describe(Engine::TypeBuilder<PreGamePopupWinningStreak>& type) {
    type.Base<PreGamePopup>();
    type.Members<&PreGamePopupWinningStreak::_winningStreakView>();
  }

 protected:
  void WillAppear() override {
    PreGamePopup::WillAppear();
    _winningStreakView->Setup();
  }
  Engine::Vec2 GetContentScale() const override {
    return Framework::LayoutControl::IsShortScreen() ? Engine::Vec2{0.94f, 0.94f} : Engine::Vec2{1, 1};
  }

 private:
  Engine::Ref<PreGameWinningStreakView> _winningStreakView;
};

}  // namespace Home
