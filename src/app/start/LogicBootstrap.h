#pragma once

#include "engine/scene/Component.h"
#include "remote/analytics/IEsCommonFieldsProvider.h"

namespace App {

// Brings up the client services: the log, the web, the store and the game server. Logs in there once the player has
// agreed; nothing in the start of the game waits for it.
class LogicBootstrap : public Engine::Component {
 public:
  // Who the player is for the game server; empty until the login.
  struct LogicEsCommonFieldsProvider : Remote::IEsCommonFieldsProvider {
    Engine::Value::Object EsCommonFields() override;
  };

  void OnStart() override;

 private:
  Engine::Routine OnBootstrap();
};

}  // namespace App
