/*
 * Takes a level from its last moment to the next scene, through coroutines that open popups and
 * wait for the answers. Begin leads by way of End to Result, which branches into the win, the
 * offer of a revive or the loss. Run replaces the routine held in _steps. _wonLevel and _isLost
 * settle the outcome, _isBegun keeps a second end from starting, and _isLeft keeps the level from
 * being closed twice. Saving is tried before the result popups open, and a win is tried again when
 * the level closes.
 */
#include "game/view/controller/LevelEnding.h"

#include "engine/base/GameTime.h"
#include "engine/device/AppEvents.h"
#include "foundation/log/FailureGuard.h"
#include "foundation/settings/QVPreferences.h"
#include "foundation/threading/CoroutineUtil.h"
#include "foundation/threading/ResourcesUtil.h"
#include "framework/audio/AudioManager.h"
#include "game/core/GameManager.h"
#include "game/core/level/LevelManager.h"
#include "game/core/service/IReviveViewService.h"
#include "game/core/service/IStatisticViewService.h"
#include "game/view/controller/LevelPopups.h"
#include "game/view/popups/param/PopupLevelFailedParam.h"
#include "game/view/popups/param/PopupLevelPassParam.h"
#include "game/view/popups/param/PopupOutOfSpaceParam.h"
#include "game/view/popups/param/QuitLevelPopupParam.h"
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
using App::IHomeFeatures;
using App::IStoryFeatures;
using App::SceneActions;
using Engine::Action;
using Engine::Routine;
using Engine::Told;
using Foundation::QVPreferences;
using GameCore::GameManager;
using GameCore::LevelManager;
using GameCore::PartStatus;
using Player::AssetEnum;

