#pragma once

#include <string>

namespace Remote {

// One change of configuration rows that an experiment's combination brings.
struct AbRecordInfo {
  std::string FeatureId;
  std::string FeatureName;
  std::string CombId;
  std::string Record;  // the change as text; AbParse reads it
};

}  // namespace Remote
