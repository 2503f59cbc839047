#pragma once

#include <string>
#include <vector>

#include "remote/debug/DebugAuspexMock.h"

namespace Remote {

class IConfigPanelView;

// The developers' panel of the configuration: shows the cells of every loaded table and sets mock values for them.
// Its view calls one operation for each thing that the developer does.
class ConfigPanel {
 public:
  explicit ConfigPanel(IConfigPanelView& view);

  void OnTableChosen(int index);
  void OnCellChosen() { ShowCell(); }
  void OnFilterChanged(const std::string& text);
  void OnFilterEnded();
  void OnSearch();
  void OnClearItem();
  void OnEffectiveOnRunning();  // mocks the cell for this run
  void OnSerialize();           // and for later ones
  void OnCheck() {}             // its button is hidden
  void OnClearAll();
  void OnClose();

 private:
  const ConfigContent& Table() const;
  std::vector<std::string> KeysBeginningWith(const std::string& text) const;
  void TakeOnlyKey(const std::vector<std::string>& keys);  // into the filter
  void ShowCell();                                         // a mock value counts from then on
  bool IsKeyKnown() const;                                 // logs when it is not

  IConfigPanelView& _view;
};

}  // namespace Remote
