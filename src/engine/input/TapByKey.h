#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Engine {

// A key that taps its object, wherever a finger could do so now:
//   "Close": {"BoxArea": [1, 1], "TapByKey": "Escape"}
class TapByKey : public Component {
 public:
  std::string Key;

  void OnEnabled() override;
  void OnDisabled() override;
  static void Describe(TypeBuilder<TapByKey>& type);

 private:
  void TakeKey(const std::string& key);
};

}  // namespace Engine
