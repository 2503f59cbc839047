#pragma once

#include "engine/base/Files.h"

namespace Engine {

// Reads MP3s. SDL's mixer can do it too, but nothing sounds, and nothing can begin to, until it is done with one.
class Mp3 {
 public:
  // As the sound device plays them; none for a file that is no MP3, is damaged or has another rate than the device.
  // Any thread.
  static Bytes SamplesOf(const Bytes& file);
};

}  // namespace Engine
