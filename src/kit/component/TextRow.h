#pragma once

#include <vector>

#include "engine/text/TextView.h"

namespace App {

// Keeps texts side by side, all together in the middle, however long they are in the player's language.
class TextRow : public Engine::Component {
 public:
  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<TextRow>& type);

 private:
  std::vector<Engine::Ref<Engine::TextView>> _texts;  // from left to right
  float _gap = 0.2f;
};

}  // namespace App
