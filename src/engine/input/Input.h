#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/Tracked.h"
#include "engine/input/Pointer.h"

namespace Engine {

class Node;

enum class Key { Back, Enter, Backspace, Delete, Left, Right, Up, Down, Home, End, Tab, Space, Other };

// Takes what the window, a script or a test tells of pointers and keys, and hands it to the objects of the scene in
// the input phase of the next frame.
class Input : public Tracked {
 public:
  static Input& Instance();

  // --- Told from outside, in pixels from the left bottom corner
  void Press(Vec2 pixel, int pointer = 0);
  void Move(Vec2 pixel, int pointer = 0);
  void Release(Vec2 pixel, int pointer = 0);
  void Type(std::string text);
  void PressKey(Key key, std::string name = {});  // name: of a key that Key does not list, such as "F3"

  // --- Asked by the game
  int TouchCount() const;  // fingers down now, the mouse button among them
  Vec2 TouchPosition(int index) const;
  Vec2 PointerPosition() const;  // where the mouse or the first finger was last
  // The topmost object under a pixel, and all of them, topmost first. Nodes on the layer "Ignore Raycast" never count.
  static Node* HitTest(Vec2 pixel);
  static std::vector<Node*> HitTestAll(Vec2 pixel);

  Event<Key, const std::string&> KeyPressed;
  Event<const std::string&> TextTyped;

 private:
  Input();
  void StepFrame();
};

}  // namespace Engine
