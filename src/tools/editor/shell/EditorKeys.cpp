/*
 * Passes the key presses of the engine's Input on to the editor's own Pressed event, for as long
 * as the component is enabled.
 */
#include "tools/editor/shell/EditorKeys.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/input/TextField.h"
#include "engine/scene/Node.h"
#include "tools/editor/dialogs/FullscreenCover.h"

using Engine::Input;
using Engine::TextField;

namespace Tools {

Engine::Event<const std::string&>& EditorKeys::Pressed() {
  // Made at the first call and then shared, so listeners may subscribe before an EditorKeys
  // exists.
  static Engine::Event<const std::string&> pressed;
  return pressed;
}

void EditorKeys::OnEnabled() { Input::Instance().KeyPressed.Add(Bind(this, &EditorKeys::TakeKey)); }
void EditorKeys::OnDisabled() { Input::Instance().KeyPressed.Remove(Bind(this, &EditorKeys::TakeKey)); }

void EditorKeys::TakeKey(const std::string& key) {
  // Looked up anew at each key.
  const auto fields = Owner()->GetAllInChildren<TextField>();
  if (FullscreenCover::IsUp() || std::any_of(fields.begin(), fields.end(), std::mem_fn(&TextField::IsWriting))) return;
  Pressed()(key);
}

}  // namespace Tools
