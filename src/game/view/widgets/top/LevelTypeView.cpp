/*
 * Chooses a picture and switches two signs by the type of the current level, and can do so for a
 * whole subtree. The type is read only when Init runs, so Init has to be called after the level is
 * known.
 */
#include "game/view/widgets/top/LevelTypeView.h"

#include "engine/scene/Node.h"
#include "game/core/GameManager.h"

namespace GameView {

using Player::LevelType;

void LevelTypeView::Init() {
  const LevelType type = GameCore::GameManager::Instance().GetLevelInfo().LevelType;
  if (_hardSign) _hardSign->SetActive(type == LevelType::Hard);
  if (_superHardSign) _superHardSign->SetActive(type == LevelType::SuperHard);
  // Comes after the signs, so that a view with signs but no picture still works.
  if (!_spriteRenderer) return;
  // A type that is neither Hard nor SuperHard gets the normal picture.
  const std::string& name = type == LevelType::Hard        ? _hardName
                            : type == LevelType::SuperHard ? _superHardName
                                                           : _normalName;
  _spriteRenderer->SetSprite("Common/" + name);
}

void LevelTypeView::InitAll(const Engine::Node& node) {
  for (LevelTypeView* view : node.GetAllInChildren<LevelTypeView>(true)) view->Init();
}

void LevelTypeView::Describe(Engine::TypeBuilder<LevelTypeView>& type) {
  using T = LevelTypeView;
  type.Members<&T::_spriteRenderer, &T::_normalName, &T::_hardName, &T::_superHardName, &T::_hardSign,
               &T::_superHardSign>();
}

}  // namespace GameView
