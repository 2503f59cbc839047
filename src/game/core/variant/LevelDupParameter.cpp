/*
 * Reads a variant from a text of fields split by | and writes it back in the same order, first
 * type count, seed, tower factor and second type count, ignoring further fields.
 */
#include "game/core/variant/LevelDupParameter.h"

#include "engine/base/Invariant.h"
#include "foundation/log/LogManager.h"

namespace GameCore {

LevelDupParameter::LevelDupParameter(int index, std::string levelId, std::string_view text)
    : LevelId(std::move(levelId)), Index(index) {
  Update(text);
}

void LevelDupParameter::Update(std::string_view text) {
  if (text.empty()) return;
  const auto fields = Engine::Invariant::Split(text, '|');
  if (fields.size() < 4) {
    Foundation::LogManager::LogFatal("DupPara异常：" + std::string(text) + " levelId:" + LevelId, nullptr,
                                     "VelmoraData", Foundation::FatalLevel::P1);
    return;
  }
  // A field that is no number becomes 0, not the default of its member.
  const auto number = [&](int field) { return Engine::Invariant::ToInt(fields[field]).value_or(0); };
  TileTypeCountA = number(0);
  RandomSeed = number(1);
  TowerLucky = number(2);
  TileTypeCountB = number(3);
}

std::string LevelDupParameter::ConvertToString() const {
  return std::to_string(TileTypeCountA) + "|" + std::to_string(RandomSeed) + "|" + std::to_string(TowerLucky) + "|" +
         std::to_string(TileTypeCountB);
}

// A variant built from an empty text reads "6|0|100|6" and so is not the default.
bool LevelDupParameter::IsDefaultValue() const { return ConvertToString() == GetDefaultString(); }

}  // namespace GameCore
