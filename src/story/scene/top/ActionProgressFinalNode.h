#pragma once

#include "engine/draw/CanvasBox.h"
#include "story/scene/top/ActionProgressNode.h"

namespace Story {

// The last action, which stands for the scene's reward: a box where there is one, else a picture of its own.
class ActionProgressFinalNode : public ActionProgressNode {
 public:
  void Init(int number) override;
  Engine::Sequence Done() override;
  void ForceDone() override;

  Engine::CanvasBox* GetPropIconRect() const;

  static void Describe(Engine::TypeBuilder<ActionProgressFinalNode>&) {}

 private:
  Engine::Ref<Engine::SpriteView> _propIcon;
};

}  // namespace Story
