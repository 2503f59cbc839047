/*
 * Adds the area's progress to the play button: whether the area has a chest decides which of two
 * sets of nodes shows, and the progress bars get the current and target numbers from the player's
 * data.
 */
#include "home/bars/PlayButtonViewType2.h"

#include "player/Ferrule.h"
#include "player/actions/AreaProgress.h"

namespace Home {

void PlayButtonViewType2::RefreshPrize() {
  const bool hasChest = Player::AreaProgress::HasChest();
  // One flag drives both lists, so their nodes are never meant to show together.
  for (const auto& view : _withProgress) view->SetActive(hasChest);
  for (const auto& view : _withoutProgress) view->SetActive(!hasChest);
  const auto& area = Player::Ferrule::RootAttr().area;
  for (const auto& view : _progresses) view->SetProgress(area.progress_current, area.progress_target);
}

void PlayButtonViewType2::Describe(Engine::TypeBuilder<PlayButtonViewType2>& type) {
  using T = PlayButtonViewType2;
  type.Base<PlayButtonViewType1>();
  type.Members<&T::_progresses, &T::_withProgress, &T::_withoutProgress>();
}

}  // namespace Home
