/*
 * Decodes a whole MP3 held in memory into 16-bit stereo samples at the device's rate. The bytes
 * are checked for an MP3 beginning, fed to mpg123 in one go and read out into a buffer sized from
 * the expected length. Failures before reading give an empty result, which callers take as "not
 * decoded here".
 */
#include "engine/sound/Mp3.h"

#include <mpg123.h>

#include <algorithm>
#include <memory>
#include <string_view>

#include "engine/sound/SoundDevice.h"

namespace Engine {
namespace {

// Inside other files there are bytes enough that look like a piece of one.
bool IsMp3(const Bytes& file) {
  if (file.size() < 3) return false;
  const std::string_view head(reinterpret_cast<const char*>(file.data()), 3);
  // Either an ID3 tag or a frame header, which begins with eleven set bits: all of the first byte
  // and the top three of the second.
  return head == "ID3" || (file[0] == 0xFF && (file[1] & 0xE0) == 0xE0);
}

}  // namespace

Bytes Mp3::SamplesOf(const Bytes& file) {
  if (!IsMp3(file)) return {};
  const std::unique_ptr<mpg123_handle, decltype(&mpg123_delete)> owner(mpg123_new(nullptr, nullptr), &mpg123_delete);
  mpg123_handle* const reader = owner.get();
  mpg123_param(reader, MPG123_ADD_FLAGS, MPG123_QUIET, 0);
  mpg123_param(reader, MPG123_REMOVE_FLAGS, MPG123_AUTO_RESAMPLE, 0);
  mpg123_format_none(reader);
  mpg123_format(reader, SoundDevice::Rate, MPG123_STEREO, MPG123_ENC_SIGNED_16);
  if (mpg123_open_feed(reader) != MPG123_OK) return {};
  // Fed input has no size of its own; the length asked for below is estimated from this one.
  mpg123_set_filesize(reader, static_cast<off_t>(file.size()));
  if (mpg123_feed(reader, file.data(), file.size()) != MPG123_OK) return {};

  constexpr size_t more = 1 << 12;  // a full buffer would be moved and doubled
  const auto frames = static_cast<size_t>(std::max<off_t>(mpg123_length(reader), 0));
  Bytes samples(frames * SoundDevice::BytesPerFrame + more);
  size_t size = 0;
  // MPG123_NEW_FORMAT only announces the format, so reading goes on after it. Running out of fed
  // bytes gives another state and ends the loop.
  for (int state = MPG123_OK; state == MPG123_OK || state == MPG123_NEW_FORMAT;) {
    if (size == samples.size()) samples.resize(size + more);
    size_t done = 0;
    state = mpg123_read(reader, samples.data() + size, samples.size() - size, &done);
    size += done;
  }
  samples.resize(size);
  return samples;
}

}  // namespace Engine
