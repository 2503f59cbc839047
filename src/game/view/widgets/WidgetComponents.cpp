/*
 * Registers the component types of a level's widgets, from the board and the bars to the parts of
 * a prop button, with the engine's ComponentTypes. It has to run before a template that uses one
 * of them is created.
 */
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
  Types::Register<CheckerBoardView, StagingView, BagView, BagCell, BagController, TopView, CorePlayCoin,
                  CorePlayOneCoin, CorePlayTiles, TopViewPartIndicator, LevelTypeView, BottomView, PropView>();
  // The strings belong to one type only, so each type that has them gets a call of its own.
  Types::Register<PropIconView>("PropIconView", "Icon");
  Types::Register<PropLockView>();
  Types::Register<PropCountView>("PropCountView", "Count");
  Types::Register<PropAddView>();
  Types::Register<PropTimeView>("PropTimeView", "TimeText");
}

}  // namespace GameView
