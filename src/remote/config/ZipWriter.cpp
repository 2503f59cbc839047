/*
 * Collects entries in memory through libzip and writes the archive in Close; without a successful
 * Close the destructor discards them.
 */
#include "remote/config/ZipWriter.h"

#include <zip.h>

#include <filesystem>
#include <stdexcept>

namespace Remote {

ZipWriter::ZipWriter(const std::string& path) : _path(path) {
  std::filesystem::create_directories(std::filesystem::path(path).parent_path());
  int error = 0;
  _zip = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, &error);
  if (!_zip) throw std::runtime_error(path + " cannot be written");
}

ZipWriter::~ZipWriter() {
  if (_zip) zip_discard(_zip);
}

void ZipWriter::Add(const std::string& name, const std::string& text) {
  // libzip gets a pointer, not a copy, and reads it at the close; appending to a deque leaves the
  // earlier texts where they are.
  _texts.push_back(text);
  zip_source_t* source = zip_source_buffer(_zip, _texts.back().data(), text.size(), 0);
  const zip_int64_t index = source ? zip_file_add(_zip, name.c_str(), source, ZIP_FL_ENC_UTF_8) : -1;
  if (index < 0) throw std::runtime_error(_path + ": " + name + " cannot be added");
  // Otherwise the entry would carry the time of writing, and equal files would give different
  // archives.
  zip_file_set_mtime(_zip, index, 315532800, 0);  // the archive's earliest day
}

void ZipWriter::Close() {
  if (zip_close(_zip) != 0) throw std::runtime_error(_path + " cannot be written: " + zip_strerror(_zip));
  _zip = nullptr;
}

}  // namespace Remote
