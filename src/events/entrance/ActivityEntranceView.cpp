#include "events/entrance/ActivityEntranceView.h"

#include <algorithm>
#include <map>

#include "events/entrance/ActivityViewFlowHelper.h"
#include "events/entrance/CollectingIconView.h"
#include "foundation/log/FailureGuard.h"
#include "foundation/log/LogManager.h"
#include "foundation/system/QVLifecycleManager.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/layout/LayoutControl.h"
#include "kit/animation/AnimationScriptGroupBuilder.h"
#include "player/Ferrule.h"

namespace Events {

using Foundation::CoroutineUtil;
using Framework::LayoutControl;

namespace {

constexpr float TopBarMiddle = 1.46f;       // below the head of the screen
constexpr float TopBarHeight = 0.85f;       // below its middle, where this view lies
constexpr float TopBarHeart = 0.68f;        // how far its heart reaches below its middle
constexpr float StoryButtonMiddle = 7.71f;  // above the foot of the screen; less on those lower than LowScreen
constexpr float LowScreen = 15.9f;
constexpr float StoryButtonAbove = 1.44f;  // of the button with its mark, from its middle
constexpr float BottomBarMiddle = 9.9f;    // in the design, below the middle of the screen
constexpr float BottomBarAbove = 3.15f;    // of the bar with its chest, from its middle
constexpr float SmallestScale = 0.7f;
constexpr float IconAbove = 1.05f;  // of an icon with its marks, from its middle
constexpr float IconBelow = 1.1f;
constexpr float IconSpacing = 2.25f;
constexpr float TopRowAbove = 0.55f;   // of the top row, from its middle
constexpr float TopRowHeight = 1.85f;  // what the side columns rise by when there is none
constexpr float SecondsBetweenFlights = 0.42f;
constexpr float SecondsAfterFlights = 0.5f;

// An event that fails takes no other's icon along.
constexpr Foundation::FailureGuard GuardIcon{"the icon of a live event failed", Foundation::LogModules::Activity,
                                             Foundation::FatalLevel::P2};

bool IsIconEnabled(BaseActivityIconView& icon) {
  bool isEnabled = false;
  GuardIcon([&] { isEnabled = icon.IconEnabled(); });
  return isEnabled;
}

}  // namespace

void ActivityEntranceView::EntrancesUpdateCallback() {
  if (_live) _live->_isUpdateDue = true;
}

void ActivityEntranceView::OnCreated() {
  _live = this;
  _icons = _waiting->GetAllInChildren<BaseActivityIconView>(true);
  _topPlace = _top->LocalPosition();
  _rightPlace = _right->LocalPosition();
  for (BaseActivityIconView* icon : _icons) GuardIcon([&] { icon->Init(); });
  ActivityViewFlowHelper::RegisterPopupViewFlow();
  ActivityViewFlowHelper::RegisterIconCollectAnim(Bind(this, &ActivityEntranceView::PlayCollectAnim));
  Foundation::QVLifecycleManager::Instance().AddApplicationToForegroundOnMainThreadAction(
      Bind(this, &ActivityEntranceView::OnForeground));
  _controller.emplace();
}

void ActivityEntranceView::OnEnabled() {
  Player::Ferrule::DoAction("back_to_home");
  UpdateEntrances();
}

void ActivityEntranceView::OnForeground() {
  if (Owner()->ActiveInTree()) OnEnabled();
}

void ActivityEntranceView::OnLateUpdate() {
  if (_isUpdateDue || _screen != LayoutControl::GetScreenSize()) UpdateEntrances();
}

// An icon that is being placed may find that its event has just ended, and ask for the next layout.
void ActivityEntranceView::UpdateEntrances() {
  _isUpdateDue = false;
  if (!_controller) return;
  Icons others = _icons;
  const bool hasTopRow = Fill(ActivityEntranceLocation::Top, *_top, others);
  Fill(ActivityEntranceLocation::Left, *_left, others);
  Fill(ActivityEntranceLocation::Right, *_right, others);
  for (BaseActivityIconView* icon : others) icon->Owner()->SetParent(_waiting.Get(), false);
  FitScreen(hasTopRow);
}

bool ActivityEntranceView::Fill(ActivityEntranceLocation location, const Engine::Node& column, Icons& others) {
  int count = 0;
  for (const Player::ActivityType type : _controller->GetActivities(location)) {
    const auto icon = std::ranges::find(others, type, &BaseActivityIconView::GetActivityType);
    if (icon == others.end() || !IsIconEnabled(**icon)) continue;
    if (count == column.ChildCount()) {
      NoteLeftOut(type);
      continue;
    }
    BaseActivityIconView& placed = **icon;
    others.erase(icon);
    placed.SetPlace(*column.Child(count), location, count + 1);
    ++count;
    GuardIcon([&] { placed.UpdateView(); });
  }
  return count > 0;
}

void ActivityEntranceView::NoteLeftOut(Player::ActivityType type) {
  if (!_leftOut.insert(type).second) return;
  const std::string name = Engine::ValueTraits<Player::ActivityType>::ToValue(type).AsText();
  Foundation::LogManager::LogFatal("The home page has no place left for the icon of " + name, nullptr,
                                   Foundation::LogModules::Activity, Foundation::FatalLevel::P2);
}

// Short screens have smaller icons, as near to the edges. On the left they may reach down to the bar of the levels.
void ActivityEntranceView::FitScreen(bool hasTopRow) {
  _screen = LayoutControl::GetScreenSize();
  const float scale = std::max(SmallestScale, LayoutControl::GetLayoutY(1));
  Owner()->SetLocalScale(scale);
  _top->SetLocalPosition({_topPlace.X, std::min(_topPlace.Y, -TopBarHeart / scale - TopRowAbove)});
  const float edge = LayoutControl::GetStandardWidth() / 2;
  const float x = edge / scale - (edge - _rightPlace.X);
  const float highest = -TopBarHeight / scale - IconAbove;
  const float y = std::min(highest, _rightPlace.Y + (hasTopRow ? 0 : TopRowHeight));
  _left->SetLocalPosition({-x, y});
  _right->SetLocalPosition({x, y});
  const auto rowsAbove = [&](float foot) {
    const float room = (_screen.Y - TopBarMiddle - foot) / scale;
    return std::max(1, static_cast<int>((room + y - IconBelow) / IconSpacing) + 1);
  };
  PlaceIcons(*_left, rowsAbove(_screen.Y / 2 - LayoutControl::GetLayoutY(BottomBarMiddle) + BottomBarAbove),
             IconSpacing);
  PlaceIcons(*_right, rowsAbove(StoryButtonMiddle * std::min(1.0f, _screen.Y / LowScreen) + StoryButtonAbove),
             -IconSpacing);
}

// Those that there is no room for stand beside the others.
void ActivityEntranceView::PlaceIcons(const Engine::Node& column, int rows, float inwards) {
  for (int i = 0; i < column.ChildCount(); ++i) {
    column.Child(i)->SetLocalPosition(
        {inwards * static_cast<float>(i / rows), -IconSpacing * static_cast<float>(i % rows)});
    const bool hasNeighbour = i + rows < column.ChildCount() && column.Child(i + rows)->ChildCount() > 0;
    if (auto* icon = column.Child(i)->GetInChildren<CollectingIconView>()) icon->SetFlying(!hasNeighbour);
  }
}

void ActivityEntranceView::PlayCollectAnim(Engine::Action finished) {
  std::multimap<int, App::AnimationScriptBase*> flights;
  for (BaseActivityIconView* icon : _icons) {
    auto* collecting = dynamic_cast<CollectingIconView*>(icon);
    if (!collecting) continue;
    GuardIcon([&] {
      if (auto* flight = collecting->GetPlayAsg()) flights.emplace(collecting->GetPlayOrder(), flight);
    });
  }
  if (flights.empty()) return finished();
  App::AnimationScriptGroupBuilder group(*Owner());
  group.SetPlayType(App::AsgPlayType::Parallel).SetNextDelay(SecondsBetweenFlights);
  for (const auto& [order, flight] : flights) group.AddAs(flight);
  group.OnEnd([finished] { CoroutineUtil::DispatchAfter(SecondsAfterFlights, finished); });
  CoroutineUtil::StartCoroutine(group.BuildComplete()->Play());
}

void ActivityEntranceView::Describe(Engine::TypeBuilder<ActivityEntranceView>& type) {
  using T = ActivityEntranceView;
  type.Members<&T::_top, &T::_left, &T::_right, &T::_waiting>();
}

}  // namespace Events
