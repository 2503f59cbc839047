#pragma once

#include "tools/editor/dialogs/EditorDialog.h"
#include "tools/editor/palette/ActionSections.h"

namespace Tools {

// The window of all actions that the palette may have.
class AllActionOptionScroll : public EditorDialog {
 public:
  static void Show();

  void Init();
  void InvokeAffirmativeAction() override {}  // the Return key ends the writing of a weight
  void InvokeNegtiveAction() override { Close(); }
  static void Describe(Engine::TypeBuilder<AllActionOptionScroll>& type);

 private:
  static inline Engine::Ref<AllActionOptionScroll> _instance;
  Engine::Ref<ActionSections> _sections;
};

}  // namespace Tools
