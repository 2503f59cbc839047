#pragma once

#include <optional>

#include "engine/base/Tracked.h"
#include "game/view/api/ILevelBot.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/autotest/AutoTestHandler.h"
#include "tools/bot/record/LevelBotUserActionRecorder.h"
#include "tools/bot/run/LevelBotUserActionHandlerWithView.h"

namespace Tools {

// Plays the level on the screen, each step a moment after the last one has been seen. It does nothing unless the bot is
// switched on. A full bar ends the run, until the player revives; a recorded player's revive is repeated.
class LevelBotRunnerWithView : public GameView::ILevelBotRunner, public Engine::Tracked {
 public:
  explicit LevelBotRunnerWithView(const GameView::GameViewService& service);
  ~LevelBotRunnerWithView() override;

  void StartSimulate() override;
  void OnClickTileFinished(const GameCore::ActionList& actions) override;
  void OnUsePropFinished(Player::AssetEnum prop, const GameCore::ActionList& actions) override;
  void BeginAutoTest(const Replay& replay) override { _autoTest.DoAutoClick(replay); }
  bool IsReviving() const override { return _isReviving; }

 private:
  static std::unique_ptr<IUserActionCreator> GetUserActionCreator(LevelBotPlayerMode mode);  // null for None
  void TriggerClick(float delay);
  void Step();
  void Finish();

  const bool _isInLevelBotMode = LevelBotConfig::IsInLevelBotMode();
  LevelBotUserActionHandlerWithView _levelBotUserActionHandler;
  // Only while the bot plays:
  std::optional<LevelBotUserActionRecorder> _levelBotUserActionRecorder;
  std::unique_ptr<IUserActionCreator> _userActionCreator;
  bool _isReviving = false;
  AutoTestHandler _autoTest;
};

}  // namespace Tools
