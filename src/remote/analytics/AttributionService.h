#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "engine/base/Provided.h"
#include "remote/analytics/TextMap.h"

namespace Remote {

// The outside service that knows where an install came from. Here it writes its calls to the CallFile and takes its
// knowledge from the resource "Device/Attribution".
class AttributionService : public Engine::Provided<AttributionService> {
 public:
  using OnConversion = Engine::Delegate<void(const std::string& json)>;

  virtual void SetHost(const std::string& prefix);  // empty: the service's own
  virtual void Init(const std::string& key, const std::string& appId, OnConversion listener);
  virtual void SetCustomerUserId(const std::string& id);
  virtual void Start();  // some seconds later the listener gets the conversion record, on the main thread
  virtual void SendEvent(const std::string& name, const TextMap& param);
  virtual std::string DeviceId();  // the service's own; it stays the same

 private:
  OnConversion _listener;
};

}  // namespace Remote
