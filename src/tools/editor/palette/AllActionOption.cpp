/*
 * Marks whether an action is in the palette and lets a click switch that. The click only asks the
 * controller; the checkmark follows its update event.
 */
#include "tools/editor/palette/AllActionOption.h"

#include "engine/scene/Node.h"
#include "tools/editor/data/DataManager.h"

namespace Tools {

void AllActionOption::Init(Tools::ActionModel& model) {
  InitView(model);
  DataManager::Instance().ActionModelController().OnUserCustomActionModelUpdated.Add(
      Bind(this, &AllActionOption::OnPaletteUpdated));
  OnPaletteUpdated(model.Selected, model);
}

void AllActionOption::OnPaletteUpdated(bool, Tools::ActionModel& model) {
  // The event is not meant for one button, so each looks for its own model. Selected decides, not
  // the flag passed along.
  if (&model == ActionModel()) _checkmark->SetActive(model.Selected);
}

void AllActionOption::ClickedAction() {
  auto& controller = DataManager::Instance().ActionModelController();
  ActionModel()->Selected ? controller.RemoveActionModel(*ActionModel()) : controller.AddActionModel(*ActionModel());
}

void AllActionOption::Describe(Engine::TypeBuilder<AllActionOption>& type) {
  type.Base<BaseActionOption>();
  type.Members<&AllActionOption::_checkmark>();
}

}  // namespace Tools
