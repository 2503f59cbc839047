#pragma once

#include <string>

#include "engine/input/Pointer.h"
#include "engine/scene/BoundEvent.h"
#include "engine/scene/Component.h"

namespace Engine {

class TextView;

// A line of text that the player writes. A tap on it begins the writing; the Return key or a tap elsewhere ends it.
class TextField : public Component, public IPointerClick {
 public:
  const std::string& Text() const { return _text; }
  void SetText(std::string text);

  bool IsWriting() const { return _isWriting; }
  void Begin();
  void End();

  int Limit = 0;         // of characters; 0: none
  BoundEvent Changed;    // by writing
  BoundEvent Submitted;  // by the Return key, before Ended
  BoundEvent Ended;      // however it came about

  TextView* View() const { return _view.Get(); }

  void OnPointerClick(const PointerEvent& event) override;
  void OnUpdate() override;
  void OnDisabled() override { End(); }
  static void Describe(TypeBuilder<TextField>& type);

 private:
  void TakePress(const PointerEvent& event);
  void Take(const std::string& typed);
  void TakeKey(const std::string& key);
  void Show();

  std::string _text;
  Ref<TextView> _view;
  Ref<Node> _hint;  // shown while the field is empty
  bool _isWriting = false;
  bool _showsCaret = false;
};

}  // namespace Engine
