/*
 * Requests fresh area data on creation and passes state updates to both buttons, while progress
 * updates reach only the play button's prize.
 */
#include "home/bars/BottomViewType2.h"

#include "player/Ferrule.h"

namespace Home {

void BottomViewType2::OnCreated() { Player::Ferrule::DoAction("regenerate_area_info"); }

void BottomViewType2::UpdateState() {
  _playButtonViewType2->UpdatePlayButton();
  _storyButtonView->UpdateState();
}

void BottomViewType2::Describe(Engine::TypeBuilder<BottomViewType2>& type) {
  type.Members<&BottomViewType2::_playButtonViewType2, &BottomViewType2::_storyButtonView>();
}

}  // namespace Home
