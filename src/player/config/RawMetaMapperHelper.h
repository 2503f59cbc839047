#pragma once

#include "remote/config/RowType.h"

namespace Player {

// All tables of the client and the server together: what the remote configuration loads at launch.
// A table that both name is an error.
class RawMetaMapperHelper {
 public:
  static Remote::TableMap GetConfigTables();
  static Remote::TableMap GetCmsTables();
};

}  // namespace Player
