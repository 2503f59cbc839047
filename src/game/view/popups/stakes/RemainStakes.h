#pragma once

#include "engine/motion/Sequence.h"
#include "engine/scene/BoundEvent.h"
#include "game/view/popups/stakes/RemainAwardsView.h"
#include "game/view/popups/stakes/RemainResourcesView.h"

namespace GameView {

// What giving the level up would cost. A popup shows its own content first; each time the player insists, the next
// stage takes its place, until nothing is left to lose.
class RemainStakes : public Engine::Component {
 public:
  void Begin();  // gathers what is at stake; nothing of it is shown yet
  void End();    // for the popup's next opening

  GameCore::RemainType Stage() const { return _currentStage; }
  bool IsChanging() const { return static_cast<bool>(_playAni); }
  // Goes on to the next stage, or answers false when there is none.
  bool Advance();

  static void Describe(Engine::TypeBuilder<RemainStakes>& type);

 private:
  bool ChangeStage();
  void ShowStage();

  Engine::Ref<RemainResourcesView> _resourcesView;
  Engine::Ref<RemainAwardsView> _awardsView;
  Engine::Ref<Engine::Node> _card;   // shrinks and grows with each change
  std::string _source;               // the popup, for the reports
  Engine::BoundEvent _stageChanged;  // while the card is small
  GameCore::RemainType _currentStage = GameCore::RemainType::None;
  Engine::Tween _playAni;
};

}  // namespace GameView
