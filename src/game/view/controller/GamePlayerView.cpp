/*
 * Runs a level on the screen. Init connects the views and services once, and RefreshPartUI then
 * brings up the current part behind a click mask. A tap or a prop goes to GameManager, which
 * settles it at once and returns actions; ShowActions replays them, and CheckNow asks for the
 * result when no replay is running. A won part leads to the next one, while other endings go to
 * _ending, which calls back here for coins, bars, revives and closing. Because the rules run ahead
 * of the animations, results are read from GameManager and not from what the views show.
 */
#include "game/view/controller/GamePlayerView.h"

#include "engine/base/ScopedValue.h"
#include "engine/device/AppEvents.h"
#include "foundation/log/FailureGuard.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVLifecycleManager.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/audio/AudioManager.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/FullScreenClickMask.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/LevelManager.h"
#include "game/core/record/ActionModels.h"
#include "game/core/rule/LevelProgress.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IStageViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/controller/DebugView.h"
#include "game/view/controller/LevelPopups.h"
#include "game/view/controller/PartOpening.h"
#include "game/view/controller/ScreenshotManager.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/hints/BeginnerGuideHelper.h"
#include "game/view/hints/WeakGuideUiControl.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/popups/LevelTip.h"
#include "game/view/popups/param/CorePlaySettingsPopupParam.h"
#include "game/view/replay/Feedback.h"
#include "game/view/report/GamePlayPlugins.h"
#include "game/view/scene/BackgroundView.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileViewHelper.h"
#include "game/view/widgets/bag/BagController.h"
#include "game/view/widgets/board/CheckerBoardView.h"
#include "game/view/widgets/bottom/BottomView.h"
#include "game/view/widgets/stage/StagingView.h"
#include "game/view/widgets/top/TopView.h"
#include "kit/features/IAdverts.h"
#include "kit/scenes/LoadingHelper.h"
#include "player/Request.h"
#include "player/config/ClientConfig.h"

using App::IAdverts;
using Engine::Action;
using Foundation::CoroutineUtil;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::QVLifecycleManager;
using Framework::FullScreenClickMask;
using GameCore::GameManager;
using GameCore::PartStatus;
using Player::AssetEnum;
using Player::ClientConfig;

