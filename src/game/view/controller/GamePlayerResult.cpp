// What follows the end of a part or of the level.

#include "foundation/log/LogManager.h"
#include "foundation/system/QVLifecycleManager.h"
#include "foundation/threading/CoroutineUtil.h"
#include "foundation/threading/ResourcesUtil.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/LevelManager.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IReviveViewService.h"
#include "game/core/service/IStageViewService.h"
#include "game/core/service/IStatisticViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/api/IGamePlay.h"
#include "game/view/controller/GamePlayerView.h"
#include "game/view/controller/LevelPopups.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/hints/WeakGuideUiControl.h"
#include "game/view/popups/param/CorePlaySettingsPopupParam.h"
#include "game/view/popups/param/PopupLevelFailedParam.h"
#include "game/view/popups/param/PopupLevelPassParam.h"
#include "game/view/popups/param/PopupOutOfSpaceParam.h"
#include "game/view/popups/param/QuitLevelPopupParam.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileViewHelper.h"
#include "game/view/widgets/bag/BagController.h"
#include "game/view/widgets/bottom/BottomView.h"
#include "game/view/widgets/top/TopView.h"
#include "kit/features/IAdverts.h"
#include "kit/features/IHomeFeatures.h"
#include "kit/features/IKeyDataReport.h"
#include "kit/features/IStoryFeatures.h"
#include "kit/scenes/SceneActions.h"
#include "player/Ferrule.h"
#include "player/config/ClientConfig.h"
#include "player/events/LevelPassUpdateModel.h"
#include "remote/analytics/ActiveUserLog.h"

using App::IAdverts;
using Foundation::CoroutineUtil;
using GameCore::GameManager;
using GameCore::LevelManager;
using GameCore::PartStatus;
using Player::AssetEnum;

