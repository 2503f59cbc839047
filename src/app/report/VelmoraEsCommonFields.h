#pragma once

#include "remote/analytics/IEsCommonFieldsProvider.h"

namespace App {

// How the player stands, for every event. Only once the player's data is loaded.
class VelmoraEsCommonFields : public Remote::IEsCommonFieldsProvider {
 public:
  Engine::Value::Object EsCommonFields() override;
};

}  // namespace App
