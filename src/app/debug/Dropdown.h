#pragma once

#include "app/debug/OptionList.h"
#include "engine/text/TextView.h"

namespace App {

// A box that shows the chosen one of its options, and all of them after a tap.
class Dropdown : public Engine::Component {
 public:
  Engine::Delegate<void(int)> Chosen;

  void SetOptions(std::vector<std::string> options);  // shows the first without telling
  void Choose(int index);
  std::string Caption() const { return _caption->Text(); }
  void ClearCaption() { _caption->SetText(""); }
  void Open();
  static void Describe(Engine::TypeBuilder<Dropdown>& type);

 private:
  Engine::Ref<Engine::TextView> _caption;
  Engine::Ref<OptionList> _list;
  std::vector<std::string> _options;
};

}  // namespace App
