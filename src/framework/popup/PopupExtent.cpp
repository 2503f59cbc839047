#include "framework/popup/PopupExtent.h"

#include <algorithm>

#include "engine/draw/Mask.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/SpriteView.h"
#include "engine/input/BoxArea.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {

using Engine::Node;
using Engine::Rect;

Rect PopupExtent::Of(const Node& content) {
  PopupExtent extent;
  extent.Add(content);
  return extent._all.value_or(Rect{});
}

void PopupExtent::Add(const Node& node) {
  if (!node.IsActive()) return;
  if (const auto* mask = node.Get<Engine::Mask>()) return Add(mask->Bounds());
  const auto* text = node.Get<Engine::TextView>();
  const auto* area = node.Get<Engine::BoxArea>();
  // Larger ones close the popup from everywhere.
  const bool isTouched = area && area->Size().Y < LayoutControl::StandardHeight;
  const bool isRead = text && !text->Text().empty();
  if (isTouched) Add(Engine::BoundsOf(CornersOf(area->LocalRect(), node.World())));
  if (isRead) Add(text->Bounds());
  const auto* plate = isTouched || isRead ? node.Parent()->Get<Engine::SpriteView>() : nullptr;
  if (plate) Add(plate->Bounds());
  for (const Node* child : node.Children()) Add(*child);
}

void PopupExtent::Add(const Rect& rect) {
  if (!_all) _all = rect;
  const float left = std::min(_all->X, rect.X);
  const float bottom = std::min(_all->Y, rect.Y);
  _all = {left, bottom, std::max(_all->Right(), rect.Right()) - left, std::max(_all->Top(), rect.Top()) - bottom};
}

}  // namespace Framework
