#pragma once

#include <map>
#include <memory>

#include "engine/draw/CanvasBox.h"
#include "story/scene/bubbles/GuideHandAnim.h"
#include "story/scene/bubbles/ImageFlash.h"
#include "story/scene/bubbles/InteractionBubble.h"

namespace Story {

// All that asks the player to repair one item: its bubble, the glow behind the item, and a hand in the first scene.
class InteractionArea : public Engine::Component {
 public:
  using Family = std::map<int, Engine::Ref<InteractionArea>>;  // by the item's index

  // itemRect: the picture of the broken item, in the scene's picture. glow: behind it.
  void SetInfo(int index, const InteractionConfig& config, const Engine::Node& scene, Engine::CanvasBox& itemRect,
               Engine::SpriteView* glow);
  void FitScreen();  // lets the bubble's label open to the side that has room
  void JoinFamily(const Family* areas) { _familyMember = areas; }  // of a page: one label is open at a time

  void PlayGuideAnim();
  void StopGuideAnim();
  void TryShow();
  void TryHide();
  void HideBubbleHint();
  void ShowLockPopGuide(const Engine::Action& showLockPopCb, Engine::Action closeLockCb);

  static void Describe(Engine::TypeBuilder<InteractionArea>& type);

 private:
  void InitBubble();
  void ShowGuide(Engine::SpriteView* glow);
  void OnTrigger(InteractionBubbleTriggerType type);

  Engine::Ref<GuideHandAnim> _guideHandAnim;

  int _index = 0;
  InteractionConfig _interactionConfig;
  std::unique_ptr<ImageFlash> _imageFlash;
  Engine::Ref<InteractionBubble> _interactionBubble;
  const Family* _familyMember = nullptr;
};

}  // namespace Story
