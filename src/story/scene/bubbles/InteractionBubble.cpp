/*
 * Takes the player from a tap on an item's bubble through the confirming label to the payment in
 * stars. OnBubbleClick serves both bubble and label, and _hintShown decides whether a tap opens
 * the label or pays. The label's clips call ShowFinished and HideFinished at their ends, which
 * flip that flag and put the click handlers on the label or back on the bubble. Pay is a routine
 * that waits for the clips and the last star through stored actions, and reports Fix at its end.
 */
#include "story/scene/bubbles/InteractionBubble.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "kit/story/MainStoryRepository.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"
#include "story/core/StarDataControl.h"
#include "story/scene/SceneReport.h"
#include "story/scene/bubbles/ClickMask.h"
#include "story/scene/bubbles/InteractionStar.h"
#include "uikit/input/MgrInput.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Node;
using Type = InteractionBubbleTriggerType;

void InteractionBubble::OnStart() {
  EnableButtonClick(Owner());
  // It stays off until a tap that the stars can cover; OnBubbleClick enables it before triggering
  // a clip.
  _animator->SetEnabled(false);
  UiKit::MgrInput::Get(_clickBgArea.Get())->onClick = Engine::Bind(this, [this] { ResetAnimationAndDisableMask(); });
}

void InteractionBubble::InitWithIndex(int index) {
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  _index = index;
  _price = scene->GetItemStarCount(index);
  for (const auto& text : {_starText, _labelStarText}) text->SetText(std::to_string(_price));
  _descriptionText->SetText(
      MainStoryRepository::CoreProvider().GetTextWithId(scene->GetItemTextId(index), "Arrange the treasure hunt!"));
}

void InteractionBubble::RefreshGrayMode(bool grayMode) {
  _backParticle->Owner()->SetActive(!grayMode);
  _grayLook->SetActive(grayMode);
}

void InteractionBubble::PutLabel(bool isLeft) {
  // The sign of x tells the present side, so a repeated call changes nothing. Going left, a label
  // at x = 120 lands at -120, and the arrow is mirrored with it.
  if (isLeft == (_clickArea->LocalPosition().X < 0)) return;
  for (Node* part : {_clickArea.Get(), _labelArrow.Get()}) {
    part->SetLocalPosition(part->LocalPosition() * Engine::Vec2{-1, 1});
  }
}

// --- Taps

void InteractionBubble::EnableButtonClick(Node* node) {
  auto* touches = UiKit::MgrInput::Get(node);
  touches->onClick = Engine::Bind(this, &InteractionBubble::OnBubbleClick);
  touches->onDown = Engine::Bind(this, [this] { Engine::Tween::Scale(*_icon, 0.9f, 0.1f); });
  touches->onUp = Engine::Bind(this, [this] { Engine::Tween::Scale(*_icon, 1, 0.06f); });
}

void InteractionBubble::DisableButtonClick(Node* node) {
  auto* touches = UiKit::MgrInput::Get(node);
  touches->onClick.Clear();
  touches->onDown.Clear();
  touches->onUp.Clear();
}

void InteractionBubble::DisableButtons() {
  DisableButtonClick(Owner());
  DisableButtonClick(_clickArea.Get());
}

void InteractionBubble::OnBubbleClick() {
  if (_isPaid) return;
  MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::SceneItemBubble);
  if (StarDataControl::GetStarCount() < _price) {
    LogClick("fail");
    Tell(Type::Guide);
    return;
  }
  _animator->SetEnabled(true);
  // With the confirm switch off, the first tap pays at once.
  const bool needsNoLabel =
      !MainStoryRepository::ConfigProvider().ClientGameConfigBoolValue("story_scene_build_confirm_switch", true);
  if (needsNoLabel || _hintShown) {
    LogClick("success");
    StartRoutine(Pay());
  } else {
    LogClick("action_popup");
    PlayShowAnimation();
  }
}

void InteractionBubble::LogClick(const char* status) const {
  Engine::Value::Object report = SceneReport::Item(_index);
  report.Set("story_action_status", status);
  Remote::ServerLog::Log(Remote::Platform::ES, "story_action_click", report);
}

void InteractionBubble::Tell(Type type) {
  if (_callback) _callback(type);
}

// --- The label

bool InteractionBubble::PlayAnimationOnlyIdle(const std::string& trigger) {
  // The state's name is the trigger without its first four letters: PlayShow leads to Show. While
  // that state is playing or a transition runs, the trigger is refused.
  const std::string state = trigger.substr(std::string_view("Play").size());
  if (_animator->IsIn(state) || _animator->InTransition()) return false;
  PlayAnimation(trigger);
  return true;
}

