#include "app/dialogs/GameDialogs.h"

#include "app/dialogs/DialogView.h"
#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"

using namespace Engine;

namespace App {

void GameDialogs::Register() {
  ComponentTypes::Register<LinkedText>("LinkedText");
  ComponentTypes::Register<DialogView>("DialogView");
  static GameDialogs dialogs;
  SetCurrent(&dialogs);
}

void GameDialogs::Show(const NativeDialog& dialog, std::function<void()> pressed) {
  Node* node = Catalogue::Create("Dialogs/Dialog");
  if (!node) return;  // an answer that nobody gave must not count
  node->Keep();
  node->Get<DialogView>()->Show(dialog, std::move(pressed));
}

}  // namespace App
