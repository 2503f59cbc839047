#pragma once

#include "engine/base/Provided.h"

namespace Engine {

// The disk that holds the saves, in megabytes. Throws when it cannot be asked.
class DiskSpace : public Provided<DiskSpace> {
 public:
  virtual int Free();
  virtual int Total();
  // Where the player can make room. The desktop shows the folder of the saves.
  virtual void OpenSettings();
};

}  // namespace Engine
