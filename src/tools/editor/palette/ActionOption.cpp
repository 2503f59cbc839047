/*
 * Sends a click and the shortcut key down the same path: a short flash, then the callback.
 */
#include "tools/editor/palette/ActionOption.h"

#include "tools/editor/shell/EditorKeys.h"

using Engine::Tween;

namespace Tools {

void ActionOption::Init(Tools::ActionModel& model, Callback clicked) {
  InitView(model);
  _clickedCallback = std::move(clicked);
  // Init may run again with another model, so the old subscription goes first; otherwise one key
  // press could choose twice.
  EditorKeys::Pressed().Remove(Bind(this, &ActionOption::TakeKey));
  if (!model.CustomShortcut.empty()) EditorKeys::Pressed().Add(Bind(this, &ActionOption::TakeKey));
}

void ActionOption::TakeKey(const std::string& key) {
  if (key == ActionModel()->CustomShortcut) ClickedAction();
}

void ActionOption::ClickedAction() {
  constexpr float seconds = 0.1f;
  _fading.Kill();
  Image().SetColor({});
  _fading = Tween::Fade(Image(), 0.5f, seconds).Loops(2, Engine::LoopKind::Yoyo);
  if (_clickedCallback) _clickedCallback(*ActionModel());
}

}  // namespace Tools
