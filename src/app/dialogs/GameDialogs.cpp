/*
 * Answers for the phone's dialogs by creating one from a template for each request.
 */
#include "app/dialogs/GameDialogs.h"

#include "app/dialogs/DialogView.h"
#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"

using namespace Engine;

namespace App {

Ref<DialogView> GameDialogs::_last;

void GameDialogs::Register() {
  ComponentTypes::Register<LinkedText, DialogView>();
  // Static, so that the pointer given to SetCurrent outlives this call.
  static GameDialogs dialogs;
  SetCurrent(&dialogs);
}

void GameDialogs::Show(const NativeDialog& dialog, Engine::Action pressed) {
  Node* node = Catalogue::Create("Dialogs/Dialog");
  if (!node) return;  // an answer that nobody gave must not count
  node->Keep();
  _last = node->Get<DialogView>();
  _last->Show(dialog, std::move(pressed));
}

// Looks at the newest dialog alone; an older one still on screen does not count.
bool GameDialogs::IsOpen() { return _last && _last->IsRunning(); }

}  // namespace App
