#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Tools {

// A window of the editor that waits for an answer, by its buttons or by the keys Return and Escape.
class EditorDialog : public Engine::Component {
 public:
  void OnEnabled() override;
  void OnDisabled() override;

  virtual void InvokeAffirmativeAction() = 0;
  virtual void InvokeNegtiveAction() {}

 protected:
  void Open();
  void Close();

 private:
  void TakeKey(const std::string& key);
};

}  // namespace Tools
