/*
 * Connects the level bot to the game through two hooks, one that makes runners for the view and
 * one that makes the handlers for prop clicks. Register sets both and also makes the bot's
 * components known.
 */
#include "tools/bot/BotFeatures.h"

#include "engine/template/ComponentTypes.h"
#include "game/core/GameManager.h"
#include "tools/bot/batch/LevelBotBatchRunManager.h"
#include "tools/bot/debug/LevelBotPanel.h"
#include "tools/bot/run/LevelBotRunnerWithView.h"
#include "tools/bot/run/PropClickHandlerForLevelBot.h"

namespace Tools {

namespace {

struct LevelBot : GameView::ILevelBot {
  std::unique_ptr<GameView::ILevelBotRunner> MakeRunner(const GameView::GameViewService& service) override {
    return std::make_unique<LevelBotRunnerWithView>(service);
  }
};

std::unique_ptr<GameCore::PropClickHandler> MakePropClickHandler() {
  // Asked anew for each handler, so a change of mode counts from the next one made, without
  // registering again.
  if (LevelBotConfig::IsInLevelBotMode()) return std::make_unique<PropClickHandlerForLevelBot>();
  return std::make_unique<GameCore::PropClickHandler>();
}

}  // namespace

void BotFeatures::Register() {
  // Static, because SetCurrent is given its address and the object has to outlive this call.
  static LevelBot levelBot;
  GameView::ILevelBot::SetCurrent(&levelBot);
  GameCore::GameManager::MakePropClickHandler = MakePropClickHandler;

  using Engine::ComponentTypes;
  ComponentTypes::Register<LevelBotPanel, LevelBotBatchRunManager, LevelBotBatchRunInfoView>();
}

}  // namespace Tools
