/*
 * Pairs the catalogue's enumerators with their names, one table for each enum. The argument of
 * NamesOf is unnamed because only its type counts: it selects the overload. Each table is a local
 * static, built on the first call and then shared, so callers may keep the reference. A new
 * enumerator needs its entry here as well, as the compiler does not ask for it.
 */
#include "game/core/catalogue/CatalogueEnums.h"

namespace GameCore {

const Engine::EnumNames<StackLimit>& NamesOf(StackLimit) {
  static const Engine::EnumNames<StackLimit> names{
      {"None", StackLimit::None}, {"Up", StackLimit::Up}, {"Down", StackLimit::Down}, {"Both", StackLimit::Both}};
  return names;
}

const Engine::EnumNames<MoveType>& NamesOf(MoveType) {
  static const Engine::EnumNames<MoveType> names{
      {"None", MoveType::None}, {"Click", MoveType::Click}, {"Match", MoveType::Match}};
  return names;
}

const Engine::EnumNames<MatchType>& NamesOf(MatchType) {
  // TileBalance treats these differently: Normal kinds are counted by threes, Conditional ones
  // against the tiles they wait for, and Auto ones are not checked.
  static const Engine::EnumNames<MatchType> names{
      {"Normal", MatchType::Normal}, {"Auto", MatchType::Auto}, {"Conditional", MatchType::Conditional}};
  return names;
}

const Engine::EnumNames<SkillType>& NamesOf(SkillType) {
  // The values jump from 4 to 10, so an entry's position in this table is not its number.
  static const Engine::EnumNames<SkillType> names{{"Base", SkillType::Base},
                                                  {"Bomb", SkillType::Bomb},
                                                  {"Propeller", SkillType::Propeller},
                                                  {"Spring", SkillType::Spring},
                                                  {"BagBomb", SkillType::BagBomb},
                                                  {"MagicTile", SkillType::MagicTile},
                                                  {"SuperMagnetoTile", SkillType::SuperMagnetoTile}};
  return names;
}

const Engine::EnumNames<DispelType>& NamesOf(DispelType) {
  // Auto is also what a debuff keeps when its row names no type. ToBag and StateChange are the two
  // that leave the tile below clickable.
  static const Engine::EnumNames<DispelType> names{{"Auto", DispelType::Auto},
                                                   {"ToBag", DispelType::ToBag},
                                                   {"Explode", DispelType::Explode},
                                                   {"StateChange", DispelType::StateChange}};
  return names;
}

const Engine::EnumNames<AreaEnum>& NamesOf(AreaEnum) {
  static const Engine::EnumNames<AreaEnum> names{{"None", AreaEnum::None},         {"RabbitArea", AreaEnum::RabbitArea},
                                                 {"CoreArea", AreaEnum::CoreArea}, {"StageArea", AreaEnum::StageArea},
                                                 {"BagArea", AreaEnum::BagArea},   {"TopArea", AreaEnum::TopArea}};
  return names;
}

}  // namespace GameCore
