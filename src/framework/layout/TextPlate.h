#pragma once

#include "engine/text/TextView.h"

namespace Framework {

// A plate that grows with the text on it.
class TextPlate : public Engine::Component {
 public:
  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<TextPlate>& type);

 private:
  Engine::Ref<Engine::TextView> _text;
  float _margin = 1.9f;  // what the plate is wider than the text
  float _least = 5.6f;
  float _most = 7.8f;
};

}  // namespace Framework
