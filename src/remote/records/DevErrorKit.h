#pragma once

#include "remote/records/CollectionKit.h"

namespace Remote {

// Faults of the program, for its makers.
class DevErrorKit : public CollectionKit {
 public:
  static constexpr const char* ModuleName = "DevErrorKit";

  using CollectionKit::CollectionKit;

  static void LogError(const Engine::Value::Object& param) { Post(ModuleName, "fatal_error", param); }

  std::string Id() const override { return ModuleName; }

 protected:
  int BatchCount() const override { return 3; }
};

}  // namespace Remote
