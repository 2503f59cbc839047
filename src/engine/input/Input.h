#pragma once

#include <string>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/Tracked.h"
#include "engine/input/Pointer.h"

namespace Engine {

// Takes what the window, a script or a test tells of pointers and keys, and hands it to the objects of the scene in
// the input phase of the next frame.
class Input : public Tracked {
 public:
  static Input& Instance();

  // --- Told from outside, in pixels from the left bottom corner
  void Press(Vec2 pixel, int pointer = 0);
  void Move(Vec2 pixel, int pointer = 0);
  void Release(Vec2 pixel, int pointer = 0);
  // A mouse wheel: moves the list that lies there so far, and presses nothing.
  void Scroll(Vec2 pixel, Vec2 distance);
  void Type(std::string text);
  // Keys have the names that stand on them: "A", "Left", "Escape", "Return", "Backspace", "F3".
  void PressKey(std::string key);
  void ReleaseKey(const std::string& key);

  // --- Asked by the game
  int TouchCount() const;        // fingers down now; the mouse button counts as one
  Vec2 PointerPosition() const;  // where the mouse or the first finger was last
  bool IsKeyDown(const std::string& key) const;

  // The topmost object under a pixel, and all of them, topmost first. Nodes on the input layer "Ignore Raycast" and
  // what a mask cuts off there never count.
  static Node* HitTest(Vec2 pixel);
  static std::vector<Node*> HitTestAll(Vec2 pixel);

  // For pages that come or go, see SecondClickGuard: the second click of a double click was meant for what the first
  // one has met, and does not count for anything else.
  void PageOpened() { _lastTap.HasTurnedPage = true; }  // also by itself, below a finger that taps on
  void PageClosed() { _lastTap.HasTurnedPage |= _lastTap.HasHit; }
  // Whether a press there would begin such a click now.
  bool IsSecondClick(Vec2 world) const;

  Event<const PointerEvent&> Pressed;  // wherever it was
  Event<const std::string&> KeyPressed;
  Event<const std::string&> TextTyped;

 private:
  struct Signal {
    enum class Kind { Press, Move, Release, Scroll, Text, Key } Is;
    Vec2 Pixel;
    int Pointer = 0;
    std::string Text;
    Vec2 Distance;
  };
  struct Finger {
    PointerEvent Event;
    bool IsDown = false;
    bool IsDragging = false;
    Ref<Node> Hovered;  // was told of the pointer's entry
    Ref<Node> Pressed;  // was told of the press, or waits for a click
    Ref<Node> Clickable;
    Ref<Node> Draggable;
  };
  struct Tap {
    double Time = -1;
    Vec2 World;
    bool HasHit = false;
    bool HasTurnedPage = false;
  };

  Input();
  void StepFrame();
  void Handle(const Signal& signal);
  void TurnWheel(const Signal& signal);
  Finger& FingerOf(int pointer);
  void Hover(Finger& finger);
  void BeginPress(Finger& finger);
  void Drag(Finger& finger);
  void EndPress(Finger& finger);

  std::vector<Signal> _signals;
  std::vector<Finger> _fingers;
  Tap _lastTap;
  Ref<Node> _selected;
  std::vector<std::string> _keysDown;
};

}  // namespace Engine
