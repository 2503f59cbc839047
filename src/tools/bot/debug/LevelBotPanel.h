#pragma once

#include "app/debug/DebugPanel.h"
#include "engine/scene/Node.h"
#include "tools/bot/LevelBotConfig.h"

namespace Tools {

// Opens any variant of any board, for the player or for the level bot. While the bot is switched off, they are the
// player's in any case.
class LevelBotPanel : public App::DebugPanel {
 public:
  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<LevelBotPanel>& type);

 private:
  void Close();
  void SetStrategyOrder();
  void OnClickAutoRun() { Play(LevelBotPlayerMode::AutoRun); }
  void OnClickNormalPlay() { Play(LevelBotPlayerMode::None); }
  void OnClickReplay();
  void OnClickRemoteReplay();
  void OnClickExpandOneInBag();
  void OnClickAutoTest();              // in the level on the screen
  void Play(LevelBotPlayerMode mode);  // nothing while one of the four numbers is missing

  Engine::Ref<Engine::Node> _expandOneInBagMark;
};

}  // namespace Tools
