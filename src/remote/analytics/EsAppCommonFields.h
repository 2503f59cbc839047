#pragma once

#include <memory>

#include "remote/analytics/IEsCommonFieldsProvider.h"

namespace Remote {

// The fields that every event for the collection server carries.
class EsAppCommonFields {
 public:
  // Of several providers of one class the first stays.
  static void RegisterProvider(std::shared_ptr<IEsCommonFieldsProvider> provider);

  // Sets the common fields in param and gives it back. Later providers win over earlier ones, all over the caller.
  static Engine::Value::Object& GetParamAfterAddAppCommonFields(Engine::Value::Object& param);
};

}  // namespace Remote
