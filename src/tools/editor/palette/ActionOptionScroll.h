#pragma once

#include <unordered_map>

#include "tools/editor/palette/ActionOption.h"
#include "tools/editor/palette/ActionSections.h"

namespace Tools {

// The palette: what a click on the board can do, what it does now, and the numbers of the template.
class ActionOptionScroll : public Engine::Component {
 public:
  void Init();
  static void Describe(Engine::TypeBuilder<ActionOptionScroll>& type);

 private:
  void AddOneAction(ActionModel& model);
  void RemoveOneAction(ActionModel& model);
  void OnPaletteUpdated(bool isAdded, ActionModel& model) { isAdded ? AddOneAction(model) : RemoveOneAction(model); }
  void Choose(ActionModel& model);
  void OnTileCountUpdated(int, int) { _isInfoOld = true; }
  void UpdateTileInfos();
  void ShowAllActions();

  void OnLateUpdate() override;

  std::unordered_map<const ActionModel*, Engine::Ref<Engine::Node>> _options;
  Engine::Ref<ActionSections> _sections;
  Engine::Ref<ActionOption> _currentActionOption;
  Engine::Ref<Engine::TextView> _tileInfoText;   // of all pictures
  Engine::Ref<Engine::TextView> _tileInfoText1;  // of the placeholders A
  Engine::Ref<Engine::TextView> _tileInfoText2;  // and B
  bool _isInfoOld = true;                        // once a frame is enough for them
};

}  // namespace Tools
