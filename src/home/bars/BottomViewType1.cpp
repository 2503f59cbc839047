/*
 * Requests fresh area data on creation and, when UpdateProgress is called, copies the area's
 * current state into the chest and the progress bar.
 */
#include "home/bars/BottomViewType1.h"

#include "player/Ferrule.h"
#include "player/actions/AreaProgress.h"

using Player::Ferrule;

namespace Home {

void BottomViewType1::OnCreated() { Ferrule::DoAction("regenerate_area_info"); }

void BottomViewType1::UpdateProgress() {
  // The chest is hidden when the area has none.
  _areaReward->SetActive(Player::AreaProgress::HasChest());
  const auto& area = Ferrule::RootAttr().area;
  _progressView->SetProgress(area.progress_current, area.progress_target);
}

void BottomViewType1::Describe(Engine::TypeBuilder<BottomViewType1>& type) {
  using T = BottomViewType1;
  type.Members<&T::_playButtonViewType1, &T::_areaReward, &T::_progressView>();
}

}  // namespace Home
