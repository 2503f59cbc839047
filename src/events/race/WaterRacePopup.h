#pragma once

#include "events/race/WaterRaceCellView.h"
#include "events/race/WaterRacePopupBase.h"

namespace Events {

// The race: each boat goes from where it was last seen to where it is now, the first one first. A prize is handed out
// as the popup closes, which it does by itself when the player has just won it.
class WaterRacePopup : public WaterRacePopupBase {
 public:
  static void Describe(Engine::TypeBuilder<WaterRacePopup>& type);

 protected:
  void OnInit() override { _isClosing = false; }
  void FitScreen() override;
  void WillDisappear() override;
  void ShowRace() override;
  void CloseButtonPressed() override;

 private:
  void ShowText();
  void PlayMoveAnimation();
  void OnMoved();
  void ShowPrize(const Player::Reward2& prize);

  Engine::Ref<Engine::Node> _board;  // all that is fitted to the height of the screen
  std::vector<Engine::Ref<WaterRaceCellView>> _lanes;
  Engine::Ref<Home::AssetsBubblePopup> _bubble;  // of all lanes
  bool _isClosing = false;
};

}  // namespace Events
