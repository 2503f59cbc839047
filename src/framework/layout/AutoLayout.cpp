/*
 * Works out an object's position, and the size of its picture, from its place in the design and
 * the current screen. OnCreated notes that place and computes, OnStart applies the position, and
 * Follow computes again when the view or the page's height has changed. Adjust starts from the
 * noted place each time, not from the current position, so repeated runs do not add up.
 */
#include "framework/layout/AutoLayout.h"

#include <algorithm>
#include <cmath>

#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {

const Engine::EnumNames<ViewAspectType>& NamesOf(ViewAspectType) {
  static const Engine::EnumNames<ViewAspectType> names{{"Center", ViewAspectType::Center},
                                                       {"AspectFit", ViewAspectType::AspectFit},
                                                       {"AspectFill", ViewAspectType::AspectFill}};
  return names;
}

void AutoLayout::OnCreated() {
  _place = Owner()->LocalPosition();
  Adjust();
}

void AutoLayout::Follow() {
  const Engine::Screen& screen = Engine::Screen::Instance();
  // Until OnStart has applied the first position there is nothing to follow.
  if (!_hasStarted || (_view == screen.View() && _pageHeight == screen.PageHeight())) return;
  const Engine::Vec2 before = _adjustedPosition;
  Adjust();
  // Set only when the result differs, so a move made by other code lasts until then.
  if (_adjustedPosition != before) Owner()->SetLocalPosition(_adjustedPosition);
}

void AutoLayout::Adjust() {
  _view = Engine::Screen::Instance().View();
  _pageHeight = Engine::Screen::Instance().PageHeight();
  // With ShrinksBelow at 20, a page 15 high gives 0.75. The inner max keeps the default 0 from
  // becoming a divisor.
  const float shrinking = std::min(1.0f, _pageHeight / std::max(ShrinksBelow, 1.0f));
  // The design's edge lies at 12.66, so a Y of 10.66 or -10.66 is 2 away from it. On a page 30
  // high, at scale 1 and without shrinking, the object then stands at 13 if fixed to the top and
  // at -13 if fixed to the bottom.
  const float fromEdge = (LayoutControl::StandardHeight / 2 - std::abs(_place.Y)) * shrinking;
  // In a view that is smaller as a whole, the distance becomes smaller with it.
  const Engine::Node* view = Owner()->Parent();
  const float scale = view && view->WorldScale().Y > 0 ? view->WorldScale().Y : 1;
  const float fixed = LayoutControl::GetScreenSize().Y / 2 / scale - fromEdge;
  _adjustedPosition = {_place.X, IsFixedTop      ? fixed
                                 : IsFixedBottom ? -fixed
                                 : IsFixedCenter ? _place.Y
                                                 : LayoutControl::GetLayoutY(_place.Y)};
  // Must follow the assignment above, because it adds its shift to that position.
  FitPicture();
}

void AutoLayout::FitPicture() {
  auto* view = Owner()->Get<Engine::SpriteView>();
  if (!view || !view->GetSprite() || AspectType == ViewAspectType::Center) return;
  const Engine::Vec2 picture = view->GetSprite()->Size();
  Engine::Vec2 room = _view.Size();
  if (IsOnPage) room.X = std::min(room.X, LayoutControl::StandardWidth);
  const Engine::Vec2 factors = room / picture;
  // A picture of 10 by 20 in a room of 12 by 30 has the factors 1.2 and 1.5: fitting makes it 12
  // by 24, filling 15 by 30.
  const float factor =
      AspectType == ViewAspectType::AspectFit ? std::min(factors.X, factors.Y) : std::max(factors.X, factors.Y);
  // Divided by the object's own scale, which would otherwise enlarge the result again.
  view->SetSize(picture * factor / Owner()->LocalScale());
  // A picture 30 high in a room of 24 has 6 to spare: Focus 0 lowers it by 3 and shows its top, 1
  // raises it by 3, and 0.5 leaves it centred.
  _adjustedPosition.Y += (Focus - 0.5f) * std::max(0.0f, picture.Y * factor - room.Y);
}

void AutoLayout::OnStart() {
  _hasStarted = true;
  Owner()->SetLocalPosition(_adjustedPosition);
}

void AutoLayout::Describe(Engine::TypeBuilder<AutoLayout>& type) {
  using T = AutoLayout;
  type.Members<&T::AspectType, &T::Focus, &T::IsOnPage, &T::IsFixedTop, &T::IsFixedBottom, &T::IsFixedCenter,
               &T::ShrinksBelow>();
}

}  // namespace Framework
