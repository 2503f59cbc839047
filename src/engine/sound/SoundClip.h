#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <string>

#include "engine/base/Files.h"
#include "engine/base/ValueTraits.h"

namespace Engine {

// A sound that was read from a file. Its samples are made beside the main thread, and only where there is a device.
class SoundClip {
 public:
  using Ptr = std::shared_ptr<SoundClip>;
  using Samples = std::shared_ptr<const Bytes>;  // in the device's own format

  // Of the package: "Audio/button_click" is sounds/button_click.mp3 there; only the last part of the address counts.
  // Null, and an entry in the log, when it is missing or damaged.
  static Ptr Named(const std::string& address);
  static Ptr FromFile(const std::filesystem::path& file);

  const std::string& Name() const { return _name; }  // of the file, without its ending
  float Length() const { return _length; }           // seconds

  // Hands over the samples, on the main thread: inside the call when they are there.
  void WithSamples(std::function<void(Samples)> use);

 private:
  bool IsLong() const { return _length > 10; }

  std::string _name;
  float _length = 0;
  std::shared_ptr<const Bytes> _file;
  std::weak_ptr<const Bytes> _playing;  // the samples of a long sound stay only while it is heard
  Samples _samples;
  bool _isDecoding = false;
  std::vector<std::function<void(Samples)>> _waiting;
  std::weak_ptr<SoundClip> _self;
};

// By address.
template <>
struct ValueTraits<SoundClip::Ptr> {
  static Value ToValue(const SoundClip::Ptr& clip) { return clip ? Value(clip->Name()) : Value(); }
  static bool FromValue(const Value& value, SoundClip::Ptr& out) {
    out = value.AsText().empty() ? nullptr : SoundClip::Named(value.AsText());
    return out || value.IsNull();
  }
};

}  // namespace Engine
