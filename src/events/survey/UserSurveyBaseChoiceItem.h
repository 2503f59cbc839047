#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/scene/Node.h"

namespace Events {

// An answer to tap on.
class UserSurveyBaseChoiceItem : public Engine::Component {
 public:
  void Init(const std::string& content, Engine::Action clicked);
  void SetSelected(bool isSelected) { _selectedLook->SetActive(isSelected); }

  static void Describe(Engine::TypeBuilder<UserSurveyBaseChoiceItem>& type);

 protected:
  virtual void ShowContent(const std::string& content) = 0;

  Engine::Ref<Engine::Node> _selectedLook;  // while it is the one chosen

 private:
  void OnClick();

  Engine::Action _clicked;
};

}  // namespace Events
