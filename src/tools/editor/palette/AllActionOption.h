#pragma once

#include "tools/editor/palette/BaseActionOption.h"

namespace Tools {

// An action in the window of all of them. A click puts it into the palette or takes it out.
class AllActionOption : public BaseActionOption {
 public:
  void Init(Tools::ActionModel& model);
  void ClickedAction() override;
  static void Describe(Engine::TypeBuilder<AllActionOption>& type);

 private:
  void OnPaletteUpdated(bool isAdded, Tools::ActionModel& model);

  Engine::Ref<Engine::Node> _checkmark;
};

}  // namespace Tools
