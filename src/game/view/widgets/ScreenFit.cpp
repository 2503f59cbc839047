/*
 * Converts the vertical places and tween ends of nodes; x is left alone. FitPlace and FitEnd start
 * from the design's values and overwrite them, so a second call would convert a converted value.
 * Later changes of the screen go through FitAnew instead, which only multiplies.
 */
#include "game/view/widgets/ScreenFit.h"

#include "engine/motion/TweenComponent.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

namespace GameView {

using Framework::LayoutControl;

void ScreenFit::FitPlace(Engine::Node& node, float offset) {
  const Engine::Vec2 place = node.LocalPosition();
  node.SetLocalPosition({place.X, LayoutControl::GetLayoutY(place.Y + offset)});
}

void ScreenFit::FitEnd(const Engine::Ref<Engine::TweenComponent>& tween, float offset) {
  // A missing tween is passed over here, whereas FitAnew needs one.
  if (tween) tween->SetEnd(LayoutControl::GetLayoutY(tween->End.AsFloat() + offset));
}

void ScreenFit::FitAnew(Engine::Node& node, const Engine::Ref<Engine::TweenComponent>& entrance, float growth) {
  node.SetLocalPosition(node.LocalPosition() * Engine::Vec2{1, growth});
  // With a growth of 1.5 an end of 4 becomes 6, like the node's own height.
  entrance->SetEnd(entrance->End.AsFloat() * growth);
  // A move under way is played again so that it heads for the new end.
  if (entrance->IsPlaying()) entrance->Play();
}

}  // namespace GameView
