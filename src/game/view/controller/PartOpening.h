#pragma once

#include "engine/base/Tracked.h"
#include "framework/data/flow/FlowExecutor.h"
#include "game/view/api/GameViewService.h"
#include "game/view/replay/ActionHandler.h"

namespace GameView {

class BagController;

// What follows the appearance of a part's board, before the player is left alone with it: boosters chosen before the
// level, unlimited props, and the offer of one more slot for an advert.
class PartOpening : public Engine::Tracked {
 public:
  // openSlot: the player has seen the advert.
  PartOpening(GameViewService& service, ActionHandler& replay, BagController& bag, Engine::Action openSlot);

  void Play();
  void Stop() { _flows.Reset(); }

 private:
  void Append(void (PartOpening::*step)(Engine::Action), bool blocksInput);
  void IssueBoosters(Engine::Action completed);
  void UseUnlimitedProps(Engine::Action completed);
  void OfferSlot(Engine::Action completed);

  GameViewService& _service;
  ActionHandler& _replay;
  BagController& _bag;
  Engine::Action _openSlot;
  Framework::FlowExecutor _flows;
};

}  // namespace GameView
