#pragma once

#include <string>

#include "engine/base/Value.h"

namespace Ads {

// Shows developers each event that the adverts report, and where to.
class AdEventLog {
 public:
  static void Print(const char* channel, const std::string& name, const Engine::Value::Object& param);
};

}  // namespace Ads
