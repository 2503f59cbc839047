#pragma once

#include <set>
#include <string>

#include "engine/base/Describe.h"

namespace Services {

class GsService;

// A request to the game server.
class IGsTask {
 public:
  virtual ~IGsTask() = default;

  virtual std::string GsPathProperty() const { return {}; }                  // its path on the server
  virtual std::set<std::string> GsCommonPropertys() const { return {}; }     // the GsCommonFields that go with it
  virtual Engine::Value Members() const { return Engine::Value::Object(); }  // what it holds itself
  virtual void OnData(Engine::Value& /*request*/, GsService&) const {}       // last changes before it is sent

  static void Describe(Engine::TypeBuilder<IGsTask>&) {}
};

}  // namespace Services
