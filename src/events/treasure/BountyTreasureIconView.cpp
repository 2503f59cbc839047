/*
 * Counts new tiles up on the icon by holding the number last shown, _itemCount, against the total
 * in the rules. OnInit registers the count-up and the prizes as steps of a flow and draws the
 * present state. When the flow calls PlayCollectAnim, new tiles start the Collect routine: a copy
 * of the template flies, the bar fills stage by stage, and finished is called at the end.
 * ShowPresent draws without animation and brings _itemCount and _lastTaskId up to date.
 */
#include "events/treasure/BountyTreasureIconView.h"

#include "events/rules/track/PveSystem.h"
#include "events/treasure/BountyTreasureRewardPopupFlow.h"
#include "framework/popup/PopupManager.h"
#include "kit/flow/FlowChanceManager.h"
#include "player/Request.h"

namespace Events {

PveSystem& BountyTreasureIconView::Rules() const { return Player::Request::GetSystem<PveSystem>(GetActivityType()); }

void BountyTreasureIconView::OnInit() {
  App::FlowChanceManager::Instance().RegisterItemAction(_collectStep,
                                                        Bind(this, &BountyTreasureIconView::PlayCollectAnim), false);
  BountyTreasureRewardPopupFlow::Register(_prizeStep, GetActivityType());
  ShowPresent();
}

// Tiles not yet shown: a total of 12 with 9 shown gives 3. It is negative when the total has
// dropped.
int BountyTreasureIconView::GetCollectNum() const { return Rules().GetTotalKeysCount() - _itemCount; }

// A new window begins with fewer tiles than were shown.
void BountyTreasureIconView::Refresh() {
  // New tiles are left for PlayCollectAnim, which needs the old _itemCount to know how many fly. A
  // running count-up is left alone as well, since it ends in ShowPresent.
  if (GetCollectNum() <= 0 && !_collecting.IsRunning()) ShowPresent();
}

void BountyTreasureIconView::ShowPresent() {
  const PveTask* stage = Rules().GetCurrentTask();
  _itemCount = Rules().GetTotalKeysCount();
  _lastTaskId = stage ? stage->GetTaskId() : 0;
  _progressView->UpdateProgress(StageProgress::Of(stage),
                                stage ? stage->GetFreeReward().GetTaskReward() : std::nullopt);
}

// What nobody sees is not played.
void BountyTreasureIconView::PlayCollectAnim(Engine::Action finished) {
  if (GetCollectNum() > 0 && Owner()->ActiveInTree()) {
    _collecting.Stop();  // tiles that still fly do so again, with those that have come since
    if (_flight) _flight->Destroy();
    _collecting = StartRoutine(Collect(std::move(finished)));
  } else {
    // The flow waits for finished, so it has to be called here too.
    ShowPresent();
    finished();
  }
}

Engine::Routine BountyTreasureIconView::Collect(Engine::Action finished) {
  constexpr float SecondsOfFlight = 0.9f;
  _flight = _collectView->Owner()->Copy(Owner());
  _flight->Get<ActivityCollectAnimView>()->SetCollectNum(GetCollectNum());
  _flight->SetActive(true);
  co_await Engine::Seconds(SecondsOfFlight);
  _flight->Destroy();
  // Not before the flight is over: a run stopped in the air leaves the old count, and the next one
  // includes its tiles.
  _itemCount = Rules().GetTotalKeysCount();
  _progressView->PlayCollectEffect();

  std::vector<const PveTask*> stages = Rules().GetTasks();
  const PveTask* current = Rules().GetCurrentTask();
  // Keeps the stages from the one last shown to the current one: with 3 shown and 5 current, 3, 4
  // and 5 are played. Without a current stage none remain, and ShowPresent alone draws the end.
  std::erase_if(stages, [&](const PveTask* stage) {
    return !current || stage->GetTaskId() < _lastTaskId || stage->GetTaskId() > current->GetTaskId();
  });
  for (size_t i = 0; i < stages.size(); ++i) {
    // A stage that fills up makes room for the reward of the one after it. The last in the list
    // has no successor and names its own.
    const PveTask& next = *stages[std::min(i + 1, stages.size() - 1)];
    co_await _progressView->UpdateProgressWithAnimation(StageProgress::Of(stages[i]),
                                                        next.GetFreeReward().GetTaskReward());
  }
  ShowPresent();
  finished();
}

// Whoever waits for the end goes on, since it dies with the routine.
void BountyTreasureIconView::OnDisabled() {
  if (_flight) _flight->Destroy();
}

void BountyTreasureIconView::IconPressed() {
  if (CheckNetwork(151012) && State() != Player::ActivityState::NotEnable) {
    Framework::PopupManager::Instance().Push(_popupName);
  }
}

void BountyTreasureIconView::Describe(Engine::TypeBuilder<BountyTreasureIconView>& type) {
  using T = BountyTreasureIconView;
  type.Base<BaseActivityIconView>();
  type.Members<&T::_popupName, &T::_collectStep, &T::_prizeStep, &T::_progressView, &T::_collectView>();
}

}  // namespace Events
