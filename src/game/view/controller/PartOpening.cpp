/*
 * Plays three steps in a row when a part opens: boosters, unlimited props, then the offer of a
 * slot. Each step gets a completed callback that lets the flow go on, so a step must call it on
 * its early exits too. The flow executor holds the order and hides or shows the click mask around
 * steps that block input.
 */
#include "game/view/controller/PartOpening.h"

#include "framework/popup/FullScreenClickMask.h"
#include "game/core/GameManager.h"
#include "game/core/service/IExpansionBagViewService.h"
#include "game/view/controller/LevelPopups.h"
#include "game/view/popups/param/PopupLetHelpParam.h"
#include "game/view/widgets/bag/BagController.h"
#include "kit/features/IAdverts.h"
#include "kit/features/IHomeFeatures.h"

using App::IAdverts;
using Engine::Action;
using Framework::FlowAction;
using Framework::FlowActionPtr;
using Framework::FullScreenClickMask;
using GameCore::GameManager;

namespace GameView {

namespace {
constexpr float LongestStep = 1.5f;  // seconds; the next one does not wait longer
}

PartOpening::PartOpening(GameViewService& service, ActionHandler& replay, BagController& bag, Action openSlot)
    : _service(service), _replay(replay), _bag(bag), _openSlot(std::move(openSlot)) {
  auto* mask = FullScreenClickMask::Instance();
  _flows.SetInteractionAction(Bind(mask, &FullScreenClickMask::Hide), Bind(mask, &FullScreenClickMask::Show));
}

void PartOpening::Play() {
  // Drops what is left of an earlier run, so that steps are not queued twice.
  _flows.Reset();
  Append(&PartOpening::IssueBoosters, true);
  Append(&PartOpening::UseUnlimitedProps, true);
  // Input stays enabled here because the player has to answer the popup.
  Append(&PartOpening::OfferSlot, false);
  _flows.Resume();
}

void PartOpening::Append(void (PartOpening::*step)(Action), bool blocksInput) {
  // Turns the end of a flow action into the plain callback that the steps take.
  const auto start = [this, step](FlowActionPtr flow) { (this->*step)([flow] { flow->Complete(); }); };
  _flows.AppendFlow(FlowAction::Make(start)->SetDisableInteraction(blocksInput)->SetDurationForNextAction(LongestStep));
}

// What was chosen before the level is for its first part.
void PartOpening::IssueBoosters(Action completed) {
  GameCore::ActionList actions;
  if (GameManager::Instance().CurPartIndex() == 0) actions = App::IHomeFeatures::Current().DoIssueRewards();
  // In later parts the list is empty but still goes through the replay. completed is passed for
  // both callbacks, so either of them ends the step.
  _replay.HandleActions(std::move(actions), _service, completed, completed);
}

void PartOpening::UseUnlimitedProps(Action completed) { _bag.AutoUseInGameUnlimitedProp(completed); }

void PartOpening::OfferSlot(Action completed) {
  constexpr const char* placement = "reward_retry_extra_space";
  IAdverts& adverts = IAdverts::Current();
  const int slots = GameManager::GetViewService<GameCore::IExpansionBagViewService>().GetNowExpansionNum();
  const bool isLeaving = LevelPopups::IsOpen("QuitLevelPopup");  // who is about to tap there gets no advert
  if (slots != 0 || isLeaving || !adverts.CanShowRewardAndReady(placement)) {
    adverts.ReportRewardPageShowFail(placement);
    // Without an offer the step ends at once instead of lasting the full 1.5 seconds.
    return completed();
  }
  const auto param = std::make_shared<PopupLetHelpParam>();
  // completed follows with or without the reward; the slot is opened first.
  LevelPopups::Push("LetHelpPopup", param, Bind(this, [this, param, completed] {
                      if (param->HasReward) _openSlot();
                      completed();
                    }));
  adverts.ReportRewardPageShowSuccess(placement);
}

}  // namespace GameView
