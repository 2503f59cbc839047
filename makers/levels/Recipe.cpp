#include "makers/levels/Recipe.h"

#include "engine/base/Describe.h"

namespace LevelMaker {

const Engine::EnumNames<Feature>& NamesOf(Feature) {
  static const Engine::EnumNames<Feature> names{
      {"None", Feature::None},   {"Golden", Feature::Golden}, {"Towers", Feature::Towers},
      {"Sand", Feature::Sand},   {"Stone", Feature::Stone},   {"Ice", Feature::Ice},
      {"Grass", Feature::Grass}, {"Box", Feature::Box},       {"Coins", Feature::Coins}};
  return names;
}

void Recipe::Describe(Engine::TypeBuilder<Recipe>& type) {
  type.Member("Tiles", &Recipe::Tiles);
  type.Member("Layers", &Recipe::Layers);
  type.Member("Width", &Recipe::Width);
  type.Member("Height", &Recipe::Height);
  type.Member("Special", &Recipe::Special);
  type.Member("IsPlain", &Recipe::IsPlain);
}

}  // namespace LevelMaker
