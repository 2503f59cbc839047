/*
 * Reads and writes a file whose bytes are XORed with one key; the same step scrambles and
 * restores, as 0x41 ^ 0x0F is 0x4E and 0x4E ^ 0x0F is 0x41 again. Reading and writing share
 * _position and seek to it each time, so the stream's own position does not matter between calls.
 */
#include "uikit/download/AbFileStream.h"

#include <stdexcept>

namespace UiKit {

namespace {

// Open with Write gives in and out, which keeps the content but needs an existing file. Create
// with Read gives in and trunc, which fstream refuses, so the constructor throws.
std::ios::openmode ModeOf(Foundation::FileMode mode, FileAccess access) {
  std::ios::openmode how = std::ios::binary;
  if (access != FileAccess::Write) how |= std::ios::in;
  if (access != FileAccess::Read) how |= std::ios::out;
  if (mode == Foundation::FileMode::Create) how |= std::ios::trunc;
  if (mode == Foundation::FileMode::Append) how |= std::ios::app;
  // To write into a file without emptying it, it must be open for reading too.
  if (mode == Foundation::FileMode::Open) how |= std::ios::in;
  return how;
}

}  // namespace

AbFileStream::AbFileStream(const std::string& path, uint8_t key, Foundation::FileMode mode, FileAccess access)
    : _path(path), _key(key), _file(path, ModeOf(mode, access)) {
  if (!_file) throw std::runtime_error("Cannot open " + path);
  if (mode == Foundation::FileMode::Append) _position = Length();
}

size_t AbFileStream::Read(std::span<char> buffer) {
  // A short read leaves the fail flag set, and the next seek would not work with it.
  _file.clear();
  _file.seekg(_position);
  _file.read(buffer.data(), static_cast<std::streamsize>(buffer.size()));
  const auto count = static_cast<size_t>(_file.gcount());
  for (char& byte : buffer.first(count)) byte = static_cast<char>(byte ^ _key);
  _position += static_cast<int64_t>(count);
  return count;
}

void AbFileStream::Write(std::span<const char> bytes) {
  std::string scrambled(bytes.begin(), bytes.end());
  for (char& byte : scrambled) byte = static_cast<char>(byte ^ _key);
  _file.clear();
  _file.seekp(_position);
  // Flushed at once, so that a failure shows here and _position stays where it was.
  if (!_file.write(scrambled.data(), static_cast<std::streamsize>(scrambled.size())).flush()) {
    throw std::runtime_error("Cannot write " + _path);
  }
  _position += static_cast<int64_t>(bytes.size());
}

int64_t AbFileStream::Length() {
  _file.clear();
  _file.seekg(0, std::ios::end);
  return _file.tellg();
}

}  // namespace UiKit
