#include "story/scene/bubbles/InteractionBubble.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/scene/Node.h"
#include "remote/analytics/ServerLog.h"
#include "story/core/DataManager.h"
#include "story/core/StarDataControl.h"
#include "story/scene/SceneReport.h"
#include "story/scene/bubbles/InteractionStar.h"
#include "uikit/input/MgrInput.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Node;
using Type = InteractionBubbleTriggerType;

void InteractionBubble::OnStart() {
  EnableButtonClick(Owner());
  animator->SetEnabled(false);
  UiKit::MgrInput::Get(clickBgArea.Get())->onClick =
      Engine::Bind(this, [this](Node*) { ResetAnimationAndDisableMask(); });
}

void InteractionBubble::InitWithIndex(int index) {
  const SceneData::Ptr scene = DataManager::Instance().GetCurrentScene();
  _index = index;
  _toConsumeStarCount = scene->GetItemStarCount(index);
  _allFinished = false;
  for (const auto& text : {starText, labelStarText}) text->SetText(std::to_string(_toConsumeStarCount));
  descriptionText->SetText(
      MainStoryRepository::CoreProvider().GetTextWithId(scene->GetItemTextId(index), "Arrange the treasure hunt!"));
}

void InteractionBubble::RefreshGrayMode(bool grayMode) {
  backParticle->Owner()->SetActive(!grayMode);
  grayLook->SetActive(grayMode);
}

// --- Taps

void InteractionBubble::EnableButtonClick(Node* node) {
  auto* touches = UiKit::MgrInput::Get(node);
  touches->onClick = Engine::Bind(this, [this](Node*) { OnBubbleClick(); });
  touches->onDown = Engine::Bind(this, [this](Node*) { Engine::Tween::Scale(*icon, 0.9f, 0.1f); });
  touches->onUp = Engine::Bind(this, [this](Node*) { Engine::Tween::Scale(*icon, 1, 0.06f); });
}

void InteractionBubble::DisableButtonClick(Node* node) {
  auto* touches = UiKit::MgrInput::Get(node);
  touches->onClick.Clear();
  touches->onDown.Clear();
  touches->onUp.Clear();
}

void InteractionBubble::DisableButtons() {
  DisableButtonClick(Owner());
  DisableButtonClick(clickArea.Get());
}

void InteractionBubble::OnBubbleClick() {
  if (_toConsumeStarCount == 0) return;
  MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::SceneItemBubble);
  if (StarDataControl::GetStarCount() < _toConsumeStarCount) {
    LogClick("fail");
    Tell(Type::Guide);
    return;
  }
  animator->SetEnabled(true);
  if (!MainStoryRepository::ConfigProvider().ClientGameConfigBoolValue("story_scene_build_confirm_switch", true)) {
    DisableButtons();
    LogClick("success");
    PlayStarAnimationOnCheck();
  } else if (_hintShown) {
    LogClick("success");
    PlayHideAnimation();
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
  const std::string state = trigger.substr(std::string_view("Play").size());
  if (animator->IsIn(state) || animator->InTransition()) return false;
  PlayAnimation(trigger);
  return true;
}

void InteractionBubble::PlayAnimation(const std::string& trigger) {
  animator->ResetTriggers();
  animator->SetTrigger(trigger);
}

void InteractionBubble::PlayShowAnimation() {
  if (PlayAnimationOnlyIdle("PlayShow")) DisableButtonClick(Owner());
}

void InteractionBubble::ShowFinished() {
  _hintShown = true;
  EnableButtonClick(clickArea.Get());
  EnableBackgroundArea(true);
  Tell(Type::HintShown);
}

bool InteractionBubble::ResetAnimationAndDisableMask() { return _hintShown && PlayAnimationOnlyIdle("PlayHide"); }

void InteractionBubble::PlayHideAnimation() {
  _hideFinishedCallback = Engine::Bind(this, &InteractionBubble::PlayStarAnimationOnCheck);
  _mask = std::make_unique<ClickMask>();  // another bubble would spend the same stars
  if (ResetAnimationAndDisableMask()) DisableButtons();
}

void InteractionBubble::HideFinished() {
  _hintShown = false;
  EnableButtonClick(Owner());
  EnableBackgroundArea(false);
  Tell(Type::HintClose);
  if (const auto callback = std::exchange(_hideFinishedCallback, nullptr)) callback();
}

// --- The payment

void InteractionBubble::PlayStarAnimationOnCheck() {
  if (_toConsumeStarCount == 0) return;
  if (!_mask) _mask = std::make_unique<ClickMask>();
  PlayStarAnimation(std::exchange(_toConsumeStarCount, 0));
}

void InteractionBubble::PlayStarAnimation(int count) {
  const int stars = std::min(count, MaxStarAnimCount);
  _needCount = count;
  _needCountFloat = static_cast<float>(count);
  _starStep = std::max(1.0f, _needCountFloat / MaxStarAnimCount);
  StarDataControl::ResetViewStarCount();
  for (int i = 0; i < stars; ++i) StartRoutine(PlayOneAnimation(static_cast<float>(i) * StarAnimDelay));
}

Engine::Routine InteractionBubble::PlayOneAnimation(float delay) {
  constexpr float LandingSeconds = 0.35f;
  if (delay > 0) co_await Engine::Seconds(delay);
  auto* star = flyStar->Copy(Owner())->Get<InteractionStar>();
  const int share = CounterAndCheckFinished();
  star->Init(Engine::Bind(this, [this, isLast = _needCount == 0] { OnStarLanded(isLast); }));
  star->Fly(share);
  co_await Engine::Seconds(LandingSeconds);
  PlayClickAnimation();
}

int InteractionBubble::CounterAndCheckFinished() {
  _needCountFloat -= _starStep;
  const int left = static_cast<int>(std::lrint(_needCountFloat));  // halves to the even neighbour
  return std::exchange(_needCount, left) - left;
}

void InteractionBubble::PlayClickAnimation() {
  if (!_allFinished) PlayAnimation("PlayClick");
}

void InteractionBubble::OnStarLanded(bool isLast) {
  flyStarParticle->Play();
  if (isLast) PlayDisappearAnimation();
}

void InteractionBubble::PlayDisappearAnimation() {
  _allFinished = true;
  DisableButtons();
  backParticle->Owner()->SetActive(false);
  PlayAnimation("PlayDisappear");
}

void InteractionBubble::DisappearFinished() {
  // Taps are let through again when the repair has begun, even if it fails.
  if (const auto mask = std::exchange(_mask, nullptr)) Tell(Type::Fix);
}

void InteractionBubble::Describe(Engine::TypeBuilder<InteractionBubble>& type) {
  type.Member("animator", &InteractionBubble::animator);
  type.Member("icon", &InteractionBubble::icon);
  type.Member("starText", &InteractionBubble::starText);
  type.Member("labelStarText", &InteractionBubble::labelStarText);
  type.Member("descriptionText", &InteractionBubble::descriptionText);
  type.Member("backParticle", &InteractionBubble::backParticle);
  type.Member("flyStar", &InteractionBubble::flyStar);
  type.Member("flyStarParticle", &InteractionBubble::flyStarParticle);
  type.Member("clickArea", &InteractionBubble::clickArea);
  type.Member("clickBgArea", &InteractionBubble::clickBgArea);
  type.Member("grayLook", &InteractionBubble::grayLook);
  type.Method("ShowFinished", &InteractionBubble::ShowFinished);
  type.Method("HideFinished", &InteractionBubble::HideFinished);
  type.Method("DisappearFinished", &InteractionBubble::DisappearFinished);
}

}  // namespace Story
