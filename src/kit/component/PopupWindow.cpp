/*
 * Stacks the visible parts of a popup from top to bottom and fits the frame to them. Heights are
 * measured first, because the top edge, from which the parts are placed, depends on their sum.
 */
#include "kit/component/PopupWindow.h"

#include "engine/draw/SpriteView.h"
#include "engine/text/TextView.h"

namespace App {

using Engine::Node;
using Engine::Ref;

namespace {

constexpr float CloseBelowEdge = 0.1f;

float HeightOf(const Node& part) {
  if (const auto* picture = part.Get<Engine::SpriteView>()) return picture->Size().Y;
  const auto* text = part.Get<Engine::TextView>();
  // Text that runs beyond its box counts with its real height.
  return text ? std::max(text->Box().Y, text->LocalBounds().Size().Y) : 0;
}

void SetHeight(Node& node, float y) { node.SetLocalPosition({node.LocalPosition().X, y}); }

}  // namespace

void PopupWindow::Arrange() {
  std::vector<std::pair<Node*, float>> shown;
  // Each part adds a gap below, so one is taken off beforehand: margins of 1 and 0.5, a gap of 0.2
  // and parts of 2 and 1 give 4.7.
  float height = _top + _bottom - _gap;
  for (const Ref<Node>& part : _parts) {
    if (!part || !part->IsActive()) continue;
    shown.emplace_back(part.Get(), HeightOf(*part));
    height += shown.back().second + _gap;
  }
  auto* frame = Owner()->Get<Engine::SpriteView>();
  frame->SetSize({frame->Size().X, height});
  if (_head) SetHeight(*_head, height / 2);
  if (_close) SetHeight(*_close, height / 2 - CloseBelowEdge);
  float y = height / 2 - _top;
  for (const auto& [part, partHeight] : shown) {
    SetHeight(*part, y - partHeight / 2);
    y -= partHeight + _gap;
  }
}

void PopupWindow::Describe(Engine::TypeBuilder<PopupWindow>& type) {
  using T = PopupWindow;
  type.Members<&T::_parts, &T::_top, &T::_bottom, &T::_gap, &T::_head, &T::_close>();
}

}  // namespace App
