/*
 * Maps a record's kind to the step that shows it. Each pair of record class and step function
 * becomes one Handler instance, made on first use and kept for the life of the program, so callers
 * get a reference they need not own.
 */
#include "game/view/replay/ActionHandlerFactory.h"

#include <array>

#include "game/view/replay/ReplaySteps.h"

using GameCore::ITileActionModel;
using GameCore::TileActionType;

namespace GameView {

namespace {

// Hands a record on in its own class.
template <class Record, void (*Play)(Record&, GameViewService&, Engine::Action)>
class Handler : public IActionHandler {
 public:
  void HandleAction(ITileActionModel& action, GameViewService& service, Engine::Action finish) override {
    // The cast is unchecked: a record's GetActionType must agree with its class.
    Play(static_cast<Record&>(action), service, std::move(finish));
  }
};

template <class Record, void (*Play)(Record&, GameViewService&, Engine::Action)>
IActionHandler* Make() {
  static Handler<Record, Play> handler;
  return &handler;
}

}  // namespace

IActionHandler& ActionHandlerFactory::GetHandler(TileActionType type) {
  using namespace GameCore;
  // The position in the table is the numeric value of TileActionType, so both orders must stay the
  // same.
  static const std::array<IActionHandler*, 12> handlers{
      Make<MoveActionModel, ReplaySteps::Move>(),
      Make<BagMatchActionModel, ReplaySteps::MatchInBag>(),
      Make<AddTileActionModel, ReplaySteps::AddTiles>(),
      Make<UpdateTileActionModel, ReplaySteps::UpdateTiles>(),
      Make<TransformActionModel, ReplaySteps::Transform>(),
      Make<SkillActionModel, ReplaySteps::UseSkill>(),
      Make<PropActionModel, ReplaySteps::UseProp>(),
      Make<AcquireAssetActionModel, ReplaySteps::AcquireAsset>(),
      Make<BlockerMatchActionModel, ReplaySteps::MatchBlocker>(),
      Make<ShowTipsActionModel, ReplaySteps::ShowTips>(),
      Make<DebuffRemoveActionModel, ReplaySteps::RemoveDebuffs>(),
      Make<DebuffStateChangeActionModel, ReplaySteps::ChangeDebuffs>(),
  };
  // A value outside the table makes at() throw, which the replay treats as a record that cannot be
  // shown.
  return *handlers.at(static_cast<size_t>(type));
}

}  // namespace GameView
