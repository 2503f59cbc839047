#include "makers/levels/VariantChooser.h"

#include <algorithm>

#include "game/core/board/LevelPlayData.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "game/core/level/AutoPlayer.h"
#include "game/core/level/LevelInfo.h"
#include "game/core/variant/LevelDupParameter.h"
#include "makers/levels/LevelRules.h"

namespace LevelMaker {

std::vector<Variant> VariantChooser::Choose(const LevelPlan::Difficulty& difficulty) {
  std::vector<Variant> found;
  int kinds = difficulty.Kinds;
  for (int attempt = 0; attempt < 5 && std::ssize(found) < Wanted; ++attempt) {
    const auto played = PlayAll(kinds);
    if (played.empty()) break;
    int sum = 0;
    for (const Variant& variant : played) {
      sum += variant.WinRate;
      if (variant.WinRate >= difficulty.Lowest && variant.WinRate <= difficulty.Highest) found.push_back(variant);
    }
    const bool isTooHard = sum / std::ssize(played) < (difficulty.Lowest + difficulty.Highest) / 2;
    kinds += isTooHard ? -1 : 1;
  }
  if (std::ssize(found) < Wanted) return {};

  std::ranges::stable_sort(found, {}, &Variant::WinRate);
  std::vector<Variant> chosen;
  for (int i = 0; i < Wanted; ++i) chosen.push_back(found[i * (found.size() - 1) / (Wanted - 1)]);
  return chosen;
}

std::vector<Variant> VariantChooser::PlayAll(int kinds) {
  // Only large seeds start the part's random numbers well apart.
  constexpr int SeedStep = 1000003, SeedCount = 2146;
  const bool hasSecondFamily = std::ranges::any_of(
      _board.LevelData, [](const auto& tile) { return tile.TileId == GameCore::TileTypeValues::RandomIdB; });
  std::vector<Variant> variants;
  for (int i = 0; i < Seeds; ++i) {
    const int seed = SeedStep * (1 + _dice.Below(SeedCount));
    const std::string text = std::to_string(kinds) + "|" + std::to_string(seed) + "|100|" +
                             std::to_string(hasSecondFamily ? std::max(2, kinds / 2) : 1);
    if (!FindFault(_board, text).empty()) return {};
    variants.push_back({text, WinRate(text)});
  }
  return variants;
}

int VariantChooser::WinRate(const std::string& text) {
  const GameCore::LevelPlayData authored(_board);
  const auto parameter = std::make_shared<GameCore::LevelDupParameter>(0, "", text);
  const auto board = GameCore::LevelDupGenerator().GetRandomLevelPlayData(authored, *parameter);
  board->DupParameter = parameter;

  int wins = 0;
  for (int game = 0; game < Games; ++game) {
    std::vector<std::unique_ptr<GameCore::LevelPlayData>> boards;
    boards.push_back(board->Clone());
    _game.InitGame({}, std::move(boards));
    wins += GameCore::AutoPlayer(game).Play(_game);
  }
  return wins * 100 / Games;
}

}  // namespace LevelMaker
