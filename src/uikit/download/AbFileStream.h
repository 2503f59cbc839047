#pragma once

#include <cstdint>
#include <fstream>
#include <span>
#include <string>

#include "foundation/data/FileUtils.h"

namespace UiKit {

enum class FileAccess { Read, Write, ReadWrite };

// A file whose bytes are scrambled with a one-byte key on the way in and back again on the way out.
class AbFileStream {
 public:
  // Throws when the file cannot be opened.
  AbFileStream(const std::string& path, uint8_t key, Foundation::FileMode mode,
               FileAccess access = FileAccess::ReadWrite);

  // Answers how many bytes came; fewer than asked for at the end of the file.
  size_t Read(std::span<char> buffer);
  // Throws when the bytes did not reach the file.
  void Write(std::span<const char> bytes);

  int64_t Length();
  int64_t Position() const { return _position; }
  void Seek(int64_t position) { _position = position; }

 private:
  std::string _path;
  uint8_t _key;
  std::fstream _file;
  int64_t _position = 0;
};

}  // namespace UiKit
