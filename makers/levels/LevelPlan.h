#pragma once

#include <filesystem>
#include <vector>

#include "makers/levels/Recipe.h"
#include "player/config/LevelKinds.h"

namespace LevelMaker {

// Which boards the levels have and how hard they are. plan.json tells the meaning of the members.
class LevelPlan {
 public:
  struct Difficulty {
    int Kinds = 9;
    int Lowest = 80;
    int Highest = 100;
    bool MayBeEasier = false;  // where a board has nothing harder
    static void Describe(Engine::TypeBuilder<Difficulty>& type);
  };

  // From plan.json and the folder "drawings" beside it.
  explicit LevelPlan(const std::filesystem::path& folder);

  int Levels() const { return _levels; }
  const std::vector<Recipe>& BoardsOf(int level) const { return _boards.at(level - 1); }
  const std::vector<Special>& Specials() const { return _novelties; }
  const std::vector<Drawing>& Layerings() const { return _layerings; }
  const std::vector<int>& Flowers() const { return _flowers; }
  Player::LevelType TypeOf(int level) const;
  Difficulty DifficultyOf(int level) const;  // of each board of it
  Player::DDAType DDATypeOf(int level) const;

  static void Describe(Engine::TypeBuilder<LevelPlan>& type);

 private:
  static constexpr int Round = 5;
  static constexpr int ShowpieceEvery = 2 * Round;

  struct Lesson {
    int Kinds = 3;
    int Tiles = 9;
    static void Describe(Engine::TypeBuilder<Lesson>& type);
  };
  // Numbers that hold from a level on.
  struct Stage {
    int From = 1;
    std::vector<int> Values;
    static void Describe(Engine::TypeBuilder<Stage>& type);
  };
  struct Outline {
    Drawing Drawn;
    int LastUse = 0;
  };

  LevelPlan() = default;
  static const std::vector<int>& At(int level, const std::vector<Stage>& stages);
  bool IsLesson(int level) const { return level <= static_cast<int>(_lessons.size()); }
  std::vector<Recipe> MakeBoards(int level, std::vector<Outline>& outlines) const;
  std::vector<Special> SpecialsOf(int level, int part) const;

  int _levels = 0;
  std::vector<Lesson> _lessons;
  std::vector<Stage> _tiles;
  std::vector<Special> _novelties;
  std::vector<Stage> _mixes;
  int _twoPartsFrom = 0;
  int _firstPartTiles = 0;
  int _adjustedFrom = 0;
  int _hardestFrom = 1;
  std::vector<Difficulty> _normal;  // first and last
  std::vector<Difficulty> _hard;
  std::vector<Difficulty> _superHard;
  std::vector<int> _flowers;

  std::vector<Drawing> _layerings;
  std::vector<std::vector<Recipe>> _boards;
};

}  // namespace LevelMaker
