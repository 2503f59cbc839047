/*
 * Shows the reward's picture on the last node and trades it for the tick when the action is done.
 * Init has to run first, since it picks the picture that both ways of finishing hide; the number
 * it is given is ignored.
 */
#include "story/scene/top/ActionProgressFinalNode.h"

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"
#include "kit/story/MainStoryRepository.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Tween;

void ActionProgressFinalNode::Init(int) {
  TakeTick("Layer/iconDone");
  const bool hasReward = MainStoryRepository::IsStoryHaveFinishReward();
  Engine::Node* icon = Owner()->Find(hasReward ? "Layer/iconRewardBox" : "Layer/iconRewardProp");
  _propIcon = icon->Get<Engine::SpriteView>();
  const Engine::Sprite::Ptr& box = MainStoryRepository::SceneFinishRewardAction().IconRewardBoxSprite;
  if (hasReward && box) _propIcon->SetSprite(box);
  icon->SetActive(true);
}

Engine::Sequence ActionProgressFinalNode::Done() {
  Engine::Sequence sequence = ActionProgressNode::Done();
  // Ends at 0.249, so the picture has gone before the tick settles at 0.433.
  sequence.Insert(0.15f, Tween::Fade(*_propIcon, 0, 0.099f).Ease(Engine::Ease::Linear));
  return sequence;
}

void ActionProgressFinalNode::ForceDone() {
  ActionProgressNode::ForceDone();
  _propIcon->SetAlpha(0);
}

Engine::CanvasBox* ActionProgressFinalNode::GetPropIconRect() const {
  return _propIcon->Owner()->Get<Engine::CanvasBox>();
}

}  // namespace Story
