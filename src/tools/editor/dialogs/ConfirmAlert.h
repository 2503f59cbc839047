#pragma once

#include "engine/text/TextView.h"
#include "tools/editor/dialogs/EditorDialog.h"

namespace Tools {

// Asks before something is done, or only tells something.
class ConfirmAlert : public EditorDialog {
 public:
  static void Show(const std::string& text, Engine::Action affirmative = nullptr, Engine::Action negative = nullptr);
  static void SetInstance(ConfirmAlert* alert) { _instance = alert; }

  // Closes first: the action may ask the next question.
  void InvokeAffirmativeAction() override { End(_affirmative); }
  void InvokeNegtiveAction() override { End(_negative); }
  static void Describe(Engine::TypeBuilder<ConfirmAlert>& type);

 private:
  void End(const Engine::Action& chosen);

  static inline Engine::Ref<ConfirmAlert> _instance;
  Engine::Ref<Engine::TextView> _message;
  Engine::Action _affirmative;
  Engine::Action _negative;
};

}  // namespace Tools