namespace GameView {

namespace {

constexpr float SecondsBeforePopup = 1;
constexpr float SecondsBeforePassPopup = 0.2f;

// Nothing that is only told to others may stop the player's way.
template <class Report>
void Tell(Report&& report) {
  using namespace Foundation;
  // Guarded, so that a report that throws does not keep the caller from its next step, such as
  // recording the result.
  LogManager::Guard("A report of the level", LogModules::ServerLog, FatalLevel::P2, std::forward<Report>(report));
}

int Lives() { return Player::Ferrule::RootAttr().life.current_life.Get(); }

Player::LevelPassUpdateModel PassedLevel() {
  const auto& statistic = GameManager::GetViewService<GameCore::IStatisticViewService>();
  return {statistic.GetLevelDataCount(), statistic.GetLevelTileCount(),
          static_cast<int>(GameManager::Instance().GetLevelInfo().LevelType),
          statistic.GetLevelTileIdCountDictionary()};
}

}  // namespace

// A won part with another one behind it leads straight on to that part. Any other ending starts
// the popup routine, and _isFinished keeps later calls from starting a second one until TryRevive
// clears it.
void GamePlayerView::CheckIfFinished(PartStatus status) {
  if (status == PartStatus::OnGoing || _isResultRecorded) return;
  GameManager& game = GameManager::Instance();
  if (status == PartStatus::Success && game.HasNextPart()) {
    _userActionRecorder.ReportUserRecord();
    _reports->OnWillExit();
    // ClearPart asks the services for the tiles that are left, so it runs while they still speak
    // of the part just won. RefreshPartUI comes last because it shows the part that GotoNextPart
    // has made current.
    ClearPart();
    game.GotoNextPart();
    return RefreshPartUI();
  }
  if (_isFinished) return;
  IAdverts::Current().ShowInterstitial("interstitial_level_finished");
  _isFinished = true;
  StartRoutine(ShowPopupLater(status));
}

// Skill tiles that nobody needed are left when everything else is matched.
void GamePlayerView::ClearPart() {
  // This is a copy: the tiles of the row and the bag are added to it without changing the board's
  // own list.
  GameCore::TileList left = GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData().TileDatas;
  for (const auto& column : GameManager::GetViewService<GameCore::IStageViewService>().GetStagingTiles()) {
    left.insert(left.end(), column.begin(), column.end());
  }
  for (GameCore::TileData* tile : GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles()) {
    _bagController->GetCurrentBagView().FlyAway(*tile, {});
    left.push_back(tile);
  }
  TileViewHelper::TileDisappearAnimation(left);
}

Engine::Routine GamePlayerView::ShowPopupLater(PartStatus status) {
  co_await Engine::Seconds(SecondsBeforePopup);
  ShowPopup(status);
}

// Runs a second after the end was noticed, so the state may have changed since. Each status takes
// its own way from here, and an open question about quitting is closed before the result is shown.
void GamePlayerView::ShowPopup(PartStatus status) {
  if (_isResultRecorded) return;  // the player has given up meanwhile
  CloseQuestions();
  switch (status) {
    case PartStatus::OnGoing: return;
    // The counter is synced first because ShowSuccessPopup books the coins that it reads from
    // GetCoin.
    case PartStatus::Success: _topView->SyncCoinData(); return ShowSuccessPopup();
    case PartStatus::Failed: return HandleLevelFailed();
    // A disaster offers no revive, so the loss is recorded at once. Failed asks through the
    // out-of-space popup first and is recorded only when the player gives up.
    case PartStatus::Disaster: UpdateFerrule(PartStatus::Failed, 0); return ShowLevelFailedPopup();
  }
}

// The settings may be open when the level ends. They lead nowhere then.
void GamePlayerView::CloseQuestions() {
  LevelPopups::Close("QuitLevelPopup");
  LevelPopups::Close("CorePlaySettingsPopup");
}

// Records one result for this view, and the first one wins. If the player quits during the second
// before the popup, the loss is recorded here and ShowPopup then returns without showing anything.
void GamePlayerView::UpdateFerrule(PartStatus status, int coin) {
  if (status == PartStatus::OnGoing || _isResultRecorded) return;
  // Set before the reports and the booking, so a call that comes back in from one of them is
  // turned away above.
  _isResultRecorded = true;
  Tell([this] { _userActionRecorder.ReportUserRecord(); });
  Tell([this] { _reports->OnWillExit(); });
  if (status == PartStatus::Success) {
    LevelManager::Instance().FinishCurrentLevel(coin, GameManager::Instance().GetLevelInfo().LevelCoin, PassedLevel());
  } else {
    LevelManager::Instance().FailedCurrentLevel();
  }
}

void GamePlayerView::ShowSuccessPopup() {
  // Read before the level is finished, so that the report names the level just passed even if
  // finishing moves the index on.
  const int level = LevelManager::Instance().GetCurrentLevelIndex();
  UpdateFerrule(PartStatus::Success, _topView->GetCoin());
  Tell([level] { App::IKeyDataReport::Current().CheckToReportLevelPass(level); });
  App::IStoryFeatures::Current().UpdateStarCount(1);
  App::IHomeFeatures::Current().ShowCompletedPassStage();
  // The steps hang on each other: the top bar slides out, a shop popup that is still open is
  // closed, and 0.2 seconds later the pass popup comes. The other two bars slide out alongside and
  // nothing waits for them.
  _topView->PlayHideAnimation(Bind(this, [this] {
    LevelPopups::Close("BuyPropPopup");
    CoroutineUtil::DispatchAfter(SecondsBeforePassPopup, Bind(this, &GamePlayerView::PushPassPopup));
  }));
  _bottomView->PlayHideAnimation();
  _bagController->PlayHideAnimation();
}

void GamePlayerView::PushPassPopup() {
  const GameCore::LevelInfo& level = GameManager::Instance().GetLevelInfo();
  const auto param = std::make_shared<PopupLevelPassParam>();
  param->levelCoin = level.LevelCoin;
  param->levelMultiple = level.LevelMultiple;
  // The callback shares param with the popup and reads the answer from it. The scene is left in
  // either case, and the current level is opened only after a click on continue.
  LevelPopups::Push("LevelPassPopup", param, Bind(this, [this, param] {
                      UnloadScene();
                      if (param->IsClickedContinue) LoadScene();
                    }));
}

void GamePlayerView::HandleLevelFailed() {
  // The popup is pushed before the reports hear of the full bag, so the player's question does not
  // wait for them.
  ShowOutOfSpacePopup();
  _reports->OnBagFull();
}

void GamePlayerView::ShowOutOfSpacePopup() {
  const auto param = std::make_shared<PopupOutOfSpaceParam>();
  // Tells the popup how many paid revives have been counted so far, on top of the number this view
  // began with.
  param->ReviveNumber = _reviveNumber;
  LevelPopups::Push("OutOfSpacePopup", param, Bind(this, [this, param] {
                      if (!param->IsClickedContinue) return ShowOutOfSpacePopupGiveUp();
                      const AssetEnum revive = param->AssetEnum;
                      const bool isLadder =
                          Player::ClientConfig::GameBoolValue("bag_spring_gradient_price_switch", false);
                      // With the switch on, a paid revive raises the number, say from 1 to 2, and
                      // the next popup is given 2. A revive that is not paid, or a switch that is
                      // off, leaves it as it was.
                      if (isLadder && Player::IsPaidRevive(revive)) ++_reviveNumber;
                      ShowOutOfSpacePopupContinue(revive);
                    }));
}

void GamePlayerView::ShowOutOfSpacePopupGiveUp() {
  // The loss is recorded before the popup opens, so it stands whatever the player chooses there.
  // The quit question ends here as well.
  UpdateFerrule(PartStatus::Failed, 0);
  ShowLevelFailedPopup();
}

void GamePlayerView::ShowOutOfSpacePopupContinue(AssetEnum revive) {
  Player::Ferrule::DoAction("level_recover", revive);
  TryRevive(revive);
}

void GamePlayerView::TryRevive(AssetEnum revive) {
  GameCore::ReviveResult result = GameManager::GetViewService<GameCore::IReviveViewService>().TryRevive(revive);
  // Success lets CheckIfFinished end the level again later. After a revive that did not succeed
  // the flag stays set and nothing is replayed.
  _isFinished = !result.Success;
  if (!result.Success) return;
  // The recorder has to see the models before they are moved into HandleActions below.
  _userActionRecorder.OnUsePropFinished(result.ReviveProp, result.ActionModels);
  // A revive that could move no tile leaves the bar full: then the question comes again.
  const auto finished = Bind(this, [this] {
    _bagController->AutoUseInGameUnlimitedProp({});
    CheckNow();
  });
  _actionHandler.HandleActions(std::move(result.ActionModels), _service, finished,
                               Bind(this, &GamePlayerView::OnReplayFailed));
}

// Asks whether to try again, through the home screen's own popup if that is switched on and the
// plain failure popup otherwise. Both answers end in TryAgainOrExit.
void GamePlayerView::ShowLevelFailedPopup() {
  auto& home = App::IHomeFeatures::Current();
  home.SetEnterGamePlayerSource(App::PreGamePopupSource::Level_failed);
  if (home.IsPreGamePopupOn()) {
    return home.PushPreGamePopup(App::PreGamePopupSource::Level_failed, Bind(this, &GamePlayerView::TryAgainOrExit));
  }
  const auto param = std::make_shared<PopupLevelFailedParam>();
  LevelPopups::Push("LevelFailedPopup", param, Bind(this, [this, param] { TryAgainOrExit(param->IsClickedTryAgain); }));
}

void GamePlayerView::TryAgainOrExit(bool isAgain) {
  // Trying again needs a life. With none left the refill popup takes over, and the level's scene
  // stays until that popup calls back.
  if (isAgain && Lives() <= 0) {
    IAdverts::Current().ShowInterstitial("interstitial_level_try_again");
    return ShowRefillPopup();
  }
  HideBanner();
  IAdverts::Current().ShowInterstitial(isAgain ? "interstitial_level_try_again" : "interstitial_level_quit");
  if (isAgain) return ReplayLevel();
  UnloadScene();
}

void GamePlayerView::ShowRefillPopup() {
  App::IHomeFeatures::Current().PushNoMoreLifePopup(Bind(this, [this] {
    // Read when the popup answers and before the scene is unloaded, so lives gained in the popup
    // count and decide whether the level is opened again.
    const bool canPlay = Lives() > 0;
    UnloadScene();
    if (canPlay) LoadScene();
  }));
}

void GamePlayerView::SettingButtonPressed() {
  const PartStatus status = GameManager::Instance().GetPartStatus();
  if (status == PartStatus::Success || status == PartStatus::Failed) return;
  const auto param = std::make_shared<CorePlaySettingsPopupParam>();
  LevelPopups::Push("CorePlaySettingsPopup", param, Bind(this, [this, param] {
                      if (param->ShouldQuit) ShowQuitPopup();
                    }));
}

void GamePlayerView::ShowQuitPopup() {
  const auto param = std::make_shared<QuitLevelPopupParam>();
  LevelPopups::Push("QuitLevelPopup", param, Bind(this, [this, param] {
                      if (param->CloseWithQuitButtonPressed) ShowOutOfSpacePopupGiveUp();
                    }));
}

void GamePlayerView::ReplayLevel() {
  UnloadScene();
  LoadScene();
}

void GamePlayerView::LoadScene() {
  // Without a current level there is nothing to open, and the player stays where UnloadScene has
  // led.
  if (const auto level = LevelManager::Instance().GetCurrentLevelId()) App::SceneActions::GotoGameScene(*level);
}

void GamePlayerView::UnloadScene() {
  // The exchange hands back the old value, so the first call does the work and a second one, from
  // a button or a popup, returns here.
  if (std::exchange(_isUnloaded, true)) return;
  HideBanner();
  // The views are released before the scene is left, so that no replay or hint still running
  // reaches for them during the change.
  ReleaseViews();
  App::SceneActions::BackToHomeScene();

  auto& lifecycle = Foundation::QVLifecycleManager::Instance();
  // Removal names the same object and method as the registration did, as that pair is what
  // identifies the action.
  lifecycle.RemoveApplicationToBackgroundOnCurrentThreadAction(Bind(this, &GamePlayerView::ToBackground));
  lifecycle.RemoveApplicationToForegroundOnCurrentThreadAction(Bind(this, &GamePlayerView::ToForeground));
  Tell([this] {
    // The clock is stopped before its duration is read. Being guarded, a failure in these reports
    // still lets the assets be unloaded below.
    _pageDuration.Stop();
    Remote::ActiveUserLog::UpdateData(static_cast<int>(_pageDuration.DurationSeconds()));
    Remote::ActiveUserLog::ActiveUserLifetime();
    App::IKeyDataReport::Current().CheckToReportGameDuration(Remote::ActiveUserLog::LCumulativeime);
  });
  Foundation::ResourcesUtil::UnloadUnusedAsset();
}

// Everything that would reach for a view of this level later on.
void GamePlayerView::ReleaseViews() {
  // Runs from UnloadScene and again from OnDestroyed, so each step here must bear being repeated.
  // The checks for null cover a view that is destroyed before these members were set.
  if (_guideControl) _guideControl->CancelCoroutine();
  _actionHandler.Release();
  _partFlows.Reset();
  WeakGuideUiControl::Release();
  GamePlayerViewHelper::ClearTileViews();
  if (_topView) _topView->Release();
  ShowMask(false);
}

void GamePlayerView::OnDestroyed() { ReleaseViews(); }

}  // namespace GameView
