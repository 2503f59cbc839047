#pragma once

#include "remote/records/IDrummetConfigProvider.h"

namespace Remote {

// Takes everything from the build settings.
class MockConfigProvider : public IDrummetConfigProvider {
 public:
  std::string GetEsUrl() const override;
  std::string GetEsSecret() const override;
  int GetEsBatchCount() const override { return 1; }
  std::string GetFlurryKey() const override;
  std::string GetAppsFlyerKey() const;
};

}  // namespace Remote
