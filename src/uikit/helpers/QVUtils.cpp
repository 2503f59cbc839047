#include "uikit/helpers/QVUtils.h"

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"

namespace UiKit {

using Engine::Vec2;

void QVUtils::SetPivotAndPos(Engine::Node* node, Vec2 pivot) {
  auto* box = node ? node->Get<Engine::CanvasBox>() : nullptr;
  if (!box || Vec2::Distance(box->Pivot(), pivot) < 1e-5f) return;
  const Vec2 corner = box->WorldCorners()[0];
  box->SetPivot(pivot);
  node->SetWorldPosition(node->WorldPosition() + corner - box->WorldCorners()[0]);
}

}  // namespace UiKit
