#pragma once

#include "engine/base/Tracked.h"

namespace Engine {
class Node;
class TweenComponent;
}  // namespace Engine

namespace GameView {

// Brings heights that are given for the design's screen to those of the real one.
class ScreenFit {
 public:
  // offset: is added first.
  static void FitPlace(Engine::Node& node, float offset = 0);
  static void FitEnd(const Engine::Ref<Engine::TweenComponent>& tween, float offset = 0);  // of a vertical move

  // For a screen that has become `growth` times as high since: of the object and its entrance, which may be under way.
  static void FitAnew(Engine::Node& node, const Engine::Ref<Engine::TweenComponent>& entrance, float growth);
};

}  // namespace GameView