void InteractionBubble::PlayAnimation(const std::string& trigger) {
  _animator->ResetTriggers();
  _animator->SetTrigger(trigger);
}

void InteractionBubble::PlayShowAnimation() {
  // The bubble loses its taps only if the clip was accepted; ShowFinished then gives them to the
  // label.
  if (PlayAnimationOnlyIdle("PlayShow")) DisableButtonClick(Owner());
}

void InteractionBubble::ShowFinished() {
  _hintShown = true;
  EnableButtonClick(_clickArea.Get());
  EnableBackgroundArea(true);
  Tell(Type::HintShown);
}

bool InteractionBubble::ResetAnimationAndDisableMask() { return _hintShown && PlayAnimationOnlyIdle("PlayHide"); }

void InteractionBubble::HideFinished() {
  _hintShown = false;
  EnableButtonClick(Owner());
  EnableBackgroundArea(false);
  Tell(Type::HintClose);
  std::exchange(_hidden, nullptr)();
}

// --- The payment

// From the tap on the price to the repair. Nothing can be tapped meanwhile: another bubble would spend the same stars.
Engine::Routine InteractionBubble::Pay() {
  // Lives in the routine's frame, so taps stay blocked across the waits and until Fix has been
  // told.
  const ClickMask mask;
  _isPaid = true;
  DisableButtons();
  if (_hintShown) {
    co_await Engine::Told([this](Engine::Action hidden) {
      // Stored before the label is told to close, since HideFinished calls it at the end of that
      // clip.
      _hidden = std::move(hidden);
      ResetAnimationAndDisableMask();
    });
  }
  co_await PlayStarAnimation();
  co_await Engine::Told([this](Engine::Action disappeared) {
    _disappeared = std::move(disappeared);
    // Needed again: if the label was open, HideFinished has given the bubble its handlers back.
    DisableButtons();
    _backParticle->Owner()->SetActive(false);
    PlayAnimation("PlayDisappear");
  });
  Tell(Type::Fix);
}

// Ends when the last star has landed.
Engine::Routine InteractionBubble::PlayStarAnimation() {
  const int stars = std::min(_price, MaxStarAnimCount);
  StarDataControl::ResetViewStarCount();
  int left = _price;
  Engine::RoutineHandle click;
  for (int i = 1; i <= stars; ++i) {
    // What is still owed after star i, worked out from the whole price so that rounding errors do
    // not add up. For a price of 25 and 10 stars the rest goes 22, 20, 18, 15, 12, 10, 8, 5, 2, 0
    // and the shares 3, 2, 2, 3, 3, 2, 2, 3, 3, 2, which make 25.
    const float exact = static_cast<float>(_price * (stars - i)) / static_cast<float>(stars);
    const int rest = static_cast<int>(std::lrint(exact));  // halves to the even neighbour
    const int share = std::exchange(left, rest) - rest;
    click = StartRoutine(PlayClickAnimation());
    // Stars follow at 0.2 seconds without waiting for a landing; the last is waited for, so that
    // the bubble does not vanish before it arrives.
    if (i < stars) {
      FlyStar(share, Engine::Bind(_flyStarParticle.Get(), &Engine::Particles::Play));
      co_await Engine::Seconds(StarAnimDelay);
    } else {
      co_await Engine::Told([this, share](const Engine::Action& landed) { FlyStar(share, landed); });
    }
  }
  // If the last star lands within 0.35 seconds, its click is still pending and would reset the
  // triggers while the bubble disappears.
  click.Stop();
  _flyStarParticle->Play();
}

void InteractionBubble::FlyStar(int share, Engine::Action landed) {
  auto* star = _flyStar->Copy(Owner())->Get<InteractionStar>();
  star->Init(std::move(landed));
  star->Fly(share);
}

Engine::Routine InteractionBubble::PlayClickAnimation() {
  constexpr float LandingSeconds = 0.35f;
  co_await Engine::Seconds(LandingSeconds);
  PlayAnimation("PlayClick");
}

void InteractionBubble::DisappearFinished() { std::exchange(_disappeared, nullptr)(); }

void InteractionBubble::Describe(Engine::TypeBuilder<InteractionBubble>& type) {
  using T = InteractionBubble;
  type.Members<&T::_animator, &T::_icon, &T::_starText, &T::_labelStarText, &T::_descriptionText, &T::_backParticle,
               &T::_flyStar, &T::_flyStarParticle, &T::_clickArea, &T::_labelArrow, &T::_clickBgArea, &T::_grayLook,
               &T::ShowFinished, &T::HideFinished, &T::DisappearFinished>();
}

}  // namespace Story
