/*
 * Collects signals from outside and turns them, once a frame, into calls to the components under
 * the pointer. Each pointer signal updates its finger's event and hit node, then passes through
 * hovering, pressing, dragging and releasing in that order. A press looks up the nodes that will
 * hear of the click, release and drag, and the finger keeps them until it is lifted. Text and keys
 * go straight to their listeners, the wheel up the tree from the node it is above.
 */
#include "engine/input/Input.h"

#include <algorithm>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Log.h"
#include "engine/draw/Mask.h"
#include "engine/draw/Screen.h"
#include "engine/scene/DrawOrder.h"
#include "engine/scene/Drawn.h"
#include "engine/scene/Node.h"

namespace Engine {

namespace {

constexpr float DragThreshold = 0.12f;  // world units

template <class... Handlers>
bool Handles(const Component* component) {
  // One of the named handlers is enough.
  return component->IsRunning() && (... || dynamic_cast<const Handlers*>(component));
}

// The nearest node upwards with a component for any of these events.
template <class... Handlers>
Node* HandlerAbove(Node* node) {
  for (; node; node = node->Parent()) {
    for (const Component* component : node->Components()) {
      if (Handles<Handlers...>(component)) return node;
    }
  }
  return nullptr;
}

template <class Handler>
void Tell(const Ref<Node>& node, void (Handler::*method)(const PointerEvent&), const PointerEvent& event) {
  if (!node) return;
  // The event and the list of components are copied, so that the loop does not depend on what a
  // handler does to the originals.
  const PointerEvent told = event;
  const auto components = node->Components();
  for (Component* component : components) {
    if (!component->IsRunning()) continue;
    if (auto* handler = dynamic_cast<Handler*>(component)) {
      Guarded("touch of " + component->Class().Name, [&] { (handler->*method)(told); });
    }
  }
}

bool IsCutOff(const Node* node, Vec2 point) {
  return std::ranges::any_of(Mask::Running(), [&](const Mask* mask) {
    // A mask cuts off what is below its node, but not the node itself.
    return !mask->Contains(point) && node != mask->Owner() && node->IsBelow(mask->Owner());
  });
}

template <class Visit>
void WalkHits(Vec2 pixel, Visit visit) {
  const Vec2 point = Screen::Instance().ToWorld(pixel);
  const auto& order = DrawOrder::Now();
  // Backwards, since what is drawn last lies on top. `visit` answers false to end the walk.
  for (auto drawn = order.rbegin(); drawn != order.rend(); ++drawn) {
    Node* node = (*drawn)->Owner();
    if (node->GetInputLayer() == InputLayer::IgnoreRaycast || !(*drawn)->IsHit(point)) continue;
    if (!IsCutOff(node, point) && !visit(node)) return;
  }
}

}  // namespace

Input& Input::Instance() {
  // Never deleted, so it can still be used while other static objects are destroyed.
  static Input& input = *new Input;
  return input;
}

Input::Input() { FrameLoop::Instance().At(FramePhase::Input).Add(Bind(this, &Input::StepFrame)); }

// --- Told from outside

void Input::Press(Vec2 pixel, int pointer) { _signals.push_back({Signal::Kind::Press, pixel, pointer, {}, {}}); }
void Input::Move(Vec2 pixel, int pointer) { _signals.push_back({Signal::Kind::Move, pixel, pointer, {}, {}}); }
void Input::Release(Vec2 pixel, int pointer) { _signals.push_back({Signal::Kind::Release, pixel, pointer, {}, {}}); }
void Input::Scroll(Vec2 pixel, Vec2 distance) { _signals.push_back({Signal::Kind::Scroll, pixel, 0, {}, distance}); }
void Input::Type(std::string text) { _signals.push_back({Signal::Kind::Text, {}, 0, std::move(text), {}}); }

void Input::PressKey(std::string key) {
  // The list of held keys changes at once, not with the frame. A key that repeats is listed once
  // but signalled each time, and one pressed and released between two frames is still signalled.
  if (!IsKeyDown(key)) _keysDown.push_back(key);
  _signals.push_back({Signal::Kind::Key, {}, 0, std::move(key), {}});
}

void Input::ReleaseKey(const std::string& key) { std::erase(_keysDown, key); }

// --- Asked by the game

int Input::TouchCount() const {
  return static_cast<int>(std::ranges::count_if(_fingers, [](const Finger& finger) { return finger.IsDown; }));
}

// Of the finger in front, whether it is down or not.
Vec2 Input::PointerPosition() const { return _fingers.empty() ? Vec2() : _fingers.front().Event.Screen; }

bool Input::IsKeyDown(const std::string& key) const { return std::ranges::find(_keysDown, key) != _keysDown.end(); }

Node* Input::HitTest(Vec2 pixel) {
  Node* hit = nullptr;
  WalkHits(pixel, [&](Node* node) {
    hit = node;
    return false;
  });
  return hit;
}

std::vector<Node*> Input::HitTestAll(Vec2 pixel) {
  std::vector<Node*> hits;
  WalkHits(pixel, [&](Node* node) {
    // A node with several drawn components would otherwise appear once for each.
    if (std::ranges::find(hits, node) == hits.end()) hits.push_back(node);
    return true;
  });
  return hits;
}

bool Input::IsSecondClick(Vec2 world) const {
  constexpr double Time = 0.4;  // seconds
  constexpr float Reach = 0.5f;
  // Signals wait for the frame, so the time is reckoned from the frame before, in favour of a
  // second click. After a tap at 10.0, a press handled at 10.45 in a frame of 0.1 counts as 0.35
  // and is within the limit.
  const double lastFrame = GameTime::RealNow() - GameTime::RealDelta();  // the finger came down some time after it
  return _lastTap.HasTurnedPage && lastFrame - _lastTap.Time < Time && Vec2::Distance(world, _lastTap.World) < Reach;
}

// --- The frame's work

void Input::StepFrame() {
  // Taken out first: what handlers add meanwhile waits for the next frame instead of disturbing
  // this loop.
  const auto signals = std::exchange(_signals, {});
  for (const Signal& signal : signals) Handle(signal);
  // A node is selected by a press, so by now there is a finger in front.
  if (_selected) Tell(_selected, &IPointerSelect::OnUpdateSelected, _fingers.front().Event);
}

void Input::Handle(const Signal& signal) {
  if (signal.Is == Signal::Kind::Text) return TextTyped.CallGuarded("typing", signal.Text);
  if (signal.Is == Signal::Kind::Key) return KeyPressed.CallGuarded("key", signal.Text);
  if (signal.Is == Signal::Kind::Scroll) return TurnWheel(signal);

  Finger& finger = FingerOf(signal.Pointer);
  PointerEvent& event = finger.Event;
  // Before Screen is overwritten, or the distance would be zero.
  event.Delta = signal.Pixel - event.Screen;
  event.Screen = signal.Pixel;
  event.World = Screen::Instance().ToWorld(signal.Pixel);
  event.Hit = HitTest(signal.Pixel);
  Hover(finger);
  // A second press of a finger that is down changes nothing but its place and what it hovers over.
  if (signal.Is == Signal::Kind::Press && !finger.IsDown) {
    BeginPress(finger);
    Pressed.CallGuarded("press", finger.Event);
  }
  // A release passes through here too, so the last stretch of a drag is told before its end.
  if (signal.Is != Signal::Kind::Press && finger.IsDown) Drag(finger);
  if (signal.Is == Signal::Kind::Release && finger.IsDown) EndPress(finger);
}

void Input::TurnWheel(const Signal& signal) {
  // The wheel does nothing while a finger is down.
  if (TouchCount() > 0) return;
  const Vec2 world = Screen::Instance().ToWorld(signal.Pixel);
  const PointerEvent event{0, signal.Pixel, world, signal.Pixel, world, signal.Distance, HitTest(signal.Pixel)};
  for (const Node* node = event.Hit.Get(); node; node = node->Parent()) {
    for (Component* component : node->Components()) {
      auto* handler = component->IsRunning() ? dynamic_cast<IPointerScroll*>(component) : nullptr;
      if (!handler) continue;
      bool isTaken = false;
      Guarded("wheel above " + component->Class().Name, [&] { isTaken = handler->OnPointerScroll(event); });
      // The first handler that takes the turn ends the climb; one that declines leaves it to the
      // next component or the parent.
      if (isTaken) return;
    }
  }
}

Input::Finger& Input::FingerOf(int pointer) {
  // The mouse or first finger stays in front.
  if (_fingers.empty()) _fingers.emplace_back();
  for (Finger& finger : _fingers) {
    if (finger.Event.Id == pointer) return finger;
  }
  _fingers.emplace_back().Event.Id = pointer;
  return _fingers.back();
}

void Input::Hover(Finger& finger) {
  const Ref<Node> hovered = HandlerAbove<IPointerEnter, IPointerExit>(finger.Event.Hit.Get());
  if (finger.Hovered == hovered) return;
  // Stored before anyone is told, and the old node hears of it before the new one.
  const Ref<Node> left = std::exchange(finger.Hovered, hovered);
  Tell(left, &IPointerExit::OnPointerExit, finger.Event);
  Tell(hovered, &IPointerEnter::OnPointerEnter, finger.Event);
}

void Input::BeginPress(Finger& finger) {
  finger.IsDown = true;
  finger.IsDragging = false;
  finger.Event.PressScreen = finger.Event.Screen;
  finger.Event.PressWorld = finger.Event.World;
  Node* hit = finger.Event.Hit.Get();
  finger.Draggable = HandlerAbove<IPointerDrag>(hit);
  // A second click can still begin a drag, as Draggable is set already, but it presses, clicks and
  // selects nothing.
  if (IsSecondClick(finger.Event.World)) return;
  finger.Clickable = HandlerAbove<IPointerClick>(hit);
  finger.Pressed = HandlerAbove<IPointerPress, IPointerRelease>(hit);
  Tell(finger.Pressed, &IPointerPress::OnPointerPress, finger.Event);
  const Ref<Node> selected = HandlerAbove<IPointerSelect>(hit);
  // Pressing the selected node again does not repeat OnSelect. A press on nothing selectable
  // clears the selection, and Tell passes over the empty node.
  if (_selected == selected) return;
  _selected = selected;
  Tell(selected, &IPointerSelect::OnSelect, finger.Event);
}

void Input::Drag(Finger& finger) {
  if (!finger.Draggable) return;
  if (!finger.IsDragging) {
    // Measured from where the press began, not from the last signal: a finger that trembles by 0.1
    // units is still clicking.
    if (Vec2::Distance(finger.Event.World, finger.Event.PressWorld) < DragThreshold) return;
    finger.IsDragging = true;
    // The drag takes the finger away from another node that was pressed: it gets its release now
    // and, being forgotten, no second one later. A click survives only on the node that is dragged
    // itself.
    if (finger.Pressed && !(finger.Pressed == finger.Draggable)) {
      Tell(std::exchange(finger.Pressed, nullptr), &IPointerRelease::OnPointerRelease, finger.Event);
    }
    if (!(finger.Clickable == finger.Draggable)) finger.Clickable = nullptr;
    Tell(finger.Draggable, &IPointerBeginDrag::OnPointerBeginDrag, finger.Event);
  }
  // A release on the spot has no distance and tells of no drag.
  if (finger.Event.Delta != Vec2()) Tell(finger.Draggable, &IPointerDrag::OnPointerDrag, finger.Event);
}

void Input::EndPress(Finger& finger) {
  finger.IsDown = false;
  // The fields are emptied before the handlers run. Their order is release, click, end of the
  // drag.
  Tell(std::exchange(finger.Pressed, nullptr), &IPointerRelease::OnPointerRelease, finger.Event);
  const Ref<Node> clicked = std::exchange(finger.Clickable, nullptr);
  // A click counts only if the finger is lifted above the same clickable node it came down on.
  const bool isClick = clicked && clicked == HandlerAbove<IPointerClick>(finger.Event.Hit.Get());
  // A second click leaves the first one remembered, so that a third one as quick presses nothing either.
  if (isClick || (!finger.IsDragging && !IsSecondClick(finger.Event.World))) {
    // A tap that clicked nothing is remembered with false, so the press after it is never taken
    // for a second click.
    _lastTap = {GameTime::RealNow(), finger.Event.World, isClick};
  }
  if (isClick) Tell(clicked, &IPointerClick::OnPointerClick, finger.Event);
  const Ref<Node> dragged = std::exchange(finger.Draggable, nullptr);
  if (std::exchange(finger.IsDragging, false)) Tell(dragged, &IPointerEndDrag::OnPointerEndDrag, finger.Event);
}

}  // namespace Engine
