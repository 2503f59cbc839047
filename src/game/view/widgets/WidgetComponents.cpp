#include "game/view/widgets/WidgetComponents.h"

#include "engine/template/ComponentTypes.h"
#include "game/view/widgets/bag/BagCell.h"
#include "game/view/widgets/bag/BagController.h"
#include "game/view/widgets/board/CheckerBoardView.h"
#include "game/view/widgets/bottom/BottomView.h"
#include "game/view/widgets/stage/StagingView.h"
#include "game/view/widgets/top/TopView.h"

namespace GameView {

void RegisterWidgetComponents() {
  using Types = Engine::ComponentTypes;
  Types::Register<CheckerBoardView>("CheckerBoardView");
  Types::Register<StagingView>("StagingView");
  Types::Register<BagView>("BagView");
  Types::Register<BagCell>("BagCell");
  Types::Register<BagController>("BagController");
  Types::Register<TopView>("TopView");
  Types::Register<CorePlayCoin>("CorePlayCoin");
  Types::Register<CorePlayOneCoin>("CorePlayOneCoin");
  Types::Register<CorePlayTiles>("CorePlayTiles");
  Types::Register<TopViewPartIndicator>("TopViewPartIndicator");
  Types::Register<LevelTypeView>("LevelTypeView");
  Types::Register<BottomView>("BottomView");
  Types::Register<PropView>("PropView");
  Types::Register<PropIconView>("PropIconView", "icon");
  Types::Register<PropLockView>("PropLockView");
  Types::Register<PropCountView>("PropCountView", "count");
  Types::Register<PropAddView>("PropAddView");
  Types::Register<PropTimeView>("PropTimeView", "timeText");
}

}  // namespace GameView
