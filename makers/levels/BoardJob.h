#pragma once

#include <cstdint>
#include <string>
#include <utility>
#include <vector>

#include "makers/levels/LevelPlan.h"

namespace LevelMaker {

// One part of a level: a board, and the ids under which it is listed, each with its own difficulty.
struct BoardJob {
  int Level = 0;
  std::string TemplateId;
  Recipe Board;
  std::vector<std::pair<std::string, LevelPlan::Difficulty>> Levels;

  uint32_t Number() const;  // of the template's id
  // The recipe for people, and a code that changes with everything that the board is made from.
  std::string Mark() const;
};

}  // namespace LevelMaker
