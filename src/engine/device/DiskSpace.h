#pragma once

#include "engine/device/PhoneService.h"

namespace Engine {

// The disk that holds the saves, in megabytes. Throws when it cannot be asked.
class DiskSpace : public PhoneService<DiskSpace> {
 public:
  virtual int Free();
  virtual int Total();
};

}  // namespace Engine
