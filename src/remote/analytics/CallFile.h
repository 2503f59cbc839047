#pragma once

#include <mutex>
#include <string>

#include "engine/base/Value.h"

namespace Remote {

// Stands behind the outside services while none is connected: a file with one JSON line for each call, in order.
// It begins anew when it has grown large. Any thread may write.
class CallFile {
 public:
  static CallFile& Instance();
  static std::string Path();

  void Write(const char* service, const char* call, Engine::Value::Object arguments);

 private:
  std::mutex _lock;
};

}  // namespace Remote
