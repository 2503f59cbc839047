#pragma once

#include <memory>

#include "engine/base/Routine.h"
#include "engine/scene/Component.h"
#include "remote/debug/ConfigPanel.h"
#include "remote/debug/IConfigPanelView.h"

namespace Engine {
class TextField;
}

namespace App {

class Dropdown;

// The developers' panel of the configuration. Its parts are found by their names.
class ConfigPanelView : public Engine::Component, public Remote::IConfigPanelView {
 public:
  // Opens one above the game as soon as the configuration is there.
  static Engine::Routine Open();

  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<ConfigPanelView>&) {}

  void SetOptions(List list, const std::vector<std::string>& options) override;
  void Choose(List list, int index) override;
  std::string Chosen(List list) const override;
  void ClearCaption(List list) override;
  void Open(List list) override;
  void SetText(Input input, const std::string& text) override;
  void SetTextColor(Input input, Engine::Color color) override;
  std::string Text(Input input) const override;
  void Hide() override;

 private:
  Dropdown& At(List list) const;
  Engine::TextField& At(Input input) const;

  std::unique_ptr<Remote::ConfigPanel> _panel;
};

}  // namespace App