namespace GameView {

namespace {

constexpr float InsetShare = 0.48f;  // of the screen's unsafe edge, kept free below the bars
// A delay of -1 in the configuration ties the banner to the moment the board has been built.
constexpr int BannerWithBoard = -1;
constexpr float SecondsBeforeScreenshots = 1;
constexpr float SecondsBeforeScreenshot = 0.5f;

// Hints and reports hear of a tap. When they fail, it still counts and is shown.
constexpr Foundation::FailureGuard TellOthers{"a tap cannot be told", "VelmoraView", FatalLevel::P2};

}  // namespace

// Defaulted here, where the types behind the unique pointers are complete, as deleting them
// requires.
GamePlayerView::GamePlayerView() = default;
GamePlayerView::~GamePlayerView() = default;

void GamePlayerView::Describe(Engine::TypeBuilder<GamePlayerView>& type) {
  using T = GamePlayerView;
  type.Members<&T::_backgroundView, &T::_checkerBoardView, &T::_bagController, &T::_stagingView, &T::_topView,
               &T::_bottomView, &T::_debugView, &T::_celebration, &T::SettingButtonPressed, &T::UnloadScene>();
}

void GamePlayerView::Init() {
  Player::Request::SetFreeRecover(ClientConfig::GameBoolValue("free_bag_spring_level_switch", false));
  GameCore::LevelManager::Instance().RecordPlayCount();
  _pageDuration.Start();
  _plugins = std::make_unique<GamePlayPlugins>();
  // Has to precede the bot runner, InitUI and RefreshPartUI, which all hand *_service on.
  InitServices();
  _botRunner = ILevelBot::Current().MakeRunner(*_service);
  AutoLayout();
  InitUI();
  App::LoadingHelper::OnLoadingFinish();  // each part reports this time when it is shown
  RefreshPartUI();
  _userActionRecorder = {};
  UpdateBg();
  LoadLevelSounds();
  auto& lifecycle = QVLifecycleManager::Instance();
  lifecycle.AddApplicationToBackgroundOnCurrentThreadAction(Bind(this, &GamePlayerView::ToBackground));
  lifecycle.AddApplicationToForegroundOnCurrentThreadAction(Bind(this, &GamePlayerView::ToForeground));

  Engine::AppEvents::Instance().Closing.Add(Bind(this, &GamePlayerView::OnGameClosing));

  // A positive delay counts in seconds and 0 shows the banner at once. With -1
  // CheckerBoardViewInitFinish shows it, and other negative values show none.
  const int delay = ClientConfig::GameIntValue("banner_show_delay", 0);
  if (delay > 0) CoroutineUtil::DispatchAfter(static_cast<float>(delay), Bind(this, &GamePlayerView::ShowBanner));
  if (delay == 0) ShowBanner();
}

void GamePlayerView::InitServices() {
  _service = std::make_unique<GameViewService>();
  _service->RegisterObj<ITileClick>(this);
  _service->RegisterObj<IPropClick>(this);
  _service->RegisterObj<IAutoTestClick>(this);
  _service->RegisterObj<ICheckerBoardView>(_checkerBoardView.Get());
  _service->RegisterObj<IBagView>(&_bagController->GetCurrentBagView());
  _service->RegisterObj<IStagingView>(_stagingView.Get());
  _service->RegisterObj<IBottomView>(_bottomView.Get());
  _service->RegisterObj<ITopView>(_topView.Get());
}

void GamePlayerView::AutoLayout() {
  IAdverts::Current().EnterGamePlayerView();
  // Space kept free at the bottom. With an unsafe edge of 100 the share adds 48, on top of the
  // banner's height if a banner can be shown.
  const float offset = (IAdverts::Current().CanShowBanner() ? IAdverts::BannerHeight : 0) +
                       InsetShare * Framework::LayoutControl::GetSafeArea().Bottom();
  _topView->AutoLayout();
  _bottomView->AutoLayout(offset);
  _checkerBoardView->AutoLayout(offset);
  const Engine::Vec2 space = _checkerBoardView->GetSize();
  // The order matters: the board is laid out first, its size sets up LayoutHelper, and only then
  // is the bag's scale read from there.
  LayoutHelper::InitWithCorePlaySize(space.X, space.Y);
  _bagController->GetCurrentBagView().AutoLayout(LayoutHelper::GetBagScale(), offset);
  _stagingView->AutoLayout(offset);
  _screenHeight = Framework::LayoutControl::GetScreenSize().Y;
}

void GamePlayerView::OnLateUpdate() {
  const float height = Framework::LayoutControl::GetScreenSize().Y;
  // The exchange stores the new height and yields the old one, so growth is new by old: from 2000
  // to 2400 it is 1.2. The test for more than 0 avoids a division by zero before AutoLayout has
  // measured the screen.
  if (_screenHeight > 0 && height != _screenHeight) FitAnew(height / std::exchange(_screenHeight, height));
}

// Bars and board keep their shares of the height, with everything that moves on them.
void GamePlayerView::FitAnew(float growth) {
  _topView->FitAnew(growth);
  _bottomView->FitAnew(growth);
  _checkerBoardView->FitAnew(growth);
  // Read after the board has been fitted, because the bag and the stage row take over the scale
  // that the board has now.
  const float scale = _checkerBoardView->Owner()->LocalScale().X;
  _bagController->GetCurrentBagView().FitAnew(LayoutHelper::GetBagScale() * scale, growth);
  _stagingView->FitAnew(scale, growth);
}

void GamePlayerView::InitUI() {
  _bottomView->Init(*_service);
  _topView->Init(GameManager::Instance().GetLevelsCount() > 1);
  // The board and each prop button can be pointed at by a guide. The bottom bar is initialised
  // above, before it is asked for its props.
  std::vector<IGuideItem*> guides{_checkerBoardView.Get()};
  for (PropView* prop : _bottomView->GetPropViews()) guides.push_back(prop);
  _guideControl = std::make_unique<BeginnerGuideControl>(std::move(guides));
  _bagController->Init(*_service, *_guideControl);
  // Gets a callback that calls UseProp directly, past the checks in OnPropClick, and marks the
  // extra space as coming from an ad.
  _partOpening = std::make_unique<PartOpening>(*_service, _actionHandler, *_bagController,
                                               Bind(this, [this] { UseProp(AssetEnum::extra_space, true); }));
  if (_debugView) InitDebugView();
}

void GamePlayerView::InitDebugView() {
  // Connected before RefreshPartUI builds the first part, so that the overlay can name that one
  // too.
  _checkerBoardView->PartShown.Add(Bind(_debugView.Get(), &DebugView::SetLevel));
  const float rowHeight = LayoutInfo::TileViewSize.Y * LayoutHelper::GetTileViewScale();
  // The row's width is given as 0 because SetRedRectSize takes the board's width for both
  // outlines.
  _debugView->SetRedRectSize(_checkerBoardView->Owner()->WorldPosition(), _checkerBoardView->GetSize(),
                             _stagingView->Owner()->WorldPosition(), {0, rowHeight});
  _debugView->Init();
}

// Used for the first part and each later one. The mask goes up first and stays until the board
// reports in CheckerBoardViewInitFinish, so no tap reaches a half-built part. The first-click flag
// is reset so that the plugins hear of a first click in each part.
void GamePlayerView::RefreshPartUI() {
  ShowMask(true);
  _tileFirstClickFinished = false;
  _stagingView->Init(*_service);
  _bagController->OnPartShown();
  const bool isFirstPart = GameManager::Instance().CurPartIndex() == 0;
  _checkerBoardView->Init(*_service, isFirstPart, Bind(this, &GamePlayerView::CheckerBoardViewInitFinish));
  _topView->PlayNextPartAnimation(isFirstPart);
  _plugins->OnEnter();
  if (isFirstPart) Framework::AudioManager::Instance().PlayWithKey("coreplay_begin");
}

void GamePlayerView::CheckerBoardViewInitFinish() {
  ShowMask(false);
  if (ClientConfig::GameIntValue("banner_show_delay", 0) == BannerWithBoard) ShowBanner();
  // A screenshot run ends here: the tip, the opening and the bot would change or cover the board
  // in the pictures.
  if (ScreenshotManager::Instance().NeedLevelScreenShot()) return BeginScreenshots();
  LevelTip::Push();
  _partOpening->Play();
  _botRunner->StartSimulate();
}

void GamePlayerView::BeginScreenshots() {
  _debugView->SetActiveForScreenShot();
  CoroutineUtil::DispatchAfter(SecondsBeforeScreenshots, Bind(this, [this] {
                                 ScreenshotManager::Instance().OnScreenShotViewInitialized(*this);
                               }));
}

void GamePlayerView::SetNextScreenShotData(GameCore::LevelPlayData& board) {
  GamePlayerViewHelper::ClearTileViews();
  _debugView->SetLevel(board);
  // The board is held by reference while its tiles come in and for half a second more, so the
  // caller must keep it alive until OnScreenShotDataReady has been called.
  const Action shown = Bind(this, [&board] { ScreenshotManager::Instance().OnScreenShotDataReady(board); });
  _checkerBoardView->AddTileView(board.TileDatas, true, false,
                                 [shown] { CoroutineUtil::DispatchAfter(SecondsBeforeScreenshot, shown); });
}

void GamePlayerView::OnTileClick(GameCore::TileData& tile) {
  GameManager& game = GameManager::Instance();
  // While a strong guide is up, taps on tiles are dropped here, and OnPropClick does the same for
  // props.
  if (_isTileClickDisabled || _guideControl->ShouldShowStrongGuide()) return;
  if (game.GetPartStatus() != PartStatus::OnGoing) return;
  // Turns away a tap that arrives while this one is being handled. It ends with this method and
  // not with the replay, so the player can tap on while earlier tiles still fly.
  const Engine::ScopedValue tapping(_isTileClickDisabled, true);

  TellOthers([this] {
    if (!std::exchange(_tileFirstClickFinished, true)) _plugins->OnFirstClick();
    _guideControl->OnClickTile();
  });
  // The rules settle the tap here, before anything moves on the screen. What follows only shows or
  // reports the result.
  GameCore::ActionList actions = game.OnClickTile(tile).Actions;
  TellOthers([&] {
    _userActionRecorder.OnClickTileFinished(actions);
    HandleHighPressureStatus();
  });
  // Keeps its own copy of the actions, as the list itself is moved into ShowActions below. It runs
  // when the replay has come to rest.
  const Action finished = Bind(this, [this, actions] {
    _guideControl->SetShouldShowStrongGuide(false);
    _botRunner->OnClickTileFinished(actions);
    CheckNow();
  });
  ShowActions(std::move(actions), finished);
  _bottomView->UpdateView();
}

// Coins that fall count at once, whatever still flies.
void GamePlayerView::ShowActions(GameCore::ActionList actions, Action finished) {
  for (const auto& action : actions) {
    const auto* prize = dynamic_cast<const GameCore::AcquireAssetActionModel*>(action.get());
    // Two coin prizes of 5 and 3 raise _coins by 8 before the replay begins. Other assets are
    // replayed but not added here.
    if (prize && prize->AssetId == static_cast<int>(AssetEnum::coin)) _coins += prize->AssetCount;
  }
  // The list is given away in this call, so it has to come after the loop that counts the coins.
  _actionHandler.HandleActions(std::move(actions), *_service, std::move(finished),
                               Bind(this, &GamePlayerView::OnReplayFailed));
}

void GamePlayerView::OnPropClick(AssetEnum prop) {
  if (_isPropClickDisabled || _guideControl->ShouldShowStrongGuide()) return;
  if (GameManager::Instance().GetPartStatus() != PartStatus::OnGoing) return;
  UseProp(prop, false);
}

void GamePlayerView::OnAutoTestClick() {
  _botRunner->BeginAutoTest(Bind(this, [this](const GameCore::ActionList& actions) {
    ShowActions(actions, Bind(this, &GamePlayerView::CheckNow));
    _bottomView->UpdateView();
  }));
}

void GamePlayerView::SetPropClickDisabled(bool isDisabled) {
  _isPropClickDisabled = isDisabled;
  _bottomView->SetResting(isDisabled);
}

// Rests the prop buttons until the replay is over. There are three ways back: the finished
// callback, OnReplayFailed, and the last line here when the use itself fails under the guard.
void GamePlayerView::UseProp(AssetEnum prop, bool isOfAd) {
  SetPropClickDisabled(true);
  const auto use = [&] {
    TellOthers([this] { _guideControl->OnClickProp(); });
    GameCore::ActionList actions = GameManager::Instance().OnPropClick(prop, isOfAd).Actions;
    TellOthers([&] { _userActionRecorder.OnUsePropFinished(prop, actions); });
    // Captures by value because it runs after this method has returned, whereas the lambda around
    // it is run on the spot by the guard and may use references.
    const Action finished = Bind(this, [this, prop, actions] {
      SetPropClickDisabled(false);
      _botRunner->OnUsePropFinished(prop, actions);
      CheckNow();
    });
    ShowActions(std::move(actions), finished);
    _bottomView->UpdateView();
  };
  if (!LogManager::Guard("a prop cannot be used", "VelmoraView", FatalLevel::P1, use)) SetPropClickDisabled(false);
}

void GamePlayerView::HandleHighPressureStatus() {
  if (!GamePlayerViewHelper::IsHighPressureStatus()) return;
  // With a matching tile at hand the guide points to a tile. Without one the board is a dead end:
  // the progress reached is noted and the guide points to a prop.
  const bool haveSolution = BeginnerGuideHelper::GetMatchingTile().has_value();
  _plugins->OnHighPressure(haveSolution);
  if (!haveSolution) {
    GamePlayerViewHelper::SetFirstDeadEndLevelProgress(
        GameCore::GetLevelProgress(GameManager::Instance().GetDataServices()));
  }
  _guideControl->TrySetShouldShowStrongGuide(haveSolution ? GuideType::Tile : GuideType::Prop);
}

// The rules are ahead of the screen in any case: the player goes on from what they say.
void GamePlayerView::OnReplayFailed() {
  // Lifts the locks that the finished callbacks would have lifted. Without this the prop buttons
  // would go on resting and the strong guide would keep blocking taps.
  SetPropClickDisabled(false);
  _guideControl->SetShouldShowStrongGuide(false);
  CheckNow();
}

void GamePlayerView::ShowMask(bool isShown) {
  // A call that changes nothing stops here. The mask is shared through its instance, so this view
  // hides it only if it has shown it, even when Close and OnDestroyed both ask for that.
  if (std::exchange(_isMasked, isShown) == isShown) return;
  auto* mask = FullScreenClickMask::Instance();
  isShown ? mask->Show() : mask->Hide();
}

// The rules are ahead of the screen: the last match may still be on its way to the bar when an earlier tap comes to
// rest.
void GamePlayerView::CheckNow() {
  // With two taps under way, the first to come to rest finds a count of 1 and leaves the decision
  // to the second, which finds 0. This relies on a replay no longer being counted when its
  // finished callback runs.
  if (_actionHandler.RunningCount() == 0) CheckIfFinished(GameManager::Instance().GetPartStatus());
}

// Reads the rules, so it is already true while the last match still flies. A won part with another
// one behind it does not count.
bool GamePlayerView::HasWon() {
  const GameManager& game = GameManager::Instance();
  return game.GetPartStatus() == PartStatus::Success && !game.HasNextPart();
}

void GamePlayerView::CheckIfFinished(PartStatus status) {
  // Nothing is decided twice once the ending has begun, and a bot that is reviving gets to finish
  // before a full bag counts as lost.
  if (status == PartStatus::OnGoing || _ending.IsBegun() || _botRunner->IsReviving()) return;
  if (status == PartStatus::Success && GameManager::Instance().HasNextPart()) return ShowNextPart();
  // Only a win clears the board. After a loss the tiles stay, since a revive may let the player go
  // on with them.
  if (status == PartStatus::Success) ClearPart();
  _ending.Begin(status);
}

void GamePlayerView::ShowNextPart() {
  TellOthers([this] { OnResult(); });
  // The leftovers are gathered while the services still speak of the part just won. GotoNextPart
  // then makes the next one current, and RefreshPartUI shows it.
  ClearPart();
  GameManager::Instance().GotoNextPart();
  RefreshPartUI();
}

// Skill tiles that nobody needed are left when everything else is matched.
void GamePlayerView::ClearPart() {
  // This is a copy, so adding the tiles of the row and the bag leaves the board's own list
  // unchanged.
  GameCore::TileList left = GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData().TileDatas;
  for (const auto& column : GameManager::GetViewService<GameCore::IStageViewService>().GetStagingTiles()) {
    left.insert(left.end(), column.begin(), column.end());
  }
  for (GameCore::TileData* tile : GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles()) {
    // Tiles in the bag are sent off by the bag's view and also join the list for the common
    // disappearing animation.
    _bagController->GetCurrentBagView().FlyAway(*tile, {});
    left.push_back(tile);
  }
  TileViewHelper::TileDisappearAnimation(left);
}

void GamePlayerView::SettingButtonPressed() {
  const PartStatus status = GameManager::Instance().GetPartStatus();
  if (status == PartStatus::Success || status == PartStatus::Failed) return;
  const auto param = std::make_shared<CorePlaySettingsPopupParam>();
  LevelPopups::Push("CorePlaySettingsPopup", param, Bind(this, [this, param] {
                      // Only hands on the wish to quit. The ending asks the player and decides
                      // what follows.
                      if (param->ShouldQuit) _ending.AskToQuit();
                    }));
}

// --- What the level's ending asks

int GamePlayerView::CollectCoins() {
  _topView->SyncCoinData();
  // Returns the sum kept by ShowActions and not what the counter shows, because coins may still be
  // on their way to it.
  return _coins;
}

void GamePlayerView::OnResult() {
  _userActionRecorder.ReportUserRecord();
  _plugins->OnWillExit();
}

void GamePlayerView::OnBagFull() { _plugins->OnBagFull(); }

void GamePlayerView::HideBars(Action hidden) {
  // Only the top bar reports when it is hidden, so the caller goes on when that bar is done. The
  // other two slide out alongside.
  _topView->PlayHideAnimation(std::move(hidden));
  _bottomView->PlayHideAnimation();
  _bagController->PlayHideAnimation();
}

void GamePlayerView::PlayRevive(GameCore::ReviveResult revive) {
  TellOthers([&] { _userActionRecorder.OnUsePropFinished(revive.ReviveProp, revive.ActionModels); });
  // A revive that could move no tile leaves the bar full: then the question comes again.
  const auto finished = Bind(this, [this, revive] {
    // Comes before CheckNow, so that the bag's unlimited prop can act before the state is judged
    // again.
    _bagController->AutoUseInGameUnlimitedProp({});
    _botRunner->OnUsePropFinished(revive.ReviveProp, revive.ActionModels);
    CheckNow();
  });
  ShowActions(std::move(revive.ActionModels), finished);
}

int GamePlayerView::SecondsPlayed() {
  // Stops the clock for good as far as this view is concerned, so this belongs at the end of the
  // level.
  _pageDuration.Stop();
  return static_cast<int>(_pageDuration.DurationSeconds());
}

void GamePlayerView::Close() {
  // The screenshot run is stopped first, as it would otherwise go on asking this view for boards.
  // The popups are closed before the views behind them are released.
  ScreenshotManager::Instance().Stop();
  HideBanner();
  LevelPopups::CloseAll();
  ReleaseViews();
  auto& lifecycle = QVLifecycleManager::Instance();
  lifecycle.RemoveApplicationToBackgroundOnCurrentThreadAction(Bind(this, &GamePlayerView::ToBackground));
  lifecycle.RemoveApplicationToForegroundOnCurrentThreadAction(Bind(this, &GamePlayerView::ToForeground));
}

// Everything that would reach for a view of this level later on.
void GamePlayerView::ReleaseViews() {
  // Reached from Close and again from OnDestroyed, so each step must bear a second run. The checks
  // for null cover a view that is destroyed before Init has filled these members.
  if (_guideControl) _guideControl->CancelCoroutine();
  _actionHandler.Release();
  if (_partOpening) _partOpening->Stop();
  WeakGuideUiControl::Release();
  GamePlayerViewHelper::ClearTileViews();
  if (_topView) _topView->Release();
  ShowMask(false);
}

void GamePlayerView::OnDestroyed() {
  // Repeated here for a scene that goes away without Close, so that neither the banner nor its
  // delayed start outlives the view.
  HideBanner();
  ReleaseViews();
}

void GamePlayerView::UpdateBg() { _backgroundView->UpdateImage(); }

void GamePlayerView::Skip() {
  GamePlayerViewHelper::ClearTileViews();
  // Reports a success of its own without asking the rules or waiting for replays, as CheckNow
  // would. If there are more parts, the next one is shown; otherwise the ending begins.
  CheckIfFinished(PartStatus::Success);
}

void GamePlayerView::ShowBanner() { IAdverts::Current().ShowBanner(); }

void GamePlayerView::HideBanner() {
  // Takes back a banner that is still waiting for its delay, which would otherwise appear after
  // the level has been left.
  CoroutineUtil::CancelDispatch(Bind(this, &GamePlayerView::ShowBanner));
  IAdverts::Current().HideBanner();
}

void GamePlayerView::OnGameClosing(bool& isHeld) {
  // A win that still waits for its last replay is handed to the ending first, so that the question
  // about closing finds the level already won.
  if (HasWon()) _ending.Win();
  _ending.AskToClose(isHeld);
}

// The last match may still be on its way to the bar.
void GamePlayerView::ToBackground() {
  // CheckNow would wait for the replays, but the game may not come back from the background, so
  // the win is handed over now.
  if (HasWon()) _ending.Win();
  _plugins->ToBackground();
}
void GamePlayerView::ToForeground() { _plugins->ToForeground(); }

}  // namespace GameView
