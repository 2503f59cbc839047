#pragma once

namespace Framework {

// The sounds that the widgets play themselves.
struct AudioOppotunityConst {
  static constexpr const char* button_click = "button_click";
  static constexpr const char* button_click02 = "button_click02";
};

}  // namespace Framework
