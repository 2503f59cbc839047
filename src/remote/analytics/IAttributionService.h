#pragma once

#include <string>

#include "engine/base/Delegate.h"
#include "remote/analytics/TextMap.h"

namespace Remote {

// The outside service that knows where an install came from.
class IAttributionService {
 public:
  using OnConversion = Engine::Delegate<void(const std::string& json)>;

  virtual ~IAttributionService() = default;
  virtual void SetHost(const std::string& prefix) = 0;  // empty: the service's own
  // The conversion record comes some time after the start, on the main thread.
  virtual void Init(const std::string& key, const std::string& appId, OnConversion listener) = 0;
  virtual void SetCustomerUserId(const std::string& id) = 0;
  virtual void Start() = 0;
  virtual void SendEvent(const std::string& name, const TextMap& param) = 0;
  virtual std::string DeviceId() = 0;  // the service's own; it stays the same
};

}  // namespace Remote
