#pragma once

#include "framework/data/pool/RecyclablePoolName.h"

namespace Framework {

// Something that is taken from a pool and returned there instead of being made and destroyed each time.
class IRecyclable {
 public:
  virtual ~IRecyclable() = default;
  virtual RecyclablePoolName GetPoolId() const = 0;
  virtual void OnRecyclableFetched() = 0;   // it is handed out, also when it has just been made
  virtual void OnRecyclableRecycled() = 0;  // it is parked
  virtual void OnRecyclableDestroy() = 0;   // it is destroyed instead of parked
};

}  // namespace Framework
