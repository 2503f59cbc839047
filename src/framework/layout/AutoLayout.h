#pragma once

#include "engine/scene/Component.h"

namespace Framework {

enum class ViewAspectType { Center = 0, AspectFit = 1, AspectFill = 2 };
const Engine::EnumNames<ViewAspectType>& NamesOf(ViewAspectType);

// Moves its object so that it keeps its distance from the top or bottom of the screen, or its share of the height, and
// lets a background fit or fill the window: once, and again when the window gets another shape. The first switch that
// is set counts.
class AutoLayout : public Engine::Component {
 public:
  ViewAspectType AspectType = ViewAspectType::Center;  // Center: the picture stays as it is
  // Of a picture that fills the screen and is cut: the share of its height, from the top, that stays in sight.
  float Focus = 0.5f;
  bool IsOnPage = false;  // it fits or fills the part of a wide window where the views lie, not all of it
  bool IsFixedTop = false;
  bool IsFixedBottom = false;
  bool IsFixedCenter = false;
  float ShrinksBelow = 0;  // on screens lower than this the distance from the edge shrinks with their height

  // Where the object will stand from its first frame on.
  Engine::Vec2 GetAdjustedPosition() const { return _adjustedPosition; }

  void OnCreated() override;
  void OnEnabled() override { Follow(); }
  void OnStart() override;
  void OnLateUpdate() override { Follow(); }
  static void Describe(Engine::TypeBuilder<AutoLayout>& type);

 private:
  void Follow();
  void Adjust();
  void FitPicture();

  Engine::Vec2 _place;  // in the design
  Engine::Rect _view;   // that it is adjusted to, with a page of this height
  float _pageHeight = 0;
  bool _hasStarted = false;
  Engine::Vec2 _adjustedPosition;
};

}  // namespace Framework
