#pragma once

#include <string>

namespace Remote {

// Where event records go and how they are packed.
class IDrummetConfigProvider {
 public:
  virtual ~IDrummetConfigProvider() = default;
  virtual std::string GetEsUrl() const = 0;
  virtual std::string GetEsSecret() const = 0;
  virtual int GetEsBatchCount() const = 0;
  virtual std::string GetFlurryKey() const = 0;
};

}  // namespace Remote
