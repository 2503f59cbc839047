#include "home/bars/BottomViewType1.h"

#include "player/Ferrule.h"
#include "player/Request.h"

using Player::Ferrule;

namespace Home {

void BottomViewType1::OnCreated() {
  Ferrule::DoAction("regenerate_area_info");
  areaReward->SetActive(Player::Request::GetLevelAreaRewardSwitch());
}

void BottomViewType1::UpdateProgress() {
  const auto& area = Ferrule::RootAttr().area;
  progressView->SetProgress(area.progress_current, area.progress_target);
}

void BottomViewType1::Describe(Engine::TypeBuilder<BottomViewType1>& type) {
  using T = BottomViewType1;
  type.Members<&T::playButtonViewType1, &T::areaReward, &T::progressView>();
}

}  // namespace Home
