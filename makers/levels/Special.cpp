/*
 * Registers the members of a special under field names: Name goes by "Special", the others by
 * their own.
 */
#include "makers/levels/Special.h"

namespace LevelMaker {

void Special::Describe(Engine::TypeBuilder<Special>& type) {
  type.Member("Special", &Special::Name);
  type.Member("From", &Special::From);
  type.Member("Tile", &Special::Tile);
  type.Member("Debuff", &Special::Debuff);
  type.Member("Count", &Special::Count);
}

}  // namespace LevelMaker
