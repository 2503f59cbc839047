#pragma once

namespace Story {

// How an item asks for its repair.
struct InteractionConfig {
  bool GuideHand = false;
  bool FlashImage = false;
  bool BubbleGrayMode = false;  // the stars are not enough
};

// What a bubble tells its area.
enum class InteractionBubbleTriggerType {
  HintShown = 0,  // its label is open
  HintClose = 1,
  Guide = 2,  // it was tapped, and the stars are not enough
  Fix = 3     // it is paid
};

}  // namespace Story
