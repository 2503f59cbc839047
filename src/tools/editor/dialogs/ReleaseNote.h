/*
 * Keeps one registered dialog in a static reference, which SetInstance must fill before the static
 * Show can open anything.
 */
#pragma once

#include "engine/text/TextView.h"
#include "tools/editor/dialogs/EditorDialog.h"

namespace Tools {

// Tells what is new in the editor.
class ReleaseNote : public EditorDialog {
 public:
  static void Show();
  static void SetInstance(ReleaseNote* note) { _instance = note; }

  // Confirming has nothing to carry out, so it just closes.
  void InvokeAffirmativeAction() override { Close(); }
  static void Describe(Engine::TypeBuilder<ReleaseNote>& type);

 private:
  static std::string GetReleaseNoteString() { return ""; }

  static inline Engine::Ref<ReleaseNote> _instance;
  Engine::Ref<Engine::TextView> _content;
};

}  // namespace Tools
