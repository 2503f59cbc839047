// Whole runs of the level bot, recorded, beside those of the quick automatic player on the same board.

#include <benchmark/benchmark.h>

#include "engine/base/Files.h"
#include "game/core/GameManager.h"
#include "game/core/host/Host.h"
#include "game/core/level/AutoPlayer.h"
#include "game/core/level/LevelInfoUtils.h"
#include "support/TestFolder.h"
#include "tools/bot/run/LevelBotRunnerWithoutView.h"

namespace {

struct RichPlayer : GameCore::HostPlayer {
  RichPlayer() { SetCurrent(this); }
  int GetPropLeftCount(Player::AssetEnum) const override { return 1; }
  int GetTargetCount(Player::AssetEnum) const override { return 1; }
  void UseProp(Player::AssetEnum) override {}
};

template <class Play>
void PlayLevel(benchmark::State& state, const Play& play) {
  static const RichPlayer player;
  Engine::Folders::SetPackage(VELMORA_PACKAGE_FOLDER);
  static const TestSupport::TestFolder records;  // in memory: the wait for the disk is not the bot's
  GameCore::LevelInfo level;
  level.PartInfos = {GameCore::LevelInfoUtils::CreateLevelManually("t0100", 5, 1, 100, 5)};
  for (auto _ : state) {
    state.PauseTiming();
    GameCore::GameManager::Instance().InitGame(level);
    state.ResumeTiming();
    play();
  }
}

void AutoPlayerPlaysALevel(benchmark::State& state) {
  PlayLevel(state, [] { GameCore::AutoPlayer(1).Play(GameCore::GameManager::Instance()); });
}
BENCHMARK(AutoPlayerPlaysALevel)->Unit(benchmark::kMillisecond);

void LevelBotPlaysALevel(benchmark::State& state) {
  PlayLevel(state, [] { Tools::LevelBotRunnerWithoutView().StartRun(); });
}
BENCHMARK(LevelBotPlaysALevel)->Unit(benchmark::kMillisecond);

}  // namespace
