#pragma once

#include <string>
#include <vector>

#include "framework/list/UiScrollView.h"

namespace App {

// A list of texts to choose one from, over the rest of its panel. Only the rows in view exist, however long it is.
class OptionList : public Engine::Component {
 public:
  void Show(std::vector<std::string> options, Engine::Delegate<void(int)> chosen);
  void Close();

  void OnLateUpdate() override { PlaceRows(); }
  static void Describe(Engine::TypeBuilder<OptionList>& type);

 private:
  struct Row {
    Engine::Ref<Engine::Node> Place;
    int Index = -1;  // of the option that it shows
  };
  void MakeRows();
  void PlaceRows();
  void Choose(int index);

  Engine::Ref<Framework::UiScrollView> _scroll;
  Engine::Ref<Engine::SpriteView> _sample;
  std::vector<Row> _rows;
  std::vector<std::string> _options;
  Engine::Delegate<void(int)> _chosen;
};

}  // namespace App
