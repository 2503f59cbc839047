/*
 * Fills the window with one button for each custom action and opens it on request; Show does
 * nothing until Init has registered the instance.
 */
#include "tools/editor/palette/AllActionOptionScroll.h"

#include "engine/scene/Node.h"
#include "tools/editor/data/DataManager.h"
#include "tools/editor/palette/AllActionOption.h"

namespace Tools {

void AllActionOptionScroll::Init() {
  _instance = this;
  for (const auto& model : DataManager::Instance().ActionModelController().AllCustomActionModels()) {
    // The button template must carry an AllActionOption, as it is used unchecked.
    _sections->Add(model->GroupType)->Get<AllActionOption>()->Init(*model);
  }
}

void AllActionOptionScroll::Show() {
  if (_instance) _instance->Open();
}

void AllActionOptionScroll::Describe(Engine::TypeBuilder<AllActionOptionScroll>& type) {
  type.Members<&AllActionOptionScroll::_sections, &AllActionOptionScroll::InvokeNegtiveAction>();
}

}  // namespace Tools
