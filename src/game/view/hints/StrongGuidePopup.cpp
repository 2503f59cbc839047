/*
 * Shows a strong hint by moving the hinted nodes out of the level into the popup, and gives them
 * back when it ends. WillAppear sets the text, the bubble and the shared guiding flag, and
 * DidAppear takes the items. A tap on the target closes the popup; WillDisappear then returns the
 * items and counts the hint. _guests holds the old parents, _items the old layers.
 */
#include "game/view/hints/StrongGuidePopup.h"

#include <algorithm>

#include "engine/draw/Screen.h"
#include "foundation/log/LogManager.h"
#include "foundation/log/LogModules.h"
#include "framework/layout/LayoutControl.h"
#include "framework/popup/PopupManager.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "remote/config/LanguageManager.h"

using namespace Engine;

namespace GameView {

void StrongGuidePopup::Describe(TypeBuilder<StrongGuidePopup>& type) {
  using T = StrongGuidePopup;
  type.Base<PopupBase>();
  type.Members<&T::_arrow, &T::_bubble, &T::_content, &T::_animatorTips, &T::_animatorArrow>();
}

void StrongGuidePopup::WillAppear() {
  if (BeginnerGuideControl::IsGuiding() || !Param()) return;
  SetContentText();
  SetArrowPosition();
  BeginnerGuideControl::SetGuiding(true);
}

void StrongGuidePopup::SetContentText() {
  auto& language = Remote::LanguageManager::Instance();
  switch (BeginnerGuideControl::GetGuideItemType()) {
    case GuideItemType::BagExpansionOne: return _content->SetText(language.GetTextWithId(105003, ""));
    case GuideItemType::Tile: return _content->SetText(language.GetTextWithId(105001, "Click to match 3 tiles"));
    default: _content->SetText(language.GetTextWithId(105002, "Use a booster, if you get stuck"));
  }
}

// The bubble lies above the target, or below it where the screen ends, and as far aside as its arrow needs. The content
// is at home in the middle of the world.
void StrongGuidePopup::SetArrowPosition() {
  Node* target = Param()->Target.Get();
  if (!target) return;
  const auto* picture = target->GetInChildren<SpriteView>();
  // From centre to centre, half of each height. A picture 2 high and a bubble 3 high give 2.5; on
  // a screen 20 high the bubble's centre may reach 8.5, so a target at 7 would need 9.5 and gets
  // its bubble below, at 4.5.
  const float distance = ((picture ? picture->Bounds().Height : 0) + _bubble->Size().Y) / 2;
  const Vec2 place = target->WorldPosition();
  const float highest = (Framework::LayoutControl::GetScreenSize().Y - _bubble->Size().Y) / 2;
  const bool isBelow = place.Y + distance > highest;
  Node& bubble = *_bubble->Owner();
  const Vec2 turn{1, isBelow ? -1.0f : 1.0f};
  bubble.SetLocalScale(turn);
  // Turned a second time, the text stays upright in a bubble that stands on its head.
  _content->Owner()->SetLocalScale(turn);
  constexpr float RoundCorner = 0.7f;
  // Keeps the arrow off the round corners. With a bubble 6 wide the reach is 2.3: a target at 4
  // moves the bubble to 1.7, one at 1 leaves it at 0. Below a width of 1.4 the bounds of clamp
  // would be reversed.
  const float reach = _bubble->Size().X / 2 - RoundCorner;
  bubble.SetLocalPosition({place.X - std::clamp(place.X, -reach, reach), place.Y + (isBelow ? -distance : distance)});
  _arrow->SetWorldPosition({place.X, _arrow->WorldPosition().Y});
}

void StrongGuidePopup::DidAppear() { TakeItems(); }

// When the window gets another shape, the items go back to their places for a moment, so that the level follows with
// them.
void StrongGuidePopup::OnUpdate() {
  if (Status() != Framework::ViewStatus::DidAppear) return;
  if (!Screen::Instance().IsFitted()) {
    ReturnItems();
    // Counted down only once the window fits: the first such frame leaves 1, the second takes the
    // items again.
    _framesToWait = 2;
  } else if (_framesToWait > 0 && --_framesToWait == 0) {
    SetArrowPosition();
    FitContent();
    TakeItems();
  }
}

void StrongGuidePopup::TakeItems() {
  if (!Param()) return;
  Node* target = Param()->Target.Get();
  if (!target) {
    Foundation::LogManager::LogFatal("新手引导，SetSortLayer时，要引导的game object 为空", nullptr, "Guide",
                                     Foundation::FatalLevel::P2);
    return Close();
  }
  TakeIn(*target);
  _items.ListenTo(*target, Bind(this, &StrongGuidePopup::Close));
  for (const Ref<Node>& item : Param()->Items) {
    if (item) TakeIn(*item);
  }
  if (_animatorArrow) _animatorArrow->SetEnabled(true);
  if (_animatorTips) _animatorTips->SetEnabled(true);
}

void StrongGuidePopup::TakeIn(Node& item) {
  _guests.push_back({&item, item.Parent()});
  item.SetParent(Owner());
  _items.Lift(item, DrawLayer::Ui);
}

void StrongGuidePopup::Close() { Framework::PopupManager::Instance().Pop(this); }

void StrongGuidePopup::WillDisappear() {
  BeginnerGuideControl::SetGuiding(false);
  ReturnItems();
  BeginnerGuideControl::IncreaseGuideCount();
}

// What has left for another place meanwhile, as a tile for the bar, stays there.
void StrongGuidePopup::ReturnItems() {
  // Both lists are emptied as they are worked off, so the call from OnDestroyed does nothing after
  // that from WillDisappear.
  _items.PutBack();
  for (const Guest& guest : std::exchange(_guests, {})) {
    if (guest.Item && guest.Home && guest.Item->Parent() == Owner()) guest.Item->SetParent(guest.Home.Get());
  }
}

}  // namespace GameView
