/*
 * Leads a card through up to three stages: nothing, the collected resources, then the awards.
 * Begin loads the data and starts at nothing; Advance moves one stage on with a short animation,
 * or returns false when none is left, which tells the popup to go through with its answer. End
 * stops the animation and resets the card for the next Begin.
 */
#include "game/view/popups/stakes/RemainStakes.h"

#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "game/core/report/RemainInfoManager.h"

namespace GameView {

using Engine::Ease;
using Engine::Tween;
using GameCore::RemainType;

void RemainStakes::Begin() {
  _resourcesView->InitData();
  _awardsView->InitData();
  _currentStage = RemainType::None;
  ShowStage();
}

void RemainStakes::End() {
  // Stopped before the scale is reset, or the running animation would go on changing it.
  _playAni.Kill();
  _playAni = {};
  _card->SetLocalScale(1);
  _resourcesView->HideAll();
  _awardsView->HideAll();
  _currentStage = RemainType::None;
}

bool RemainStakes::Advance() {
  // The stage moves on at once, but the card still shows the old one until it has shrunk, 0.133
  // seconds later.
  if (!ChangeStage()) return false;
  Engine::Input::Instance().PageOpened();  // a double click must not answer what is asked now
  _playAni = Engine::Sequence()
                 .Append(Tween::Scale(*_card, 0.6f, 0.133f).Ease(Ease::InOutQuad))
                 .Call(Bind(this,
                            [this] {
                              // ShowStage sets the scale to 1, so the 0.7 from which the card
                              // grows back must follow it.
                              ShowStage();
                              _card->SetLocalScale(0.7f);
                            }))
                 .Append(Tween::Scale(*_card, 1, 0.167f).Ease(Ease::OutCubic))
                 .OnComplete(Bind(this, [this] { _playAni = {}; }));
  return true;
}

// Goes forward and skips what has nothing to show: with awards alone it steps from None straight
// to Awards, and from Awards it goes nowhere.
bool RemainStakes::ChangeStage() {
  if (_currentStage == RemainType::None && _resourcesView->NeedShow()) {
    _currentStage = RemainType::Resources;
  } else if (_currentStage != RemainType::Awards && _awardsView->NeedShow()) {
    _currentStage = RemainType::Awards;
  } else {
    return false;
  }
  return true;
}

void RemainStakes::ShowStage() {
  const bool isResources = _currentStage == RemainType::Resources;
  const bool isAwards = _currentStage == RemainType::Awards;
  Owner()->SetActive(isResources || isAwards);
  _resourcesView->Owner()->SetActive(isResources);
  _awardsView->Owner()->SetActive(isAwards);
  if (isResources) _resourcesView->UpdateUI();
  if (isAwards) _awardsView->UpdateUI();
  // Reported each time a stage with stakes is shown; the start at None is not.
  if (isResources || isAwards) GameCore::RemainInfoManager::ReportES(_currentStage, _source);
  _card->SetLocalScale(1);  // the popup makes room for it as it will be
  // Comes last, so that the listener finds the views switched and filled. Begin gets here too,
  // with None.
  _stageChanged();
}

void RemainStakes::Describe(Engine::TypeBuilder<RemainStakes>& type) {
  using T = RemainStakes;
  type.Members<&T::_resourcesView, &T::_awardsView, &T::_card, &T::_source, &T::_stageChanged>();
}

}  // namespace GameView
