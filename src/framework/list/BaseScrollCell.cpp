/*
 * Gives list cells their default entrance and ending.
 */
#include "framework/list/BaseScrollCell.h"

#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"

namespace Framework {

void BaseScrollCell::Release() {
  // Switched off first, so that the cell is out of sight whenever the destruction takes effect.
  Owner()->SetActive(false);
  Owner()->Destroy();
}

void BaseScrollCell::PlayAnimation() {
  // A cell without an entrance needs nothing here: IAPScrollView::PlaceCells has made it active
  // already.
  if (!appearing) return;
  Owner()->SetActive(true);
  appearing->Play();
}

void BaseScrollCell::PlayAnimationDelay(float delay) {
  Foundation::CoroutineUtil::DispatchAfter(delay, Engine::Bind(this, &BaseScrollCell::PlayAnimation));
}

void BaseScrollCell::Describe(Engine::TypeBuilder<BaseScrollCell>& type) {
  type.Member("Bg", &BaseScrollCell::bg);
  type.Member("CellType", &BaseScrollCell::cellType);
  type.Member("Appearing", &BaseScrollCell::appearing);
}

}  // namespace Framework
