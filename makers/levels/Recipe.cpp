#include "makers/levels/Recipe.h"

#include "engine/base/Describe.h"

namespace LevelMaker {

const Engine::EnumNames<Feature>& NamesOf(Feature) {
  static const Engine::EnumNames<Feature> names{{"Golden", Feature::Golden},
                                                {"Towers", Feature::Towers},
                                                {"Sand", Feature::Sand},
                                                {"Stone", Feature::Stone},
                                                {"Ice", Feature::Ice},
                                                {"Grass", Feature::Grass},
                                                {"Box", Feature::Box},
                                                {"Coins", Feature::Coins},
                                                {"Fireworks", Feature::Fireworks},
                                                {"Ladybirds", Feature::Ladybirds},
                                                {"Rabbits", Feature::Rabbits},
                                                {"FlowerPot", Feature::FlowerPot},
                                                {"Balloons", Feature::Balloons},
                                                {"Gifts", Feature::Gifts},
                                                {"ToyBoxes", Feature::ToyBoxes},
                                                {"Brooms", Feature::Brooms}};
  return names;
}

std::string Recipe::ToText() const {
  std::string text = Outline.Name + " " + std::to_string(Tiles);
  for (const Feature special : Specials) text += " " + Engine::ValueTraits<Feature>::ToValue(special).AsText();
  return text;
}

}  // namespace LevelMaker
