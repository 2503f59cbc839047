#pragma once

#include "engine/scene/Component.h"

namespace Framework {

enum class ViewAspectType { Center = 0, AspectFit = 1, AspectFill = 2 };
const Engine::EnumNames<ViewAspectType>& NamesOf(ViewAspectType);

// Moves its object once so that it keeps its distance from the top or bottom of the screen, or its share of the
// height, and lets a background fit or fill the screen. The first switch that is set counts.
class AutoLayout : public Engine::Component {
 public:
  ViewAspectType AspectType = ViewAspectType::Center;  // Center: the picture stays as it is
  bool IsFixedTop = false;
  bool IsFixedBottom = false;
  bool IsFixedCenter = false;

  // Where the object will stand from its first frame on.
  Engine::Vec2 GetAdjustedPosition() const { return _adjustedPosition; }

  void OnCreated() override;
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<AutoLayout>& type);

 private:
  void FitPicture();

  Engine::Vec2 _adjustedPosition;
};

}  // namespace Framework
