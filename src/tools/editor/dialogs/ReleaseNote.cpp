/*
 * Fills the registered dialog with the note's text each time before opening it; without an
 * instance nothing happens.
 */
#include "tools/editor/dialogs/ReleaseNote.h"

namespace Tools {

void ReleaseNote::Show() {
  if (!_instance) return;
  _instance->_content->SetText(GetReleaseNoteString());
  _instance->Open();
}

void ReleaseNote::Describe(Engine::TypeBuilder<ReleaseNote>& type) {
  type.Members<&ReleaseNote::_content, &ReleaseNote::InvokeAffirmativeAction>();
}

}  // namespace Tools
