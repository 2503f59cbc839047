#pragma once

#include "engine/base/ValueTraits.h"

namespace Player {

// How hard a level is announced to be.
enum class LevelType { Normal = 0, Hard = 1, SuperHard = 2 };

// Whether a level's difficulty follows the player's recent effort: no, yes, or only its measure is taken.
enum class DDAType { Normal = 0, DDA = 1, Exam = 2 };

const Engine::EnumNames<LevelType>& NamesOf(LevelType);
const Engine::EnumNames<DDAType>& NamesOf(DDAType);

}  // namespace Player
