/*
 * Opens and closes editor windows together with the cover, and turns keys into answers while a
 * window is enabled.
 */
#include "tools/editor/dialogs/EditorDialog.h"

#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "tools/editor/dialogs/FullscreenCover.h"

using Engine::Input;

namespace Tools {

void EditorDialog::OnEnabled() { Input::Instance().KeyPressed.Add(Bind(this, &EditorDialog::TakeKey)); }
void EditorDialog::OnDisabled() { Input::Instance().KeyPressed.Remove(Bind(this, &EditorDialog::TakeKey)); }

void EditorDialog::Open() {
  // Opening twice must not raise the cover twice, since one Close lowers it once.
  if (Owner()->IsActive()) return;
  FullscreenCover::Show();
  Owner()->SetActive(true);
}

void EditorDialog::Close() {
  if (!Owner()->IsActive()) return;
  Owner()->SetActive(false);
  FullscreenCover::Hide();
}

void EditorDialog::TakeKey(const std::string& key) {
  // Other keys do nothing.
  if (key == "Return") {
    InvokeAffirmativeAction();
  } else if (key == "Escape") {
    InvokeNegtiveAction();
  }
}

}  // namespace Tools
