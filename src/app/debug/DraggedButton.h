#pragma once

#include "engine/draw/CanvasBox.h"
#include "engine/input/Pointer.h"

namespace App {

// A small button on the canvas that can be moved out of the way.
class DraggedButton : public Engine::Component,
                      public Engine::IPointerPress,
                      public Engine::IPointerDrag,
                      public Engine::IPointerEndDrag,
                      public Engine::IPointerClick {
 public:
  void OnPointerPress(const Engine::PointerEvent& event) override;
  void OnPointerDrag(const Engine::PointerEvent& event) override;
  void OnPointerEndDrag(const Engine::PointerEvent&) override { OnDropped(); }
  void OnPointerClick(const Engine::PointerEvent&) override;

 protected:
  virtual void OnTapped() = 0;
  virtual void OnDropped() = 0;

  Engine::CanvasBox& Box() const;

 private:
  Engine::Vec2 PointerOnCanvas(const Engine::PointerEvent& event) const;

  Engine::Vec2 _offsetPos;  // of the pointer from the button, at the press
  bool _isDragged = false;
};

}  // namespace App
