/*
 * Puts the logging listener first, ahead of whatever Add brings later.
 */
#include "game/view/report/GamePlayPlugins.h"

#include "game/view/report/GamePlayPluginLog.h"

namespace GameView {

GamePlayPlugins::GamePlayPlugins() { Add(std::make_unique<GamePlayPluginLog>()); }

}  // namespace GameView
