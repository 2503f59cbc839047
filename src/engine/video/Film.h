#pragma once

#include <string>
#include <vector>

#include "engine/draw/Pixels.h"

namespace Engine {

// The pictures of an mp4 file whose video track is made of JPEG pictures. Other tracks are left out. Any thread.
class Film {
 public:
  // Throws when it cannot be read or is of another kind.
  static Film Read(const std::string& path);

  float Seconds() const { return _seconds; }
  int Count() const { return static_cast<int>(_pictures.size()); }
  int IndexAt(float seconds) const;  // of the picture that is shown then
  Pixels Picture(int index) const;   // throws when it is damaged

 private:
  struct Place {
    size_t At = 0;
    size_t Size = 0;
    float Begin = 0;  // seconds
  };

  std::string _bytes;  // the whole file
  std::vector<Place> _pictures;
  float _seconds = 0;
};

}  // namespace Engine
