#pragma once

#include <vector>

#include "game/core/report/RemainInfoData.h"
#include "game/view/popups/stakes/RemainResourceItemView.h"

namespace GameView {

// What was collected in the level and would be lost: one thing with its number, or the first two crossed out.
class RemainResourcesView : public Engine::Component {
 public:
  void InitData();
  bool NeedShow() const { return !_infos.empty(); }
  void UpdateUI();
  void HideAll();

  static void Describe(Engine::TypeBuilder<RemainResourcesView>& type);

 private:
  RemainResourceItemView& ItemOf(const GameCore::RemainInfoData& info) const;

  Engine::Ref<RemainResourceItemView> _winningStreakView;
  Engine::Ref<RemainResourceItemView> _flowerFestivalView;
  Engine::Ref<RemainResourceItemView> _bountyTreasureView;
  Engine::Ref<Engine::TextView> _descText;
  std::vector<GameCore::RemainInfoData> _infos;  // in the order in which they are named
};

}  // namespace GameView
