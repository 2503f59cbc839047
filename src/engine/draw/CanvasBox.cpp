/*
 * Places each box by its node's local position, from which the anchored position is worked out on
 * demand. A box remembers the size and pivot of the parent box it was last placed by. A setter
 * reads the anchored position, changes a field, writes the position back and lets the boxes
 * directly below catch up, which carry on downwards in the same way. ScreenBox feeds this from the
 * top, by fitting its node and that node's box to the screen.
 */
#include "engine/draw/CanvasBox.h"

#include <algorithm>

#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"

namespace Engine {

const CanvasBox* CanvasBox::ParentBox() const {
  const Node* parent = Owner()->Parent();
  return parent ? parent->Get<CanvasBox>() : nullptr;
}

// Zero without a box above, so that Size() is then the size delta alone.
Vec2 CanvasBox::ParentSize() const {
  const CanvasBox* parent = ParentBox();
  return parent ? parent->Size() : Vec2{};
}

// Where the node stands when its anchored position is zero.
Vec2 CanvasBox::AnchorPoint() const {
  // Uses the remembered parent values, not the present ones. With a parent 200 wide, both pivots
  // at 0.5 and both anchors at 1, X is 200 * (1 - 0.5) = 100, the parent's right side.
  return _parentSize * (_anchorMin + (_anchorMax - _anchorMin) * _pivot - _parentPivot);
}

// Makes a change that keeps the anchored position, and takes the boxes below along.
template <class Change>
void CanvasBox::Rearrange(Change change) {
  // Must be read before the change, because the anchor point it is measured from depends on the
  // fields that change.
  const Vec2 position = AnchoredPosition();
  change();
  SetAnchoredPosition(position);
  for (const Node* child : Owner()->Children()) {
    if (auto* box = child->Get<CanvasBox>()) box->FollowParent();
  }
}

void CanvasBox::FollowParent() {
  const CanvasBox* parent = ParentBox();
  // Ends the way downwards where the parent's size and pivot are the remembered ones.
  if (!parent || (_parentSize == parent->Size() && _parentPivot == parent->Pivot())) return;
  Rearrange([&] {
    _parentSize = parent->Size();
    _parentPivot = parent->Pivot();
  });
}

void CanvasBox::NoticeParent() {
  const CanvasBox* parent = ParentBox();
  // Takes the new values without moving the node, so here the anchored position changes instead.
  // The size may change with the parent's, which is why the boxes below follow.
  _parentSize = parent ? parent->Size() : Vec2{};
  _parentPivot = parent ? parent->Pivot() : Vec2{};
  for (const Node* child : Owner()->Children()) {
    if (auto* box = child->Get<CanvasBox>()) box->FollowParent();
  }
}

// As long as the remembered size is zero, so is the anchor point, and the node's local position is
// taken over as its anchored position.
void CanvasBox::OnCreated() { FollowParent(); }

Vec2 CanvasBox::AnchoredPosition() const { return Owner()->LocalPosition() - AnchorPoint(); }

void CanvasBox::SetAnchoredPosition(Vec2 position) { Owner()->SetLocalPosition(AnchorPoint() + position); }

void CanvasBox::SetAnchorMin(Vec2 anchor) {
  Rearrange([&] { _anchorMin = anchor; });
}

void CanvasBox::SetAnchorMax(Vec2 anchor) {
  Rearrange([&] { _anchorMax = anchor; });
}

void CanvasBox::SetPivot(Vec2 pivot) {
  Rearrange([&] { _pivot = pivot; });
}

void CanvasBox::SetSizeDelta(Vec2 delta) {
  Rearrange([&] { _sizeDelta = delta; });
}

Rect CanvasBox::LocalRect() const {
  const Vec2 size = Size();
  return {-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y};
}

Corners4 CanvasBox::WorldCorners() const { return CornersOf(LocalRect(), Owner()->World()); }

void CanvasBox::Describe(TypeBuilder<CanvasBox>& type) {
  type.Property("AnchorMin", &CanvasBox::AnchorMin, &CanvasBox::SetAnchorMin);
  type.Property("AnchorMax", &CanvasBox::AnchorMax, &CanvasBox::SetAnchorMax);
  type.Property("Pivot", &CanvasBox::Pivot, &CanvasBox::SetPivot);
  type.Property("SizeDelta", &CanvasBox::SizeDelta, &CanvasBox::SetSizeDelta);
  type.Property("AnchoredPosition", &CanvasBox::AnchoredPosition, &CanvasBox::SetAnchoredPosition);
}

Vec2 ScreenBox::SizeFor(Vec2 reference) {
  const Vec2 page{Screen::Instance().View().Width, Screen::Instance().PageHeight()};
  // The tighter direction sets the scale. A page of 10 by 20 for a reference of 1080 by 1920
  // divides by 10 / 1080, which gives 1080 by 2160.
  return page / std::min(page.X / reference.X, page.Y / reference.Y);
}

// Until the screen is fitted to a new window, what lies in the box keeps its size, and what is at its sides follows
// them.
void ScreenBox::OnLateUpdate() {
  const Screen& screen = Screen::Instance();
  if (_view == screen.View() && _pageHeight == screen.PageHeight()) return;
  if (screen.IsFitted()) return Fit();
  // The page height is not taken over here, so while it differs the check above keeps letting this
  // through until Fit runs.
  _view = screen.View();
  Owner()->Get<CanvasBox>()->SetWidth(_view.Width / Owner()->LocalScale().X);
}

void ScreenBox::Fit() {
  const Rect& view = _view = Screen::Instance().View();
  _pageHeight = Screen::Instance().PageHeight();
  const Vec2 size = SizeFor(Reference);
  Owner()->SetWorldPosition(view.Centre());
  // The scale makes size.X local units as wide as the view; the centred pivot below then puts the
  // box evenly around the view's centre.
  Owner()->SetLocalScale(view.Width / size.X);
  auto* box = Owner()->GetOrAdd<CanvasBox>();
  box->SetPivot({0.5f, 0.5f});
  box->SetSize(size);
}

void ScreenBox::Describe(TypeBuilder<ScreenBox>& type) { type.Members<&ScreenBox::Reference>(); }

}  // namespace Engine
