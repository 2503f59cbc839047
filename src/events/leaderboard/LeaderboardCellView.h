#pragma once

#include <vector>

#include "engine/text/TextView.h"
#include "events/leaderboard/LeaderboardCellMeta.h"
#include "framework/list/CellButton.h"
#include "home/reward/AssetsBubblePopup.h"
#include "home/reward/CommonRewardBoxIconView.h"

namespace Events {

// A player's row in a table of ranks. A tap on its box says what is inside.
class LeaderboardCellView : public Framework::BaseScrollCell {
 public:
  void InitUi(const Framework::BaseScrollCellMeta::Ptr& meta) override;

  static void Describe(Engine::TypeBuilder<LeaderboardCellView>& type);

 private:
  void ShowPlace(int place);
  void ShowName(const std::string& name);
  void OnClickBoxBtn();

  std::vector<Engine::Sprite::Ptr> _medals;  // of the first places; the others have a number
  Engine::Ref<Engine::SpriteView> _medal;
  Engine::Ref<Engine::Node> _number;
  Engine::Ref<Engine::TextView> _indexText, _nameText, _countText;
  Engine::Ref<Engine::TextView> _tilePassGoldenNameText;  // for those who have bought the pass; may be missing
  Engine::Ref<Framework::CellButton> _boxButton;
  Engine::Ref<Home::CommonRewardBoxIconView> _boxIconView;
  Engine::Ref<Home::AssetsBubblePopup> _boxBubblePopup;  // one for all rows

  std::optional<Player::Reward2> _reward;
};

}  // namespace Events
