#pragma once

#include "engine/base/Tracked.h"
#include "framework/data/launch/LaunchModule.h"
#include "remote/config/RowType.h"

namespace Remote {

class IAbAudienceProvider;

// Loads the configuration and content tables.
class AuspexModule : public Framework::LaunchModule, public Engine::Tracked {
 public:
  // The provider must outlive the module; null for none.
  AuspexModule(TableMap configTables, TableMap cmsTables, IAbAudienceProvider* audienceProvider)
      : LaunchModule("Auspex"),
        _configTables(std::move(configTables)),
        _cmsTables(std::move(cmsTables)),
        _audienceProvider(audienceProvider) {}

 protected:
  Engine::Routine Launch() override;

 private:
  TableMap _configTables;
  TableMap _cmsTables;
  IAbAudienceProvider* _audienceProvider;
};

}  // namespace Remote
