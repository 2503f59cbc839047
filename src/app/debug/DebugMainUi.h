#pragma once

#include <functional>
#include <map>
#include <vector>

#include "app/debug/DebugPanel.h"
#include "engine/scene/Node.h"
#include "framework/list/UiScrollView.h"

namespace App {

// The main panel: a list of rows to type into, switch and press, and what is known of the device. Features above the
// application add rows of their own before the panel is first shown:
//   DebugMainUi::Rows()[11] = [](DebugMainUi& panel) { panel.AddButtonItem("Log purchases", LogPurchases); };
class DebugMainUi : public DebugPanel {
 public:
  using Texts = std::vector<std::string>;
  using ShowText = std::function<void(const std::string&)>;  // in place of what the control says

  static std::map<int, std::function<void(DebugMainUi&)>>& Rows();  // by their place in the list
  static inline bool EnableAdReward = false;

  // One field for each placeholder, and a button that hands over what they hold. Several fields keep it: instead of
  // showing a text they say that it is set.
  void AddInputItem(const Texts& placeholders, const std::string& button,
                    std::function<void(const Texts& texts, const ShowText& show)> pressed);
  void AddToggleItem(bool isOn, const std::string& label, std::function<void(bool)> changed);
  void AddButtonItem(const std::string& label, std::function<void(const ShowText& show)> pressed);
  using DebugPanel::Toast;

  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<DebugMainUi>& type);

 private:
  struct Row {
    Engine::Node* Place;
    float Height;
  };

  // A copy of a row's template, which is a child of the content.
  Engine::Node& AddRow(const char* sample, float height);
  void PlaceRows();

  Engine::Ref<Framework::UiScrollView> _scroll;
  std::vector<Row> _rows;
};

}  // namespace App
