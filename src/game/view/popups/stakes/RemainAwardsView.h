#pragma once

#include <optional>

#include "game/view/popups/stakes/RemainAwardItemView.h"

namespace GameView {

// The reward that passing the level would win: of the pass, else of the treasure hunt.
class RemainAwardsView : public Engine::Component {
 public:
  void InitData();
  bool NeedShow() const { return _tilePassInfo || _bountyTreasureInfo; }
  void UpdateUI();
  void HideAll();

  static void Describe(Engine::TypeBuilder<RemainAwardsView>& type);

 private:
  Engine::Ref<RemainAwardItemView> _tilePassView;
  Engine::Ref<RemainAwardItemView> _bountyTreasureView;
  Engine::Ref<Engine::TextView> _descText;
  std::optional<GameCore::RemainTilePassInfoData> _tilePassInfo;
  std::optional<GameCore::RemainInfoData> _bountyTreasureInfo;
};

}  // namespace GameView
