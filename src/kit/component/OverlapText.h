#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "engine/text/TextView.h"

namespace App {

// One text on several labels that lie on each other.
class OverlapText : public Engine::Component {
 public:
  std::vector<Engine::Ref<Engine::TextView>> richTextLabels;

  void SetText(const std::string& text) {
    for (const auto& label : richTextLabels) {
      if (label) label->SetText(text);
    }
  }

  static void Describe(Engine::TypeBuilder<OverlapText>& type) { type.Members<&OverlapText::richTextLabels>(); }
};

}  // namespace App
