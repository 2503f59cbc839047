#pragma once

#include <string>

#include "framework/pattern/ComponentSingleton.h"

namespace Framework {

// Shows one short message over everything. A new one takes the place of the last.
class TipsManager : public ComponentSingleton<TipsManager> {
 public:
  static constexpr const char* TipsPath = "framework/Tips";

  // Loads the toast; until it is there, messages are dropped.
  void Init();
  void ShowTips(const std::string& msg, float duration);  // seconds
  void HideTips();

 private:
  Engine::Ref<Engine::Node> _tips;
};

}  // namespace Framework
