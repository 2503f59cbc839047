/*
 * Runs a batch as one coroutine: it waits for the launch, expands the table into variants, clears
 * what earlier batches left, plays the variants in order and hands over to LevelBotBatchUtil for
 * the result. Each run sets up the game anew and then lets a runner without a view play it. The
 * magnets are granted once, before the first run, and have to last for the whole batch.
 */
#include "tools/bot/batch/LevelBotBatchRunManager.h"

#include "foundation/log/LogManager.h"
#include "foundation/settings/QVPreferences.h"
#include "framework/data/launch/LaunchManager.h"
#include "game/core/GameManager.h"
#include "player/Ferrule.h"
#include "tools/ToolPlayer.h"
#include "tools/bot/LevelBotConfig.h"
#include "tools/bot/LevelBotUtils.h"
#include "tools/bot/batch/LevelBotBatchUtil.h"
#include "tools/bot/run/LevelBotRunnerWithoutView.h"

namespace Tools {

using Foundation::FatalLevel;
using Foundation::LogManager;

namespace {
constexpr float SecondsBeforeFirstRun = 0.2f;
}  // namespace

Engine::Routine LevelBotBatchRunManager::RunBatch() {
  co_await Engine::Until(Framework::LaunchManager::AllDone);
  const LevelInfos variants = AutoRunBotLevelInfoHelper::GetAutoRunLevelInfos();
  // Leaving here, before the cleaning below, keeps the output and the recorded steps of the last
  // batch when the table yields nothing.
  if (variants.empty()) {
    LevelBotUtils::LogFatal("Please check autobot.csv");
    LevelBotUtils::LogFatal("Batch run fail, msg: autobot.csv is empty or error");
    co_return;
  }
  LevelBotBatchUtil::CleanOutputDir();
  LevelBotBatchUtil::ForgetEarlierRuns();
  LevelBotConfig::SetIsInLevelBotMode(true);
  FillProfile(variants);
  int left = static_cast<int>(variants.size());
  _infoView->Init(left);
  co_await Engine::Seconds(SecondsBeforeFirstRun);
  for (const AutoRunBotLevelInfo& variant : variants) {
    // The view gets the count before it is lowered: 3 variants show 3, 2 and 1 left, and the call
    // after the loop shows 0.
    _infoView->UpdateUi(left--, variant);
    for (int run = 0; run < variant.PlayTimes; ++run) {
      // Waiting before each run gives the view a frame in which to show its text.
      co_await Engine::EndOfFrame();
      LogManager::Guard("LevelBot Fatal Error: Batch run fail, msg: RunNextLevelFail", LevelBotUtils::LogModule,
                        FatalLevel::P1, [&] { RunNextLevel(variant); });
    }
  }
  _infoView->UpdateUi(left, variants.back());
  LogManager::Guard("The batch's result cannot be shown", LevelBotUtils::LogModule, FatalLevel::P1,
                    LevelBotBatchUtil::PostAutoBotDiagram);
}

void LevelBotBatchRunManager::FillProfile(const LevelInfos& variants) {
  int runs = 0;
  for (const AutoRunBotLevelInfo& variant : variants) runs += variant.PlayTimes;
  ToolPlayer::UnlockProps();
  // Variants with 3 and 5 PlayTimes make 8 runs, so 8 times MaxUsePropCount magnets are granted.
  Player::Ferrule::DoAction("gain_reward", std::to_string(static_cast<int>(Player::AssetEnum::magneto)) + "_" +
                                               std::to_string(runs * LevelBotRunnerWithoutView::MaxUsePropCount));
}

void LevelBotBatchRunManager::RunNextLevel(const AutoRunBotLevelInfo& variant) {
  // Any value but 1 is stored as 0. The setting stays after the run, and LevelBotPanel reads the
  // same key.
  Foundation::QVPreferences::SetInt(LevelBotConfig::KeyLevelBotExpandOneInBag, variant.ExpandOneInBag == 1 ? 1 : 0);
  GameCore::GameManager::Instance().InitGame(AutoRunBotLevelInfoHelper::ParseAutoRunLevelInfo(variant));
  LevelBotRunnerWithoutView().StartRun();
}

}  // namespace Tools
