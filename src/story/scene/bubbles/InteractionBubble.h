#pragma once

#include <string>

#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"
#include "story/scene/bubbles/InteractionConfig.h"

namespace Story {

// The bubble over a broken item. It shows the price; a tap opens its label, a tap on that lets the stars fly. The page
// takes no taps from then on until the bubble has told that it is paid.
class InteractionBubble : public Engine::Component {
 public:
  using TriggerCallback = Engine::Delegate<void(InteractionBubbleTriggerType)>;

  void InitWithIndex(int index);
  void SetTriggerCallback(TriggerCallback callback) { _callback = std::move(callback); }
  void RefreshGrayMode(bool grayMode);
  void PutLabel(bool isLeft);  // of the bubble, or right
  void OnBubbleClick();
  void EnableBackgroundArea(bool enable) { _clickBgArea->SetActive(enable); }
  bool ResetAnimationAndDisableMask();  // closes the label; false when it is not open, or moving

  void OnStart() override;
  static void Describe(Engine::TypeBuilder<InteractionBubble>& type);

 private:
  static constexpr float StarAnimDelay = 0.2f;
  static constexpr int MaxStarAnimCount = 10;

  void EnableButtonClick(Engine::Node* node);
  static void DisableButtonClick(Engine::Node* node);
  void DisableButtons();
  void Tell(InteractionBubbleTriggerType type);
  void LogClick(const char* status) const;

  bool PlayAnimationOnlyIdle(const std::string& trigger);
  void PlayAnimation(const std::string& trigger);
  void PlayShowAnimation();
  // Called by the clips at their ends.
  void ShowFinished();
  void HideFinished();
  void DisappearFinished();

  Engine::Routine Pay();
  Engine::Routine PlayStarAnimation();
  Engine::Routine PlayClickAnimation();  // as a star lands
  void FlyStar(int share, Engine::Action landed);

  Engine::Ref<Engine::Animator> _animator;
  Engine::Ref<Engine::Node> _icon;  // what is pressed
  Engine::Ref<Engine::TextView> _starText;
  Engine::Ref<Engine::TextView> _labelStarText;  // the price on the open label
  Engine::Ref<Engine::TextView> _descriptionText;
  Engine::Ref<Engine::Particles> _backParticle;  // behind a bubble that can be paid
  Engine::Ref<Engine::Node> _flyStar;
  Engine::Ref<Engine::Particles> _flyStarParticle;  // where a star lands
  Engine::Ref<Engine::Node> _clickArea;             // the open label
  Engine::Ref<Engine::Node> _labelArrow;            // from it to the item
  Engine::Ref<Engine::Node> _clickBgArea;           // all around it: closes it
  Engine::Ref<Engine::Node> _grayLook;              // lies over the coloured one

  TriggerCallback _callback;
  int _index = 0;
  bool _hintShown = false;
  int _price = 0;               // in stars
  bool _isPaid = false;         // or about to be
  Engine::Action _hidden;       // the payment waits for the label to close
  Engine::Action _disappeared;  // and for the bubble
};

}  // namespace Story
