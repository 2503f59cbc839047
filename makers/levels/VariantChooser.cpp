/*
 * Searches by trial. FindKinds moves the number of kinds towards the wanted win rate with a few
 * games for each seed; ChooseOf then plays more games at that number and keeps the variants in
 * range. Both draw from NextVariant, which walks on through one shuffled list of seeds, so that a
 * result depends on the calls before it. Shuffle, hops and player are all seeded with fixed
 * numbers, not with chance.
 */
#include "makers/levels/VariantChooser.h"

#include <algorithm>
#include <cstdlib>
#include <memory>
#include <numeric>
#include <stdexcept>

#include "engine/base/RandomSource.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "game/core/level/AutoPlayer.h"
#include "game/core/level/LevelInfo.h"
#include "game/core/service/BagService.h"
#include "game/core/variant/LevelDupParameter.h"
#include "makers/levels/LevelRules.h"

namespace LevelMaker {

namespace {

// In place of the platform's random numbers, by which rabbits hop: a board shall be as hard on every machine.
class SteadyRandom : public Engine::RandomSource {
 public:
  // Puts itself in place as the current source, so it has to live as long as the game that draws
  // from it.
  explicit SteadyRandom(uint32_t seed) : _dice(seed) { SetCurrent(this); }
  uint32_t Below(uint32_t bound) override { return bound == 0 ? 0 : _dice.Below(static_cast<int>(bound)); }

 private:
  Dice _dice;
};

}  // namespace

VariantChooser::VariantChooser(const GameCore::LevelSaveData& board, uint32_t seed, std::vector<int> wantedPictures)
    : _board(board),
      _wantedPictures(std::move(wantedPictures)),
      _hasSecondFamily(std::ranges::any_of(
          board.LevelData, [](const auto& tile) { return tile.TileId == GameCore::TileTypeValues::RandomIdB; })),
      _seeds(LargestSeed) {
  // Each seed from 1 to 1000 is there once, so none comes again before all have been used.
  std::iota(_seeds.begin(), _seeds.end(), 1);
  Dice(seed).Shuffle(_seeds);
}

std::vector<Variant> VariantChooser::Choose(const LevelPlan::Difficulty& difficulty) {
  const int kinds = FindKinds(difficulty);
  const auto chosen = ChooseOf(kinds, difficulty);
  // Where hardly any of them is hard enough, one more kind helps.
  return kinds > 0 && chosen.empty() ? ChooseOf(kinds + 1, difficulty) : chosen;
}

std::vector<Variant> VariantChooser::ChooseOf(int kinds, const LevelPlan::Difficulty& difficulty) {
  constexpr int Seeds = 45;
  // With 100 the check for too many wins can never stop a variant, so easy ones are played to the
  // end and kept in reserve.
  const int highest = difficulty.MayBeEasier ? 100 : difficulty.Highest;
  std::vector<Variant> chosen, easier;
  for (int i = 0; kinds > 0 && i < Seeds && std::ssize(chosen) < Wanted; ++i) {
    const std::string text = NextVariant(kinds);
    if (!FindFault(_board, text).empty()) return {};
    // Gives up as soon as the range is out of reach. With 40 to 60 per cent of 20 games, 12 wins
    // or 12 losses are still fine; the 13th of either ends it.
    const int wins = Wins(text, Games, [&](int won, int lost) {
      return won * 100 > highest * Games || lost * 100 > (100 - difficulty.Lowest) * Games;
    });
    if (wins < 0) continue;
    const int rate = wins * 100 / Games;
    (rate > difficulty.Highest ? easier : chosen).push_back({text, rate});
  }
  // The reserve only fills up what is missing. It is empty unless easier ones are allowed, since
  // Wins has answered -1 for them otherwise.
  while (std::ssize(chosen) < Wanted && !easier.empty()) {
    chosen.push_back(easier.back());
    easier.pop_back();
  }
  if (std::ssize(chosen) < Wanted) return {};
  std::ranges::stable_sort(chosen, {}, &Variant::WinRate);
  return chosen;
}

int VariantChooser::FindKinds(const LevelPlan::Difficulty& difficulty) {
  constexpr int Farthest = 10, Seeds = 10, GamesOfEach = 3;
  // Two tiles of each fill the bar; with fewer kinds nobody could lose.
  const int fewest = std::min(difficulty.Kinds, GameCore::BagService::BagMaxCount / 2 + 1);
  int kinds = difficulty.Kinds;
  for (int lastStep = 0; std::abs(kinds - difficulty.Kinds) <= Farthest && kinds >= fewest; kinds += lastStep) {
    int wins = 0;
    for (int i = 0; i < Seeds; ++i) {
      const std::string text = NextVariant(kinds);
      if (!FindFault(_board, text).empty()) return 0;
      wins += Wins(text, GamesOfEach);
    }
    const int rate = wins * 100 / (Seeds * GamesOfEach);
    const int step = rate < difficulty.Lowest ? -1 : rate > difficulty.Highest ? 1 : 0;
    // Turning back means that the range lies between two numbers. If 8 kinds are too easy and 9
    // too hard, the search ends with 9 instead of going to and fro.
    if (step == 0 || step == -lastStep) return kinds;
    lastStep = step;
  }
  // The board was still too easy at the last step. Where that is allowed, the number just past the
  // farthest is taken: 19 for a wanted 8.
  return kinds > difficulty.Kinds && difficulty.MayBeEasier ? kinds : 0;
}

std::string VariantChooser::NextVariant(int kinds) {
  // The second family gets half as many kinds, but at least two; without such tiles the number is
  // 1.
  const std::string kindsOfB = std::to_string(_hasSecondFamily ? std::max(2, kinds / 2) : 1);
  const auto isWanted = [&](const GameCore::TileData* tile) {
    return std::ranges::find(_wantedPictures, tile->GetTileId()) != _wantedPictures.end();
  };
  for (int i = 0; i < LargestSeed; ++i) {
    const int seed = _seeds[_nextSeed++ % _seeds.size()];
    // For 8 kinds, seed 417 and two families this reads "8|417|100|4".
    const std::string text = std::to_string(kinds) + "|" + std::to_string(seed) + "|100|" + kindsOfB;
    // The pictures are known only once the board is generated, so each seed that is passed over
    // costs a whole board.
    if (std::ranges::any_of(BoardOf(text)->TileDatas, isWanted)) return text;
  }
  throw std::runtime_error("no variant shows one of the wanted pictures");
}

std::unique_ptr<GameCore::LevelPlayData> VariantChooser::BoardOf(const std::string& text) const {
  const auto parameter = std::make_shared<GameCore::LevelDupParameter>(0, "", text);
  auto board = GameCore::LevelDupGenerator().GetRandomLevelPlayData(GameCore::LevelPlayData(_board), *parameter);
  board->DupParameter = parameter;
  return board;
}

// Games that the automatic player wins; -1 when it had enough of them before the end.
int VariantChooser::Wins(const std::string& text, int games, const std::function<bool(int, int)>& isEnough) {
  const auto board = BoardOf(text);
  int wins = 0;
  for (int game = 0; game < games; ++game) {
    std::vector<std::unique_ptr<GameCore::LevelPlayData>> boards;
    // Each game gets its own copy, as playing changes the board.
    boards.push_back(board->Clone());
    // The game number seeds hops and player alike, so that all variants are measured with the same
    // series of seeds.
    const SteadyRandom hops(game);
    _game.InitGame({}, std::move(boards));
    wins += GameCore::AutoPlayer(game).Play(_game);
    if (isEnough && isEnough(wins, game + 1 - wins)) return -1;
  }
  return wins;
}

}  // namespace LevelMaker
