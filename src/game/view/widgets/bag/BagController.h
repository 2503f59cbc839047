#pragma once

#include "game/view/widgets/bag/BagView.h"
#include "game/view/widgets/bottom/PropView.h"
#include "kit/animation/AnimationScriptGroup.h"

namespace Foundation {
struct EventParam;
}

namespace GameView {

// Chooses between the bar of seven slots and the one with an eighth slot that a prop opens, for the whole level.
class BagController : public Engine::Component {
 public:
  void Init(GameViewService& service, IHints& hints);
  // Before a part is shown, the first one included: each has its own rules for the eighth slot.
  void OnPartShown();

  BagView& GetCurrentBagView();
  static bool IsBagPlus();

  // Uses the player's unlimited extra space, if there is any, and calls `finished` when the slot is open or at once.
  void AutoUseInGameUnlimitedProp(Engine::Action finished);
  // Uses a booster that was chosen before the level.
  void UsePrePropAddOne(Player::AssetEnum prop);
  void PlayHideAnimation();

  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<BagController>& type);

 private:
  void UseInGamePropAddOne(Player::AssetEnum prop);  // an extra slot was opened by it
  void Open(App::AnimationScriptGroup& animation);
  void OnIapBuySuccess(const Foundation::EventParam*) { AutoUseInGameUnlimitedProp({}); }

  Engine::Ref<BagView> _bagView;
  Engine::Ref<BagView> _bagPlusView;
  Engine::Ref<PropView> _bagPropView;  // stands on the eighth slot
  Engine::Ref<App::AnimationScriptGroup> _inGameBagAddAnimation;
  Engine::Ref<App::AnimationScriptGroup> _inGameTimeBagAddAnimation;
  Engine::Ref<BagView> _currentBagView;
  GameViewService* _service = nullptr;
  bool _isOpening = false;  // an animation has begun since this was cleared
};

}  // namespace GameView
