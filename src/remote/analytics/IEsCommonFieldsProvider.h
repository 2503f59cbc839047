#pragma once

#include "engine/base/Value.h"

namespace Remote {

// Adds fields to every event for the collection server.
class IEsCommonFieldsProvider {
 public:
  virtual ~IEsCommonFieldsProvider() = default;
  virtual Engine::Value::Object EsCommonFields() = 0;
};

}  // namespace Remote
