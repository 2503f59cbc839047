/*
 * Reads plan.json and the drawings once, and works out the recipes of all levels in the
 * constructor; afterwards the plan is only asked. Lessons come first, then rounds of five levels,
 * with a showpiece in place of the last level of every second round. Outlines are handed out in
 * level order and remember their last use, so another tile count early in the plan can change the
 * outlines of later levels. The specials come from dice seeded by level and part, so they do not
 * depend on other levels' rolls.
 */
#include "makers/levels/LevelPlan.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Describe.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "makers/levels/Dice.h"

namespace LevelMaker {

using Player::DDAType;
using Player::LevelType;

namespace {

// Of the outlines that carry so many tiles well, the one that was not seen for the longest time. Hard boards are steep:
// on a flat one too many tiles are free at once.
const Drawing& TakeOldest(auto& outlines, int tiles, int use, bool isSteep) {
  // Tiles on the board per hundred tiles of the outline. With an outline of 40, 64 tiles are 160
  // percent and fit a flat board, 72 are 180 and fit a steep one too, and 90 are 225 and fit
  // neither.
  constexpr int MostPercent = 210;
  const int fewestPercent = isSteep ? 175 : 150;
  auto* oldest = &outlines.front();
  // Until something fits, oldest is a mere placeholder whose LastUse must not count. Among
  // outlines used equally long ago the earlier one in the list wins.
  bool isFitting = false;
  for (auto& outline : outlines) {
    const int percent = tiles * 100 / outline.Drawn.Tiles();
    if (percent < fewestPercent || percent > MostPercent || (isFitting && outline.LastUse >= oldest->LastUse)) continue;
    oldest = &outline;
    isFitting = true;
  }
  if (!isFitting) throw std::runtime_error("no outline fits " + std::to_string(tiles) + " tiles");
  oldest->LastUse = use;
  return oldest->Drawn;
}

const Drawing& DrawingOf(int level, const std::vector<Drawing>& drawings, int index) {
  if (index >= std::ssize(drawings)) throw std::runtime_error("nothing is drawn for level " + std::to_string(level));
  return drawings[index];
}

}  // namespace

LevelPlan::LevelPlan(const std::filesystem::path& folder) {
  const auto json = Engine::Files::ReadText(folder / "plan.json");
  if (!json || !Engine::ReadInto(Engine::Json::Parse(*json), *this)) {
    throw std::runtime_error("there is no sound plan in " + folder.string());
  }
  _layerings = Drawing::Read(folder / "drawings/layerings.txt");
  const auto lessons = Drawing::Read(folder / "drawings/lessons.txt");
  const auto showpieces = Drawing::Read(folder / "drawings/showpieces.txt");
  std::vector<Outline> outlines;
  for (Drawing& drawing : Drawing::Read(folder / "drawings/outlines.txt")) outlines.push_back({std::move(drawing)});

  // Levels have to be added in ascending order without a gap, since BoardsOf finds level n at
  // index n - 1.
  for (int level = 1; level <= _levels; ++level) {
    if (IsLesson(level)) {
      _boards.push_back({{_lessons[level - 1].Tiles, DrawingOf(level, lessons, level - 1), SpecialsOf(level, 0)}});
      continue;
    }
    auto& boards = _boards.emplace_back();
    const bool isShowpiece = level % ShowpieceEvery == 0;
    if (isShowpiece && level >= _twoPartsFrom) {
      boards.push_back({_firstPartTiles, TakeOldest(outlines, _firstPartTiles, level, false), SpecialsOf(level, 1)});
    }
    if (isShowpiece) {
      const Drawing& drawing = DrawingOf(level, showpieces, level / ShowpieceEvery - 1);
      // Nine fifths of the drawing, rounded down to a multiple of three: 54 drawn tiles give 97,
      // then 96. DrawingOf gets index 0 for level 10 and 1 for level 20.
      boards.push_back({drawing.Tiles() * 9 / 5 / 3 * 3, drawing, SpecialsOf(level, 0)});
    } else {
      const int tiles = At(level, _tiles).at(level % Round);
      boards.push_back(
          {tiles, TakeOldest(outlines, tiles, level, TypeOf(level) != LevelType::Normal), SpecialsOf(level, 0)});
    }
  }
}

// Searches from the back for the last stage that has begun. The stages must therefore ascend by
// From, and the first must begin no later than the lowest level asked for, because the result is
// used without a check.
const std::vector<int>& LevelPlan::At(int level, const std::vector<Stage>& stages) {
  return std::ranges::find_if(stages.rbegin(), stages.rend(), [&](auto& stage) { return level >= stage.From; })->Values;
}

LevelType LevelPlan::TypeOf(int level) const {
  if (IsLesson(level) || level % Round != Round - 1) return LevelType::Normal;
  // From the lessons' end on, levels ending a round at 4, 14, 19 or 29 are hard, and 9, 24 or 39
  // super hard: these leave 9 when divided by 15.
  return level % (3 * Round) == 2 * Round - 1 ? LevelType::SuperHard : LevelType::Hard;
}

LevelPlan::Difficulty LevelPlan::DifficultyOf(int level) const {
  const LevelType type = TypeOf(level);
  const auto& range = type == LevelType::Hard ? _hard : type == LevelType::SuperHard ? _superHard : _normal;
  const auto between = [&](int Difficulty::*member) {
    const int first = range.at(0).*member, last = range.at(1).*member;
    // Moves in a straight line from the first value to the last and stays there from _hardestFrom
    // on. From 6 to 10 with _hardestFrom 100, level 30 gives 6 + 120 / 100 = 7.
    return first + (last - first) * std::min(level, _hardestFrom) / _hardestFrom;
  };
  Difficulty difficulty{between(&Difficulty::Kinds), between(&Difficulty::Lowest), between(&Difficulty::Highest),
                        type == LevelType::Normal};
  if (IsLesson(level)) {
    difficulty.Kinds = _lessons[level - 1].Kinds;
    difficulty.Highest = 100;
  }
  if (BoardsOf(level).size() > 1) {
    // Both have to be won.
    difficulty.Lowest = (100 + difficulty.Lowest) / 2;
    difficulty.Highest = (100 + difficulty.Highest) / 2;
  }
  return difficulty;
}

DDAType LevelPlan::DDATypeOf(int level) const {
  if (level < _adjustedFrom || level % 3 == 0) return DDAType::Normal;
  return level % 3 == 1 ? DDAType::Exam : DDAType::DDA;
}

std::vector<Special> LevelPlan::SpecialsOf(int level, int part) const {
  std::vector<Special> specials, known;
  for (const Special& novelty : _novelties) {
    // The new thing stands alone at first, and comes back twice soon after.
    if (level == novelty.From) return {novelty};
    if (level == novelty.From + 2 || level == novelty.From + 3) specials.push_back(novelty);
    if (level > novelty.From) known.push_back(novelty);
  }
  if (IsLesson(level)) return specials;

  // Twice the level plus the part gives each board its own seed: level 12 has 24 and 25, level 13
  // starts at 26.
  Dice dice(2 * level + part);
  dice.Shuffle(known);
  int chance = dice.Below(100);
  size_t count = 0;
  // The mix holds the percentages for no special, one, two and so on. With 30, 50, 20 a roll of 65
  // passes the 30, leaves 35, stops at the 50 and gives one. Recent novelties count towards this
  // number but stay even when they exceed it.
  for (const int percent : At(level, _mixes)) {
    if (chance < percent) break;
    chance -= percent;
    ++count;
  }
  for (const Special& special : known) {
    if (specials.size() < count && std::ranges::count(specials, special) == 0) specials.push_back(special);
  }
  return specials;
}

void LevelPlan::Difficulty::Describe(Engine::TypeBuilder<Difficulty>& type) {
  type.Member("Kinds", &Difficulty::Kinds);
  type.Member("Lowest", &Difficulty::Lowest);
  type.Member("Highest", &Difficulty::Highest);
}

void LevelPlan::Lesson::Describe(Engine::TypeBuilder<Lesson>& type) {
  type.Member("Kinds", &Lesson::Kinds);
  type.Member("Tiles", &Lesson::Tiles);
}

void LevelPlan::Stage::Describe(Engine::TypeBuilder<Stage>& type) {
  type.Member("From", &Stage::From);
  type.Member("Values", &Stage::Values);
}

// ReadInto fills the plan through these names. The layerings and boards are absent because the
// constructor makes them afterwards.
void LevelPlan::Describe(Engine::TypeBuilder<LevelPlan>& type) {
  type.Member("Levels", &LevelPlan::_levels);
  type.Member("Lessons", &LevelPlan::_lessons);
  type.Member("Tiles", &LevelPlan::_tiles);
  type.Member("Novelties", &LevelPlan::_novelties);
  type.Member("Mixes", &LevelPlan::_mixes);
  type.Member("TwoPartsFrom", &LevelPlan::_twoPartsFrom);
  type.Member("FirstPartTiles", &LevelPlan::_firstPartTiles);
  type.Member("AdjustedFrom", &LevelPlan::_adjustedFrom);
  type.Member("HardestFrom", &LevelPlan::_hardestFrom);
  type.Member("Normal", &LevelPlan::_normal);
  type.Member("Hard", &LevelPlan::_hard);
  type.Member("SuperHard", &LevelPlan::_superHard);
  type.Member("Flowers", &LevelPlan::_flowers);
}

}  // namespace LevelMaker
