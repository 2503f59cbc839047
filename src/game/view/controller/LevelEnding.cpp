#include "game/view/controller/LevelEnding.h"

#include "foundation/log/LogManager.h"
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
using App::SceneActions;
using Foundation::CoroutineUtil;
using Foundation::QVPreferences;
using GameCore::GameManager;
using GameCore::LevelManager;
using GameCore::PartStatus;
using Player::AssetEnum;

namespace GameView {

namespace {

// The won level whose star is not given yet. After a kill the story gives it at the next start.
constexpr const char* StarOwed = "star_owed_for_level";
constexpr float SecondsBeforeResult = 1;
constexpr float SecondsBeforePassPopup = 0.2f;

// Nothing that fails here may keep the player from the result or in the level.
template <class Work>
bool Try(Work&& work) {
  return Foundation::LogManager::Guard("a step of the level's end", "VelmoraView", Foundation::FatalLevel::P1, work);
}

void ShowInterstitial(const char* placement) {
  Try([placement] { IAdverts::Current().ShowInterstitial(placement); });
}

void PlaySound(const char* key) { Framework::AudioManager::Instance().PlayWithKey(key); }

int Lives() { return Player::Ferrule::RootAttr().life.current_life; }

Player::LevelPassUpdateModel PassedLevel() {
  const auto& statistic = GameManager::GetViewService<GameCore::IStatisticViewService>();
  return {statistic.GetLevelDataCount(), statistic.GetLevelTileCount(),
          static_cast<int>(GameManager::Instance().GetLevelInfo().LevelType),
          statistic.GetLevelTileIdCountDictionary()};
}

}  // namespace

void LevelEnding::Begin(PartStatus status) {
  if (_isRecorded || std::exchange(_isBegun, true)) return;
  ShowInterstitial("interstitial_level_finished");
  if (status == PartStatus::Success) {
    Framework::AudioManager::Instance().PlayOverMusic("coreplay_win");
    _level.Celebrate();
  } else {
    PlaySound("coreplay_bag_full");
  }
  CoroutineUtil::DispatchAfter(SecondsBeforeResult, Bind(this, [this, status] { ShowResult(status); }));
}

void LevelEnding::ShowResult(PartStatus status) {
  if (_isRecorded || _isLeft || status == PartStatus::OnGoing) return;  // the player may have given up meanwhile
  // The settings may be open. They lead nowhere now.
  LevelPopups::Close("QuitLevelPopup");
  LevelPopups::Close("CorePlaySettingsPopup");
  if (status == PartStatus::Success) return Win();
  if (status == PartStatus::Disaster) return GiveUp();
  OfferRevive();
  Try([this] { _level.OnBagFull(); });
}

void LevelEnding::Record(const Engine::Action& save) {
  if (std::exchange(_isRecorded, true)) return;
  Try([this] { _level.OnResult(); });
  Try(save);
}

// --- Won

void LevelEnding::Win() {
  const int level = LevelManager::Instance().GetCurrentLevelIndex();
  _saveWin = [level, coins = _level.CollectCoins()] {
    auto& levels = LevelManager::Instance();
    if (levels.GetCurrentLevelIndex() != level) return;  // it is saved
    levels.FinishCurrentLevel(coins, GameManager::Instance().GetLevelInfo().LevelCoin, PassedLevel());
  };
  QVPreferences::SetInt(StarOwed, level);
  const auto oneWrite = QVPreferences::Gather();
  Record(_saveWin);
  Try([] {
    QVPreferences::DeleteKey(StarOwed);
    App::IStoryFeatures::Current().UpdateStarCount(1);
  });
  Try([level] { App::IKeyDataReport::Current().CheckToReportLevelPass(level); });
  Try([] { IHomeFeatures::Current().ShowCompletedPassStage(); });
  _level.HideBars(Bind(this, [this] {
    LevelPopups::Close("BuyPropPopup");
    CoroutineUtil::DispatchAfter(SecondsBeforePassPopup, Bind(this, &LevelEnding::PushPassPopup));
  }));
}

void LevelEnding::PushPassPopup() {
  const GameCore::LevelInfo& level = GameManager::Instance().GetLevelInfo();
  const auto param = std::make_shared<PopupLevelPassParam>();
  param->levelCoin = level.LevelCoin;
  param->levelMultiple = level.LevelMultiple;
  LevelPopups::Push("LevelPassPopup", param,
                    Bind(this, [this, param] { param->IsClickedContinue ? PlayAnew() : Leave(); }));
}

// --- The bar is full

void LevelEnding::OfferRevive() {
  const auto param = std::make_shared<PopupOutOfSpaceParam>();
  param->ReviveNumber = _reviveNumber;
  LevelPopups::Push("OutOfSpacePopup", param,
                    Bind(this, [this, param] { param->IsClickedContinue ? Revive(param->AssetEnum) : GiveUp(); }));
}

void LevelEnding::Revive(AssetEnum revive) {
  bool isPaid = true;  // also when somebody who hears of it fails
  Try([&] { isPaid = Player::Ferrule::DoAction("level_recover", revive); });
  if (!isPaid) return OfferRevive();
  const bool isLadder = Player::ClientConfig::GameBoolValue("bag_spring_gradient_price_switch", false);
  if (isLadder && Player::IsPaidRevive(revive)) ++_reviveNumber;
  auto result = GameManager::GetViewService<GameCore::IReviveViewService>().TryRevive(revive);
  _isBegun = !result.Success;
  if (result.Success) _level.PlayRevive(std::move(result));
}

// --- Lost

void LevelEnding::GiveUp() {
  Record([] { LevelManager::Instance().FailedCurrentLevel(); });
  PlaySound("coreplay_fail");
  ShowFailedPopup();
}

void LevelEnding::ShowFailedPopup() {
  auto& home = IHomeFeatures::Current();
  home.SetEnterGamePlayerSource(App::PreGamePopupSource::Level_failed);
  if (home.IsPreGamePopupOn()) {
    return home.PushPreGamePopup(App::PreGamePopupSource::Level_failed, Bind(this, &LevelEnding::TryAgainOrLeave));
  }
  const auto param = std::make_shared<PopupLevelFailedParam>();
  param->WasClose = _isBegun;
  LevelPopups::Push("LevelFailedPopup", param,
                    Bind(this, [this, param] { TryAgainOrLeave(param->IsClickedTryAgain); }));
}

void LevelEnding::TryAgainOrLeave(bool isAgain) {
  ShowInterstitial(isAgain ? "interstitial_level_try_again" : "interstitial_level_quit");
  if (!isAgain) return Leave();
  Lives() > 0 ? PlayAnew() : OfferLives();
}

void LevelEnding::OfferLives() {
  IHomeFeatures::Current().PushNoMoreLifePopup(Bind(this, [this] { Lives() > 0 ? PlayAnew() : Leave(); }));
}

void LevelEnding::AskToQuit() {
  const auto param = std::make_shared<QuitLevelPopupParam>();
  LevelPopups::Push("QuitLevelPopup", param, Bind(this, [this, param] {
                      if (param->CloseWithQuitButtonPressed) GiveUp();
                    }));
}

// --- Left

void LevelEnding::PlayAnew() {
  if (!CloseLevel()) return;
  const auto level = LevelManager::Instance().GetCurrentLevelId();
  if (level) return SceneActions::GotoNextGameScene(*level);
  SceneActions::BackToHomeScene();
  SceneActions::TellThatNoLevelIsLeft();
}

void LevelEnding::Leave() {
  if (CloseLevel()) SceneActions::BackToHomeScene();
}

bool LevelEnding::CloseLevel() {
  if (std::exchange(_isLeft, true)) return false;
  if (_saveWin) Try(_saveWin);  // again, in case the disk was full
  Try([this] { _level.Close(); });
  Try([this] {
    const auto oneWrite = QVPreferences::Gather();
    Remote::ActiveUserLog::UpdateData(_level.SecondsPlayed());
    Remote::ActiveUserLog::ActiveUserLifetime();
    App::IKeyDataReport::Current().CheckToReportGameDuration(Remote::ActiveUserLog::LCumulativeime);
  });
  Foundation::ResourcesUtil::UnloadUnusedAsset();
  return true;
}

}  // namespace GameView
