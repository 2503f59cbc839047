#pragma once

#include "engine/text/TextView.h"

namespace Tools {

// The line that tells how the last action ended.
class CommonResult : public Engine::Component {
 public:
  static void Show(const std::string& text) {
    if (_instance) _instance->_text->SetText(text);
  }
  static void SetInstance(CommonResult* result) { _instance = result; }

  static void Describe(Engine::TypeBuilder<CommonResult>& type) { type.Members<&CommonResult::_text>(); }

 private:
  static inline Engine::Ref<CommonResult> _instance;
  Engine::Ref<Engine::TextView> _text;
};

}  // namespace Tools
