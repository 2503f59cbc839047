#pragma once

#include <string>

#include "engine/input/Pointer.h"
#include "engine/text/TextView.h"

namespace App {

// A field to type into at its end. A tap begins the edit; Return or a touch elsewhere ends it.
class TextInput : public Engine::Component, public Engine::IPointerClick {
 public:
  Engine::Delegate<void(const std::string&)> Changed;  // by typing
  Engine::Delegate<void()> Ended;

  const std::string& Text() const { return _text; }
  void SetText(std::string text);
  void SetTextColor(const Engine::Color& color) { _shown->SetColor(color); }

  void OnPointerClick(const Engine::PointerEvent& event) override;
  void OnUpdate() override;
  void OnDisabled() override { StopEdit(); }
  static void Describe(Engine::TypeBuilder<TextInput>& type);

 private:
  void OnTyped(const std::string& text) { Change(_text + text); }
  void OnKey(const std::string& key);
  void Change(std::string text);
  bool StopEdit();  // answers whether there was one

  Engine::Ref<Engine::TextView> _shown;
  Engine::Ref<Engine::Node> _hint;  // while the field is empty
  std::string _text;
  bool _isEditing = false;
};

}  // namespace App
