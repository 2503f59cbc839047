/*
 * Places one mark for each part of a level in a centred row and moves a light along it.
 * SetHasMultipart(true) must come first, because it builds the marks that PlayNextPartAnimation
 * aims at.
 */
#include "game/view/widgets/top/TopViewPartIndicator.h"

#include "engine/scene/Node.h"
#include "game/core/GameManager.h"

namespace GameView {

namespace {
constexpr float Distance = 0.44f;  // between two marks
}

void TopViewPartIndicator::SetHasMultipart(bool hasMultipart) {
  Owner()->SetActive(hasMultipart);
  if (hasMultipart) ShowParts();
}

void TopViewPartIndicator::ShowParts() {
  if (!_mark || !_localMoveAnimation) return;
  const int count = GameCore::GameManager::Instance().GetLevelsCount();
  // Marks from an earlier call are kept, so a second call copies only those still lacking.
  while (static_cast<int>(_marks.size()) < count) {
    Engine::Node* mark = _mark->Copy(Owner());
    mark->SetActive(true);
    _marks.push_back(mark);
  }
  for (int part = 0; part < count; ++part) {
    // Centres the row on zero: three parts stand at -0.44, 0 and 0.44, two at -0.22 and 0.22.
    _marks[part]->SetLocalPosition({Distance * (static_cast<float>(part) - static_cast<float>(count - 1) / 2), 0});
  }
  // The light starts on the first mark.
  _localMoveAnimation->Owner()->SetLocalPosition(_marks.front()->LocalPosition());
}

void TopViewPartIndicator::PlayNextPartAnimation() {
  const int part = GameCore::GameManager::Instance().CurPartIndex();
  // A part without a mark leaves the light where it is.
  if (!_localMoveAnimation || part < 0 || part >= static_cast<int>(_marks.size())) return;
  _localMoveAnimation->SetEnd(_marks[part]->LocalPosition());
  _localMoveAnimation->Play();
}

void TopViewPartIndicator::Describe(Engine::TypeBuilder<TopViewPartIndicator>& type) {
  type.Members<&TopViewPartIndicator::_localMoveAnimation, &TopViewPartIndicator::_mark>();
}

}  // namespace GameView
