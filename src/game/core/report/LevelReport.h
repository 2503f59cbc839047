#pragma once

#include "engine/base/Value.h"

namespace GameCore {

// What every report about the running level tells. Empty while no part is running.
class LevelReport {
 public:
  static Engine::Value::Object GetCommonFields();
};

}  // namespace GameCore
