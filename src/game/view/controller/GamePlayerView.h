#pragma once

#include <memory>

#include "engine/motion/Particles.h"
#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "game/core/record/ClickResults.h"
#include "game/core/report/UserActionRecorder.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IAutoTestClick.h"
#include "game/view/api/IEndingLevel.h"
#include "game/view/api/ILevelBot.h"
#include "game/view/api/IPropClick.h"
#include "game/view/api/IScreenshotView.h"
#include "game/view/api/ITileClick.h"
#include "game/view/controller/LevelEnding.h"
#include "game/view/replay/ActionHandler.h"
#include "remote/analytics/PageDuration.h"

namespace GameView {

class BackgroundView;
class BagController;
class BeginnerGuideControl;
class BottomView;
class CheckerBoardView;
class DebugView;
class GamePlayPlugins;
class PartOpening;
class StagingView;
class TopView;

// Runs a level on the screen: shows its parts, and hands taps to the rules and their records to the replay. What
// follows its end is up to LevelEnding.
class GamePlayerView : public Engine::Component,
                       public ITileClick,
                       public IPropClick,
                       public IAutoTestClick,
                       public IScreenshotView,
                       private IEndingLevel {
 public:
  GamePlayerView();
  ~GamePlayerView() override;

  void Init();  // the rules have started the level
  void UpdateBg();
  void Skip();  // for tools: as if the level were won

  void OnTileClick(GameCore::TileData& tile) override;
  void OnPropClick(Player::AssetEnum prop) override;
  void OnAutoTestClick() override;
  void SetNextScreenShotData(GameCore::LevelPlayData& board) override;
  void OnScreenshotEnd() override { UnloadScene(); }

  void ShowBanner();
  void HideBanner();

  // --- The end of a part, and the ways out of the level
  void CheckIfFinished(GameCore::PartStatus status);
  void ShowPopup(GameCore::PartStatus status) { _ending.ShowResult(status); }
  void SettingButtonPressed();
  void ReplayLevel() { _ending.PlayAnew(); }
  void LeaveFor(const GameCore::LevelInfo& level) { _ending.LeaveFor(level); }
  bool GetIsFinished() const { return _ending.IsBegun(); }
  void SetIsFinished(bool isFinished) { _ending.SetBegun(isFinished); }
  void ShowOutOfSpacePopupGiveUp() { _ending.GiveUp(); }
  void UnloadScene() { _ending.Leave(); }

  const ActionHandler& Replay() const { return _actionHandler; }
  GamePlayPlugins& Plugins() { return *_plugins; }  // who hears of the moments of the level

  static void Describe(Engine::TypeBuilder<GamePlayerView>& type);
  void OnLateUpdate() override;
  void OnDestroyed() override;

 private:
  void InitServices();
  void AutoLayout();
  void FitAnew(float growth);
  void InitUI();
  void InitDebugView();
  void RefreshPartUI();
  void CheckerBoardViewInitFinish();
  void BeginScreenshots();
  void UseProp(Player::AssetEnum prop, bool isOfAd);
  void SetPropClickDisabled(bool isDisabled);
  void ShowActions(GameCore::ActionList actions, Engine::Action finished);
  void HandleHighPressureStatus();
  void OnReplayFailed();
  void CheckNow();
  static bool HasWon();
  void OnGameClosing(bool& isHeld);
  void ToBackground();
  void ToForeground();
  void ShowMask(bool isShown);  // over everything, until the board has appeared
  void ReleaseViews();

  void ShowNextPart();
  void ClearPart();

  // IEndingLevel
  void Celebrate() override { _celebration->Play(); }
  int CollectCoins() override;
  void OnResult() override;
  void OnBagFull() override;
  void HideBars(Engine::Action hidden) override;
  void PlayRevive(GameCore::ReviveResult revive) override;
  void Close() override;
  int SecondsPlayed() override;

  Engine::Ref<BackgroundView> _backgroundView;
  Engine::Ref<CheckerBoardView> _checkerBoardView;
  Engine::Ref<BagController> _bagController;
  Engine::Ref<StagingView> _stagingView;
  Engine::Ref<TopView> _topView;
  Engine::Ref<BottomView> _bottomView;
  Engine::Ref<DebugView> _debugView;
  Engine::Ref<Engine::Particles> _celebration;

  std::unique_ptr<GameViewService> _service;  // from the start of the level on
  std::unique_ptr<ILevelBotRunner> _botRunner;
  std::unique_ptr<GamePlayPlugins> _plugins;
  std::unique_ptr<BeginnerGuideControl> _guideControl;
  LevelEnding _ending{*this};
  ActionHandler _actionHandler;
  std::unique_ptr<PartOpening> _partOpening;
  GameCore::UserActionRecorder _userActionRecorder;
  Remote::PageDuration _pageDuration{"VelmoraPageDuration"};

  int _coins = 0;                        // that tiles of this level have dropped
  bool _isTileClickDisabled = false;     // within a tap
  bool _isPropClickDisabled = false;     // until the last prop has been replayed
  bool _tileFirstClickFinished = false;  // in this part
  bool _isMasked = false;
  float _screenHeight = 0;  // that everything is laid out for
};

}  // namespace GameView
