#pragma once

#include <memory>
#include <vector>

#include "engine/base/Value.h"

namespace Remote {

// Every row of a configuration or content table.
class IPrimaryKey {
 public:
  virtual ~IPrimaryKey() = default;

  // The value of the row's key column, a text or a number.
  virtual Engine::Value GetKey() const = 0;
};

using RowPointer = std::shared_ptr<IPrimaryKey>;
using RowList = std::vector<RowPointer>;

}  // namespace Remote
