#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"

namespace Home {

// A speech bubble that points at a place of the world: from below where that is high up, else from above. It goes when
// the window gets another shape, since the place then means something else.
class BubbleBodyView : public Engine::Component {
 public:
  void SetClickPointPosition(Engine::Vec2 position);

  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<BubbleBodyView>& type);

 protected:
  // Makes the body that large, as near to x as the screen allows. The arrow keeps between left and right, which are
  // places of the body.
  void UpdateAll(Engine::Vec2 size, float x, float left, float right);
  float WorldScale() const { return Owner()->WorldScale().X; }

  Engine::Vec2 _clickPoint;

 private:
  Engine::Vec2 _screen;  // that the place was found on
  Engine::Ref<Engine::SpriteView> _body;
  Engine::Ref<Engine::Node> _upArrow;
  Engine::Ref<Engine::Node> _downArrow;
  float _midPointY = 0;    // from this height on the bubble hangs below the place
  float _arrowHeight = 1;  // between the place and the body
};

}  // namespace Home
