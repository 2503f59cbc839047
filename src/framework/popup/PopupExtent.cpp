/*
 * Measures how much of a content must stay within the window, by walking its active nodes and
 * joining the bounds of what can be touched or read. Pictures count only as the background of such
 * a node, so mere decoration doesn't make the content smaller. The result is in world coordinates,
 * and empty if nothing counts.
 */
#include "framework/popup/PopupExtent.h"

#include <algorithm>

#include "engine/draw/Mask.h"
#include "engine/draw/Shapes.h"
#include "engine/draw/SpriteView.h"
#include "engine/input/BoxArea.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "framework/layout/LayoutControl.h"
#include "framework/list/UiScrollView.h"

namespace Framework {

using Engine::Matrix2D;
using Engine::Node;
using Engine::Rect;
using Engine::Vec2;

Rect PopupExtent::Of(const Node& content) {
  PopupExtent extent;
  extent.Add(content, content.Parent()->World(), {});
  return extent._all.value_or(Rect{});
}

void PopupExtent::Add(const Node& node, const Matrix2D& parent, const std::optional<Rect>& plate) {
  if (!node.IsActive()) return;
  // A node scaled to zero is measured at full size, as it would otherwise shrink to a point.
  const Vec2 scale = node.LocalScale() == Vec2{} ? Vec2{1, 1} : node.LocalScale();
  const Matrix2D world = parent * Matrix2D::Of(node.LocalPosition(), node.LocalRotation(), scale);
  const auto inWorld = [&](const Rect& rect) { return Engine::BoundsOf(CornersOf(rect, world)); };
  // A mask stands for everything below it, so its children are not visited.
  if (const auto* mask = node.Get<Engine::Mask>()) return Add(inWorld(mask->LocalRect()));

  const auto* text = node.Get<Engine::TextView>();
  const auto* area = node.Get<Engine::BoxArea>();
  // Larger ones close the popup from everywhere.
  const bool isTouched = area && area->Size().Y < LayoutControl::StandardHeight;
  const bool isRead = text && !text->Text().empty();
  if (isTouched) Add(inWorld(area->LocalRect()));
  if (isRead) Add(inWorld(text->LocalBounds()));
  // The plate is the picture of the direct parent, such as the one behind a button's label.
  if (plate && (isTouched || isRead)) Add(*plate);
  // The rows of a list are left out, however far they reach.
  if (node.Get<UiScrollView>()) return;

  const auto* picture = node.Get<Engine::SpriteView>();
  const auto own = picture ? std::optional(inWorld(picture->LocalRect())) : std::nullopt;
  for (const Node* child : node.Children()) Add(*child, world, own);
}

void PopupExtent::Add(const Rect& rect) {
  // Starts from the first rectangle, so that the world's origin isn't drawn into the result.
  if (!_all) _all = rect;
  const float left = std::min(_all->X, rect.X);
  const float bottom = std::min(_all->Y, rect.Y);
  _all = {left, bottom, std::max(_all->Right(), rect.Right()) - left, std::max(_all->Top(), rect.Top()) - bottom};
}

}  // namespace Framework
