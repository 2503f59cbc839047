#pragma once

#include <deque>
#include <string>

struct zip;

namespace Remote {

// Writes a zip archive. The same files give the same bytes.
class ZipWriter {
 public:
  explicit ZipWriter(const std::string& path);
  ~ZipWriter();
  ZipWriter(const ZipWriter&) = delete;
  ZipWriter& operator=(const ZipWriter&) = delete;

  void Add(const std::string& name, const std::string& text);
  void Close();  // throws when it cannot be written

 private:
  zip* _zip = nullptr;
  std::string _path;
  std::deque<std::string> _texts;  // read when the archive is closed
};

}  // namespace Remote
