#pragma once

#include <string>

#include "engine/base/Value.h"

namespace Remote {

// Where the outside services write their calls while none of them is connected: one JSON line each, in order.
// The file begins anew when it has grown large. Any thread may write.
class CallFile {
 public:
  static std::string Path();
  static void Write(const char* service, const char* call, const Engine::Value::Object& arguments);
};

}  // namespace Remote
