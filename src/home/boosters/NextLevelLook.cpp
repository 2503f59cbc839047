/*
 * Picks the plate's picture, the label's outline and the difficulty sign from the next level's
 * type, anew each time the component is enabled.
 */
#include "home/boosters/NextLevelLook.h"

#include "engine/scene/Node.h"
#include "game/core/level/LevelManager.h"

using Player::LevelType;

namespace Home {

void NextLevelLook::OnEnabled() {
  const auto& levels = GameCore::LevelManager::Instance();
  const LevelType type = levels.GetLevelTypeByIndex(levels.GetCurrentLevelIndex() - 1);
  // Indexes both lists, so each needs an entry for every LevelType, in the order of its values.
  const auto look = static_cast<size_t>(type);
  _plate->SetSprite(_pictures[look]);
  _label->SetOutlineColor(_edges[look]);
  if (_hardSign) _hardSign->SetActive(type == LevelType::Hard);
  if (_superHardSign) _superHardSign->SetActive(type == LevelType::SuperHard);
}

void NextLevelLook::Describe(Engine::TypeBuilder<NextLevelLook>& type) {
  using T = NextLevelLook;
  type.Members<&T::_plate, &T::_pictures, &T::_label, &T::_edges, &T::_hardSign, &T::_superHardSign>();
}

}  // namespace Home
