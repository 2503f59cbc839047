#pragma once

#include "engine/draw/Shapes.h"
#include "engine/scene/Component.h"

namespace Engine {

// A box that keeps its place relative to the box of the node above. Its node stands at the pivot; moving the node
// moves the box. Anchors and pivot are parts of a box, from its left bottom corner. A picture or text on the same
// node fills it.
class CanvasBox final : public Component {
 public:
  Vec2 AnchorMin() const { return _anchorMin; }
  void SetAnchorMin(Vec2 anchor);  // setting anchors or pivot keeps AnchoredPosition and SizeDelta
  Vec2 AnchorMax() const { return _anchorMax; }
  void SetAnchorMax(Vec2 anchor);
  Vec2 Pivot() const { return _pivot; }
  void SetPivot(Vec2 pivot);

  // From the point between the anchors that answers to the pivot, to the node.
  Vec2 AnchoredPosition() const;
  void SetAnchoredPosition(Vec2 position);

  // Local units.
  Vec2 Size() const { return ParentSize() * (_anchorMax - _anchorMin) + _sizeDelta; }
  void SetSize(Vec2 size) { SetSizeDelta(size - ParentSize() * (_anchorMax - _anchorMin)); }
  void SetWidth(float width) { SetSize({width, Size().Y}); }
  void SetHeight(float height) { SetSize({Size().X, height}); }
  // What the size adds to the stretch between the anchors; the size itself where they coincide.
  Vec2 SizeDelta() const { return _sizeDelta; }
  void SetSizeDelta(Vec2 delta);

  // After its node was put below another one: it stays where it stands there now.
  void NoticeParent();

  Rect LocalRect() const;
  Corners4 WorldCorners() const;

  void OnCreated() override;
  static void Describe(TypeBuilder<CanvasBox>& type);

 private:
  const CanvasBox* ParentBox() const;
  Vec2 ParentSize() const;
  Vec2 AnchorPoint() const;
  void FollowParent();
  template <class Change>
  void Rearrange(Change change);

  Vec2 _anchorMin{0.5f, 0.5f};
  Vec2 _anchorMax{0.5f, 0.5f};
  Vec2 _pivot{0.5f, 0.5f};
  Vec2 _sizeDelta{100, 100};
  // The parent's box when the node was placed in it.
  Vec2 _parentSize;
  Vec2 _parentPivot;
};

// Makes the CanvasBox of its node fill the screen's page, and all of its width beside it. Its units are those of a
// screen of Reference, of which at least so many are visible in both directions.
class ScreenBox : public Component {
 public:
  Vec2 Reference{1080, 1920};

  // The size of such a box as the screen is now.
  static Vec2 SizeFor(Vec2 reference);

  void OnCreated() override { Fit(); }
  void OnEnabled() override { Fit(); }
  void OnLateUpdate() override;
  void Fit();
  static void Describe(TypeBuilder<ScreenBox>& type);

 private:
  Rect _view;  // that it fills, with a page of this height
  float _pageHeight = 0;
};

}  // namespace Engine
