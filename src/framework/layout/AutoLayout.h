#pragma once

#include "engine/scene/Component.h"

namespace Framework {

enum class ViewAspectType { Center = 0, AspectFit = 1, AspectFill = 2 };
const Engine::EnumNames<ViewAspectType>& NamesOf(ViewAspectType);

// Moves its object so that it keeps its distance from the top or bottom of the screen, or its share of the height, and
// lets a background fit or fill the screen: once, and again when it comes back to a screen of another shape. The first
// switch that is set counts.
class AutoLayout : public Engine::Component {
 public:
  ViewAspectType AspectType = ViewAspectType::Center;  // Center: the picture stays as it is
  // Of a picture that fills the screen and is cut: the share of its height, from the top, that stays in sight.
  float Focus = 0.5f;
  bool IsOnPage = false;  // it fits or fills the part of a wide window where the views lie, not all of it
  bool IsFixedTop = false;
  bool IsFixedBottom = false;
  bool IsFixedCenter = false;

  // Where the object will stand from its first frame on.
  Engine::Vec2 GetAdjustedPosition() const { return _adjustedPosition; }

  void OnCreated() override;
  void OnEnabled() override;
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<AutoLayout>& type);

 private:
  void Adjust();
  void FitPicture();

  Engine::Vec2 _place;       // in the design
  Engine::Vec2 _screenSize;  // that it is adjusted to
  bool _hasStarted = false;
  Engine::Vec2 _adjustedPosition;
};

}  // namespace Framework
