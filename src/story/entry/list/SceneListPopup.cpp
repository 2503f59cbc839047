/*
 * Opens the scene list as a popup and decides what follows its closing. ShowPopup sets the shared
 * unlock flag and a parameter that both the popup and its closing action hold; entering a scene or
 * tapping the close button writes the choice into it. On appearing, the panel is fitted first,
 * then the list is filled and scrolled. Appearing and scrolling are passed on as events, to which
 * the cards listen.
 */
#include "story/entry/list/SceneListPopup.h"

#include <cmath>
#include <utility>

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"
#include "kit/story/MainStoryRepository.h"
#include "story/core/DataManager.h"
#include "uikit/input/MgrInput.h"
#include "uikit/list/RecycleView.h"

namespace Story {

using App::MainStoryRepository;
using Engine::Bind;
using Engine::CanvasBox;
using Engine::Vec2;

namespace {
constexpr float SpaceAboveCards = 105;
}

void SceneListPopup::ShowPopup(const Engine::Action& finishedAction, const Engine::Action& abortOther) {
  DataManager& data = DataManager::Instance();
  // With the story switched off nothing opens, and the caller goes on at once.
  if (!data.ConfigSwitch()) return finishedAction();
  // Set before Show, because the cards read it as soon as they are bound.
  IsUnlockScene = data.TakeNewlyUnlockedScene();
  const auto param = std::make_shared<SceneListPopupParam>();
  data.MainStoryProvider().Show<SceneListPopup>(
      param, [param, finishedAction, abortOther] { param->JumpToOther ? abortOther() : finishedAction(); });
}

void SceneListPopup::OnInit() {
  UiKit::MgrInput::Get(_closeBtn.Get())->onClick = Bind(this, &SceneListPopup::OnCloseBtnClick);
  const auto scrolled = Bind(this, &SceneListPopup::OnScrollValueChanged);
  // Removing it first keeps a repeated OnInit from adding the handler twice.
  _scroll->ValueChanged.Remove(scrolled);
  _scroll->ValueChanged.Add(scrolled);
}

// Of a card that begins just above the foot only a slice would show: then the panel ends above it.
void SceneListPopup::LeaveOutSlice() {
  constexpr float FirstCard = 80;  // where the cards begin, and how far they lie apart
  constexpr float CardDistance = 447;
  constexpr float Gap = 26;
  constexpr float Slice = 100;
  auto* panel = contentTransform->Get<CanvasBox>();
  const Vec2 page = contentTransform->Parent()->Get<CanvasBox>()->Size();
  // Runs every frame through OnLateUpdate, so it stops here unless the page has changed its size.
  if (page == std::exchange(_page, page)) return;
  // What was left out before is added back, so the sum starts from the full height and does not
  // shrink the panel again and again.
  const float height = _scroll->Owner()->Get<CanvasBox>()->Size().Y + _leftOut.Y;
  const float shown = std::fmod(height - FirstCard, CardDistance);
  // A height of 1500 leaves 1420 mod 447 = 79 of the last card, below 100, so 79 + 13 = 92 is left
  // out. At 1600 it is 179, and the panel keeps its full height.
  const Vec2 rest{0, shown > Slice ? 0 : shown + Gap / 2};
  const Vec2 more = rest - std::exchange(_leftOut, rest);
  panel->SetSizeDelta(panel->SizeDelta() - more);
  // With a centred pivot, moving by half the change holds the upper edge in place, so just the
  // foot moves.
  panel->SetAnchoredPosition(panel->AnchoredPosition() + more / 2);
}

void SceneListPopup::WillAppear() {
  // Comes before the list is filled, since UpdatePos reckons with the height of the view.
  LeaveOutSlice();
  auto* adapter = _scroll->Owner()->Get<SceneListAdapter>();
  adapter->Init(Bind(this, [this] { Param()->JumpToOther = true; }));
  _scroll->Owner()->Get<UiKit::RecycleView>()->Init(_scroll.Get(), adapter, SpaceAboveCards, 0);
  adapter->UpdatePos();
}

void SceneListPopup::DidAppear() {
  DataManager::Instance().LogEvent(true, true);
  MainStoryRepository::EventApi().Raise(OnDidAppearCallback);
}

void SceneListPopup::OnCloseBtnClick() {
  Param()->JumpToOther = false;
  MainStoryRepository::CoreProvider().PlayClickEffect(App::ClickSource::ListClose);
  DataManager::Instance().MainStoryProvider().Hide<SceneListPopup>();
}

void SceneListPopup::OnScrollValueChanged() { MainStoryRepository::EventApi().Raise(OnScrollValueChange); }

void SceneListPopup::Describe(Engine::TypeBuilder<SceneListPopup>& type) {
  type.Base<PopupBase>();
  type.Members<&SceneListPopup::_scroll, &SceneListPopup::_closeBtn>();
}

}  // namespace Story
