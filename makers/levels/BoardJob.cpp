/*
 * Derives a job's number and its mark, which joins the readable recipe with eight characters of a
 * hash over outline, specials and difficulties.
 */
#include "makers/levels/BoardJob.h"

#include "foundation/data/Crypto.h"

namespace LevelMaker {

// Skips the first character: "t0100" gives 100. Without digits after it, std::stoul throws.
uint32_t BoardJob::Number() const { return std::stoul(TemplateId.substr(1)); }

std::string BoardJob::Mark() const {
  std::string all = Board.ToText();
  for (const std::string& row : Board.Outline.Rows) all += "\n" + row;
  for (const Special& special : Board.Specials) {
    for (int number : {special.Tile, special.Debuff, special.Count}) all += " " + std::to_string(number);
  }
  for (const auto& [levelId, difficulty] : Levels) {
    for (int number : {difficulty.Kinds, difficulty.Lowest, difficulty.Highest}) all += " " + std::to_string(number);
  }
  return Board.ToText() + " " + Foundation::Crypto::Md5(all).substr(0, 8);
}

}  // namespace LevelMaker
