#pragma once

#include <string_view>
#include <vector>

#include "makers/levels/Recipe.h"
#include "player/config/LevelKinds.h"

namespace LevelMaker {

// Which boards the levels have and how hard they are; read from plan.json, which tells the meaning of the members.
class LevelPlan {
 public:
  struct Difficulty {
    int Kinds = 9;
    int Lowest = 80;
    int Highest = 100;
    static void Describe(Engine::TypeBuilder<Difficulty>& type);
  };

  explicit LevelPlan(std::string_view json);

  int Levels() const { return _levels; }
  std::vector<Recipe> BoardsOf(int level) const;
  Player::LevelType TypeOf(int level) const;
  Difficulty DifficultyOf(int level) const;
  Player::DDAType DDATypeOf(int level) const;

  static void Describe(Engine::TypeBuilder<LevelPlan>& type);

 private:
  static constexpr int Round = 5;

  struct Lesson {
    int Kinds = 3;
    Recipe Board;
    static void Describe(Engine::TypeBuilder<Lesson>& type);
  };
  struct Stage {
    int From = 1;
    std::vector<int> Tiles;
    static void Describe(Engine::TypeBuilder<Stage>& type);
  };
  struct Novelty {
    int From = 1;
    Feature Special = Feature::None;
    static void Describe(Engine::TypeBuilder<Novelty>& type);
  };

  LevelPlan() = default;
  bool IsLesson(int level) const { return level <= static_cast<int>(_lessons.size()); }
  const Recipe& SizeOf(int tiles) const;
  Feature SpecialOf(int level) const;

  int _levels = 0;
  std::vector<Lesson> _lessons;
  std::vector<Recipe> _sizes;
  std::vector<Stage> _stages;
  std::vector<Novelty> _novelties;
  int _twoPartsFrom = 0;
  int _adjustedFrom = 0;
  int _hardestFrom = 1;
  std::vector<Difficulty> _normal;  // first and last
  std::vector<Difficulty> _hard;
  std::vector<Difficulty> _superHard;
};

}  // namespace LevelMaker
