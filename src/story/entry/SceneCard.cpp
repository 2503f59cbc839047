/*
 * Gives a scene's card its press effect and its way into the scene. Touches tint the pages and
 * scale the card, but not while an entry is running. Enter hides the buttons and passes the scene
 * to the progress bar; when that reports an end, the buttons return, the release is played and the
 * caller is told last. Press and Look share one list of tweens.
 */
#include "story/entry/SceneCard.h"

#include <cmath>

#include "engine/scene/Node.h"
#include "kit/story/ICoreProvider.h"
#include "story/core/DataManager.h"
#include "uikit/helpers/UIColorHelper.h"
#include "uikit/input/MgrInput.h"

namespace Story {

using Engine::Bind;
using Engine::Node;
using Engine::Tween;
using UiKit::UIColorHelper::Gray190;
using UiKit::UIColorHelper::White;

namespace {
constexpr float PressedScale = 0.98f;
constexpr float PressSeconds = 0.15f;
}  // namespace

void SceneCard::OnCreated() {
  auto* input = UiKit::MgrInput::Get(Owner());
  input->onDown = Bind(this, &SceneCard::OnDown);
  input->onUp = Bind(this, &SceneCard::OnUp);
  input->onClick = Bind(this, [this] {
    if (!SceneEntry::IsRunning()) Clicked();
  });
}

void SceneCard::OnDown() {
  if (IsPressable && !SceneEntry::IsRunning()) Press(Gray190, PressedScale, PressSeconds);
}

void SceneCard::OnUp() {
  if (IsPressable && !SceneEntry::IsRunning()) Press(White, 1, PressSeconds);
}

void SceneCard::Press(const Engine::Color& color, float scale, float seconds) {
  // Tweens from an earlier press would pull at the same scale and colours.
  for (Tween& tween : _tweens) tween.Kill();
  _tweens = {Tween::Scale(*Owner(), scale, seconds)};
  for (const auto& page : _pages) _tweens.push_back(Tween::Tint(*page, color, seconds));
}

void SceneCard::Look(const Engine::Color& color, float scale) {
  for (Tween& tween : _tweens) tween.Kill();
  _tweens.clear();
  Owner()->SetLocalScale(scale);
  for (const auto& page : _pages) page->SetColor(color);
}

void SceneCard::ShowButtons(bool isShown) {
  for (const auto& button : _buttons) button->SetActive(isShown);
}

void SceneCard::Enter(const SceneData::Ptr& scene, const LoadScript::Finished& finished) {
  // Stops the press where it is; PlayRelease later reads how far the scale had come.
  for (Tween& tween : _tweens) tween.Kill();
  ShowButtons(false);
  _progress->StartLoading(scene, Bind(this, [this, finished](bool isOpen) {
                            ShowButtons(true);
                            PlayRelease();
                            if (!isOpen) {
                              DataManager::Instance().MainStoryProvider().Toast(
                                  App::ICoreProvider::Current().GetTextWithId(130015, "Please check your network"));
                            }
                            finished(isOpen);
                          }));
}

// From as far as it was pressed when the way into the scene began.
void SceneCard::PlayRelease() {
  const float scale = Owner()->LocalScale().X;
  const bool isAtRest = std::abs(scale - 1) < 0.001f;
  // A card within 0.001 of full size would show no movement, so it is first put into the pressed
  // look.
  if (isAtRest) Look(Gray190, PressedScale);
  Press(White, 1, isAtRest ? PressSeconds : (scale - PressedScale) / (1 - PressedScale) * PressSeconds);
}

void SceneCard::OnEnabled() {
  // A card can be switched off in mid-press, and an entry that is stopped reports no end, so the
  // look and the buttons that Enter hid are restored here.
  Look(White, 1);
  ShowButtons(true);
}

void SceneCard::Describe(Engine::TypeBuilder<SceneCard>& type) {
  using T = SceneCard;
  type.Members<&T::_progress, &T::_buttons, &T::_pages>();
}

}  // namespace Story