namespace GameView {

namespace {

constexpr float SecondsBeforeResult = 1;
constexpr float SecondsBeforePassPopup = 0.2f;

// Nothing that fails here may keep the player from the result or in the level.
constexpr Foundation::FailureGuard TryEnding{"a step of the level's end", "VelmoraView", Foundation::FatalLevel::P1};

void ShowInterstitial(const char* placement) {
  TryEnding([placement] { IAdverts::Current().ShowInterstitial(placement); });
}

void PlaySound(const char* key) { Framework::AudioManager::Instance().PlayWithKey(key); }

int Lives() { return Player::Ferrule::RootAttr().life.current_life; }

// Evaluated as an argument of FinishCurrentLevel, so the counts are read before that call starts
// to change anything.
Player::LevelPassUpdateModel PassedLevel() {
  const auto& statistic = GameManager::GetViewService<GameCore::IStatisticViewService>();
  return {statistic.GetLevelDataCount(), statistic.GetLevelTileCount(),
          static_cast<int>(GameManager::Instance().GetLevelInfo().LevelType),
          statistic.GetLevelTileIdCountDictionary()};
}

}  // namespace

// May be called from inside a routine: OfferRevive ends in GiveUp, which runs Lose. A routine that
// finishes without waiting may itself have called Run, so _steps must not be overwritten with its
// finished handle.
void LevelEnding::Run(Routine steps) {
  _steps.Stop();
  const auto started = Foundation::CoroutineUtil::StartCoroutine(std::move(steps));
  if (started.IsRunning()) _steps = started;  // otherwise they have perhaps begun the next ones
}

// A second call does nothing, whatever its status, until Revive or SetBegun resets the flag.
void LevelEnding::Begin(PartStatus status) {
  if (!std::exchange(_isBegun, true)) Run(End(status));
}

// Skips the celebration and the wait of End. A win is still saved, because ShowWin calls Win
// itself.
void LevelEnding::ShowResult(PartStatus status) {
  if (!_isLost && !_isLeft && status != PartStatus::OnGoing) Run(Result(status));
}

Routine LevelEnding::End(PartStatus status) {
  const bool isWon = status == PartStatus::Success;
  ShowInterstitial("interstitial_level_finished");  // as long as the player is at this level: it decides which may come
  if (isWon) {
    // Comes before the wait below, so that a game closed during that second has already tried to
    // save the win.
    Win();
    Framework::AudioManager::Instance().PlayOverMusic("coreplay_win");
    _level.Celebrate();
  } else {
    PlaySound("coreplay_bag_full");
  }
  co_await Engine::Seconds(SecondsBeforeResult);
  co_await Result(status);
}

Routine LevelEnding::Result(PartStatus status) {
  // The settings or the shop may be open. They lead nowhere now.
  LevelPopups::Close("QuitLevelPopup");
  LevelPopups::Close("CorePlaySettingsPopup");
  LevelPopups::Close("BuyPropPopup");  // before the shop, which would uncover it
  LevelPopups::Close("IAPShop");
  if (status == PartStatus::Success) {
    co_await ShowWin();
  } else if (status == PartStatus::Failed) {
    co_await OfferRevive();
  } else {
    GiveUp();
  }
}

// --- Won

void LevelEnding::Win() {
  // End and ShowWin both come here; the second call stops at this line, so coins are not collected
  // twice.
  if (IsDecided()) return;
  // Must be noted before SaveWin, which compares it with the current index to learn whether the
  // save is still due.
  _wonLevel = LevelManager::Instance().GetCurrentLevelIndex();
  _wonCoins = _level.CollectCoins();
  TryEnding([this] { _level.OnResult(); });
  SaveWin();
}

// Does nothing once it is saved.
void LevelEnding::SaveWin() {
  auto& levels = LevelManager::Instance();
  // With level 12 won, a current index of 12 means the save is due and any other that it is done.
  // After a loss _wonLevel is 0, so CloseLevel may call this then too, as long as the current
  // index is above 0.
  if (levels.GetCurrentLevelIndex() != _wonLevel) return;
  // Noted before the level is finished and deleted once that has worked. If the game stops in
  // between, the note of the owed star is left.
  QVPreferences::SetInt(IStoryFeatures::StarOwed, _wonLevel);
  const auto oneWrite = QVPreferences::Gather();
  TryEnding(
      [&] { levels.FinishCurrentLevel(_wonCoins, GameManager::Instance().GetLevelInfo().LevelCoin, PassedLevel()); });
  // The star and the reports below wait for a saved win; CloseLevel makes the next attempt.
  if (levels.GetCurrentLevelIndex() == _wonLevel) return;  // the disk is full
  TryEnding([] {
    QVPreferences::DeleteKey(IStoryFeatures::StarOwed);
    IStoryFeatures::Current().UpdateStarCount(1);
  });
  TryEnding([this] { App::IKeyDataReport::Current().CheckToReportLevelPass(_wonLevel); });
  TryEnding([] { IHomeFeatures::Current().ShowCompletedPassStage(); });
}

Routine LevelEnding::ShowWin() {
  Win();
  // The routine sleeps until HideBars calls hidden; without that call the popup would not come.
  co_await Told([this](Action hidden) { _level.HideBars(hidden); });
  LevelPopups::Close("BuyPropPopup");
  co_await Engine::Seconds(SecondsBeforePassPopup);
  const GameCore::LevelInfo& level = GameManager::Instance().GetLevelInfo();
  const auto param = std::make_shared<PopupLevelPassParam>();
  param->levelCoin = level.LevelCoin;
  param->levelMultiple = level.LevelMultiple;
  co_await Told([&](Action closed) { LevelPopups::Push("LevelPassPopup", param, closed); });
  // PlayAnew opens the player's current level, which is a new one once the win is saved. If the
  // save failed it is the same level again, and so is a trial.
  param->IsClickedContinue ? PlayAnew() : Leave();
}

// --- The bar is full

Routine LevelEnding::OfferRevive() {
  const auto param = std::make_shared<PopupOutOfSpaceParam>();
  param->ReviveNumber = _reviveNumber;
  const auto ask = [&param] {
    param->IsClickedContinue = false;  // the popup may be closed without an answer
    return Told([&param](Action closed) { LevelPopups::Push("OutOfSpacePopup", param, closed); });
  };
  // Kept in a variable so that OnBagFull runs between the asking and the wait for the answer.
  const Engine::Wait answered = ask();
  TryEnding([this] { _level.OnBagFull(); });
  co_await answered;
  while (param->IsClickedContinue && !Pay(param->AssetEnum)) co_await ask();
  // The loop ends with a refusal or with a payment, so a true IsClickedContinue means paid here.
  // Continue without enough to pay asks again; closing that popup leaves false and leads to
  // GiveUp.
  param->IsClickedContinue ? Revive(param->AssetEnum) : GiveUp();
}

bool LevelEnding::Pay(AssetEnum revive) {
  bool isPaid = true;  // also when somebody who hears of it fails
  TryEnding([&] { isPaid = Player::Ferrule::DoAction("level_recover", revive); });
  return isPaid;
}

void LevelEnding::Revive(AssetEnum revive) {
  const bool isLadder = Player::ClientConfig::GameBoolValue("bag_spring_gradient_price_switch", false);
  // The next OfferRevive hands this number to its popup: 0 at the first offer, 1 after one paid
  // revive. It stays as it is while the switch is off.
  if (isLadder && Player::IsPaidRevive(revive)) ++_reviveNumber;
  auto result = GameManager::GetViewService<GameCore::IReviveViewService>().TryRevive(revive);
  // A successful revive reopens the level's end, so that Begin works when the bar fills up again.
  _isBegun = !result.Success;
  if (result.Success) _level.PlayRevive(std::move(result));
}

// --- Lost

void LevelEnding::GiveUp() {
  // A late answer to the quit question cannot turn a win into a loss, nor count a loss twice.
  if (IsDecided()) return;
  SaveLoss();
  // The old value of _isBegun becomes WasClose: true when the bar was full and a revive was
  // refused, false when the player quits in the middle of a level.
  Run(Lose(std::exchange(_isBegun, true)));
}

void LevelEnding::SaveLoss() {
  // Set before the guarded steps, so that the level counts as decided even if one of them fails.
  _isLost = true;
  TryEnding([this] { _level.OnResult(); });
  TryEnding([] { LevelManager::Instance().FailedCurrentLevel(); });
}

Routine LevelEnding::Lose(bool wasClose) {
  PlaySound("coreplay_fail");
  constexpr auto source = App::PreGamePopupSource::Level_failed;
  auto& home = IHomeFeatures::Current();
  home.SetEnterGamePlayerSource(source);
  const auto param = std::make_shared<PopupLevelFailedParam>();
  param->WasClose = wasClose;
  // Either popup leaves its answer in param and ends in closed, so the code below need not know
  // which one was shown.
  co_await Told([&](Action closed) {
    if (!home.IsPreGamePopupOn()) return LevelPopups::Push("LevelFailedPopup", param, closed);
    home.PushPreGamePopup(source, [param, closed](bool isAgain) {
      param->IsClickedTryAgain = isAgain;
      closed();
    });
  });

  bool isAgain = param->IsClickedTryAgain;
  ShowInterstitial(isAgain ? "interstitial_level_try_again" : "interstitial_level_quit");
  if (isAgain && Lives() <= 0) {
    co_await Told([&](Action closed) { home.PushNoMoreLifePopup(closed); });
    // Read again, since lives may have been added while the popup was open. From 0 to 1 the level
    // is played anew; still 0 leads home.
    isAgain = Lives() > 0;
  }
  isAgain ? PlayAnew() : Leave();
}

void LevelEnding::AskToQuit() { AskToQuit(&LevelEnding::GiveUp); }

// One question serves two ways out: quit is GiveUp from the level's own button and CloseGame when
// the game is being closed.
void LevelEnding::AskToQuit(void (LevelEnding::*quit)()) {
  const auto param = _quitQuestion = std::make_shared<QuitLevelPopupParam>();
  LevelPopups::Push("QuitLevelPopup", param, Bind(this, [this, param, quit] {
                      // Cleared before quit runs and also after a no, so that a later AskToClose
                      // asks afresh.
                      _quitQuestion = nullptr;
                      if (param->CloseWithQuitButtonPressed) (this->*quit)();
                    }));
}

void LevelEnding::AskToClose(bool& isHeld) {
  // Leaves isHeld untouched, so this level does not hold up the closing. A decided trial goes on
  // and is closed through CloseGame.
  if (_isLeft || (IsDecided() && !GameManager::Instance().GetLevelInfo().IsTrial)) return;
  isHeld = true;
  if (IsDecided()) return CloseGame();
  if (_quitQuestion && _quitQuestion->IsCovered) LevelPopups::Close("QuitLevelPopup");  // it comes again on top
  if (!_quitQuestion) return AskToQuit(&LevelEnding::CloseGame);
  constexpr double SecondsToRead = 1;
  const auto& shownSince = _quitQuestion->ShownSince;
  // Shown at 10.0 s, the question ignores a second close at 10.4 and takes one at 11.0 as a yes.
  // While ShownSince is empty, closing is held.
  if (shownSince && Engine::GameTime::RealNow() - *shownSince >= SecondsToRead) CloseGame();
}

// Whatever lies below the level may have a question of its own.
void LevelEnding::CloseGame() {
  // SaveLoss and not GiveUp, which would start Lose and its popups while the game closes.
  if (!IsDecided()) SaveLoss();
  // Stops the ending where it stands, so that it opens no further popup during the way out.
  _steps.Stop();
  Leave();
  Engine::AppEvents::Instance().Close();
}

// --- Left

void LevelEnding::PlayAnew() {
  // False means another way out was taken first; a second change of scene must not follow.
  if (!CloseLevel()) return;
  const GameCore::LevelInfo& played = GameManager::Instance().GetLevelInfo();
  if (played.IsTrial) return SceneActions::GotoNextGameScene(played);
  // Asked after CloseLevel, whose renewed save may have moved the current level on. An empty
  // result sends the player home with a notice.
  if (const auto next = LevelManager::Instance().GetCurrentLevelId()) return SceneActions::GotoNextGameScene(*next);
  SceneActions::BackToHomeScene();
  SceneActions::TellThatNoLevelIsLeft();
}

void LevelEnding::LeaveFor(const GameCore::LevelInfo& level) {
  if (CloseLevel()) SceneActions::GotoNextGameScene(level);
}

void LevelEnding::Leave() {
  if (CloseLevel()) SceneActions::BackToHomeScene();
}

bool LevelEnding::CloseLevel() {
  // Set before the work, so that a call coming back from one of the steps below is turned away.
  // The steps are guarded one by one: a failure in Close still lets the play time be recorded and
  // the scene change.
  if (std::exchange(_isLeft, true)) return false;
  TryEnding([this] { SaveWin(); });  // again, in case the disk was full
  TryEnding([this] { _level.Close(); });
  TryEnding([this] {
    const auto oneWrite = QVPreferences::Gather();
    Remote::ActiveUserLog::UpdateData(_level.SecondsPlayed());
    Remote::ActiveUserLog::ActiveUserLifetime();
    App::IKeyDataReport::Current().CheckToReportGameDuration(Remote::ActiveUserLog::LCumulativeime);
  });
  Foundation::ResourcesUtil::UnloadUnusedAsset();
  return true;
}

}  // namespace GameView
