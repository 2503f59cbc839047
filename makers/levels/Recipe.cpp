/*
 * Joins names and tile number with spaces; what a special contains does not show.
 */
#include "makers/levels/Recipe.h"

namespace LevelMaker {

std::string Recipe::ToText() const {
  std::string text = Outline.Name + " " + std::to_string(Tiles);
  for (const Special& special : Specials) text += " " + special.Name;
  return text;
}

}  // namespace LevelMaker
