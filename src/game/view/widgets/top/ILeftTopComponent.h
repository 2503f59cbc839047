#pragma once

namespace Engine {
class Node;
}

namespace GameView {

// A counter for the left corner of the top bar, which has room for one.
class ILeftTopComponent {
 public:
  enum PriorityEnum { Coin = 1, Tiles = 2 };  // the lower one is preferred

  virtual ~ILeftTopComponent() = default;
  virtual Engine::Node* GetSceneObject() = 0;
  virtual int GetPriority() const = 0;
  virtual bool CanShow() = 0;  // in this level
  virtual void Reset() = 0;

  bool IsShowing = false;
};

}  // namespace GameView
