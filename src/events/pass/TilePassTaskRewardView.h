#pragma once

#include "engine/draw/GroupAlpha.h"
#include "events/pass/TilePassCellMeta.h"
#include "events/track/TaskRewardItemView.h"
#include "framework/list/CellButton.h"
#include "home/reward/AssetsBubblePopup.h"
#include "home/reward/AssetsTipPopup.h"
#include "home/reward/TextBubblePopup.h"

namespace Events {

// One of the two rewards of a stage: what it is, whether it can be had, and the way to get it.
class TilePassTaskRewardView : public Engine::Component {
 public:
  void Init(const TilePassTaskRewardData& data);
  void UpdateData(const TilePassTaskRewardData& data);  // what has changed moves

  static void Describe(Engine::TypeBuilder<TilePassTaskRewardView>& type);

 private:
  void Redraw();
  void OnClickTip();
  void ShowText(int textId, const char* otherwise);
  void ShowBox();
  void OnClickClaimButton();
  void ShowClaimed();

  Engine::Ref<TilePassTaskRewardItemView> _taskRewardItemView;
  Engine::Ref<Engine::GroupAlpha> _faded;  // once it is claimed
  Engine::Ref<Engine::Node> _claimedPlate;
  Engine::Ref<Engine::Node> _lock, _claimButton, _claimedIcon;  // at scale 1
  std::vector<Engine::Ref<Framework::CellButton>> _buttons;
  // The popup's; the tip is copied.
  Engine::Ref<Home::TextBubblePopup> _textBubblePopup;
  Engine::Ref<Home::AssetsBubblePopup> _boxBubblePopup;
  Engine::Ref<Home::AssetsTipPopup> _assetsTipPopup;

  TilePassTaskRewardData _data;
};

}  // namespace Events
