#pragma once

#include <string>
#include <vector>

#include "engine/base/Describe.h"

namespace App {

// Finds what a class does not read of its description in a file, because a name or a choice is wrong there.
class ModelCheck {
 public:
  // The members, as "MatchCondition.MatchType".
  template <class Model>
  static std::vector<std::string> Unread(const Engine::Value& written) {
    Model model;
    Engine::ReadInto(written, model);
    ModelCheck check;
    check.Compare(written, Engine::Describe(model), "");
    return std::move(check._unread);
  }

 private:
  void Compare(const Engine::Value& written, const Engine::Value& read, const std::string& name);

  std::vector<std::string> _unread;
};

}  // namespace App
