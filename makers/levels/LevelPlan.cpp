#include "makers/levels/LevelPlan.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Describe.h"
#include "engine/base/Json.h"
#include "makers/levels/Dice.h"

namespace LevelMaker {

using Player::DDAType;
using Player::LevelType;

LevelPlan::LevelPlan(std::string_view json) {
  if (!Engine::ReadInto(Engine::Json::Parse(json), *this)) throw std::runtime_error("the level plan is damaged");
}

std::vector<Recipe> LevelPlan::BoardsOf(int level) const {
  if (IsLesson(level)) return {_lessons[level - 1].Board};
  const auto stage = std::ranges::find_if(_stages.rbegin(), _stages.rend(), [&](auto& s) { return level >= s.From; });
  const int tiles = stage->Tiles.at(level % Round);
  Recipe board = SizeOf(tiles);
  board.Special = SpecialOf(level);
  if (level < _twoPartsFrom || level % (2 * Round) != 0) return {board};

  const Recipe part = SizeOf(tiles * 2 / 3 / 9 * 9);
  Recipe second = part;
  second.Special = board.Special;
  return {part, second};
}

LevelType LevelPlan::TypeOf(int level) const {
  if (IsLesson(level) || level % Round != Round - 1) return LevelType::Normal;
  return level % (3 * Round) == 2 * Round - 1 ? LevelType::SuperHard : LevelType::Hard;
}

LevelPlan::Difficulty LevelPlan::DifficultyOf(int level) const {
  const LevelType type = TypeOf(level);
  const auto& range = type == LevelType::Hard ? _hard : type == LevelType::SuperHard ? _superHard : _normal;
  const auto between = [&](int Difficulty::*member) {
    const int first = range.at(0).*member, last = range.at(1).*member;
    return first + (last - first) * std::min(level, _hardestFrom) / _hardestFrom;
  };
  Difficulty difficulty{between(&Difficulty::Kinds), between(&Difficulty::Lowest), between(&Difficulty::Highest)};
  if (IsLesson(level)) difficulty.Kinds = _lessons[level - 1].Kinds;
  return difficulty;
}

DDAType LevelPlan::DDATypeOf(int level) const {
  if (level < _adjustedFrom || level % 3 == 0) return DDAType::Normal;
  return level % 3 == 1 ? DDAType::Exam : DDAType::DDA;
}

const Recipe& LevelPlan::SizeOf(int tiles) const {
  const auto size = std::ranges::find(_sizes, tiles, &Recipe::Tiles);
  if (size == _sizes.end())
    throw std::runtime_error("the level plan has no size of " + std::to_string(tiles) + " tiles");
  return *size;
}

Feature LevelPlan::SpecialOf(int level) const {
  std::vector<Feature> known;
  for (const Novelty& novelty : _novelties) {
    // The new thing comes back twice soon after its first level.
    if (level == novelty.From || level == novelty.From + 2 || level == novelty.From + 3) return novelty.Special;
    if (level > novelty.From) known.push_back(novelty.Special);
  }
  Dice dice(level);
  return known.empty() || dice.Percent(35) ? Feature::None : dice.Pick(known);
}

void LevelPlan::Difficulty::Describe(Engine::TypeBuilder<Difficulty>& type) {
  type.Member("Kinds", &Difficulty::Kinds);
  type.Member("Lowest", &Difficulty::Lowest);
  type.Member("Highest", &Difficulty::Highest);
}

void LevelPlan::Lesson::Describe(Engine::TypeBuilder<Lesson>& type) {
  type.Member("Kinds", &Lesson::Kinds);
  type.Member("Board", &Lesson::Board);
}

void LevelPlan::Stage::Describe(Engine::TypeBuilder<Stage>& type) {
  type.Member("From", &Stage::From);
  type.Member("Tiles", &Stage::Tiles);
}

void LevelPlan::Novelty::Describe(Engine::TypeBuilder<Novelty>& type) {
  type.Member("From", &Novelty::From);
  type.Member("Special", &Novelty::Special);
}

void LevelPlan::Describe(Engine::TypeBuilder<LevelPlan>& type) {
  type.Member("Levels", &LevelPlan::_levels);
  type.Member("Lessons", &LevelPlan::_lessons);
  type.Member("Sizes", &LevelPlan::_sizes);
  type.Member("Stages", &LevelPlan::_stages);
  type.Member("Novelties", &LevelPlan::_novelties);
  type.Member("TwoPartsFrom", &LevelPlan::_twoPartsFrom);
  type.Member("AdjustedFrom", &LevelPlan::_adjustedFrom);
  type.Member("HardestFrom", &LevelPlan::_hardestFrom);
  type.Member("Normal", &LevelPlan::_normal);
  type.Member("Hard", &LevelPlan::_hard);
  type.Member("SuperHard", &LevelPlan::_superHard);
}

}  // namespace LevelMaker
