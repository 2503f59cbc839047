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

  Engine::Ref<TilePassTaskRewardItemView> taskRewardItemView;
  Engine::Ref<Engine::GroupAlpha> faded;  // once it is claimed
  Engine::Ref<Engine::Node> claimedPlate;
  Engine::Ref<Engine::Node> lock, claimButton, claimedIcon;  // at scale 1
  std::vector<Engine::Ref<Framework::CellButton>> buttons;
  // The popup's; the tip is copied.
  Engine::Ref<Home::TextBubblePopup> textBubblePopup;
  Engine::Ref<Home::AssetsBubblePopup> boxBubblePopup;
  Engine::Ref<Home::AssetsTipPopup> assetsTipPopup;

  TilePassTaskRewardData _data;
};

}  // namespace Events
