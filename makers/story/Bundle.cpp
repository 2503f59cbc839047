/*
 * Packs the added files into a zip archive with libzip, which writes into a memory source, and
 * then reads that source back as a string.
 */
#include "Bundle.h"

#include <zip.h>

#include <stdexcept>

std::string Bundle::Pack() const {
  zip_source_t* target = zip_source_buffer_create(nullptr, 0, 0, nullptr);
  zip_t* archive = target ? zip_open_from_source(target, ZIP_TRUNCATE, nullptr) : nullptr;
  if (!archive) throw std::runtime_error("no memory for a bundle");
  // Closing the archive gives up its hold on the source; this second hold keeps the bytes readable
  // afterwards.
  zip_source_keep(target);
  for (const auto& [name, bytes] : _files) {
    // The source refers to the bytes without copying them, so they must stay unchanged until
    // zip_close has read them.
    zip_source_t* source = zip_source_buffer(archive, bytes.data(), bytes.size(), 0);
    const zip_int64_t index = zip_file_add(archive, name.c_str(), source, ZIP_FL_ENC_UTF_8);
    if (index < 0) throw std::runtime_error(name + " cannot be packed");
    // Pictures are compressed already.
    zip_set_file_compression(archive, index, name.ends_with(".json") ? ZIP_CM_DEFLATE : ZIP_CM_STORE, 0);
    // A fixed time, since the time of packing would make the bytes differ from run to run.
    zip_file_set_mtime(archive, index, 315532800, 0);  // the archive's earliest day
  }
  if (zip_close(archive) != 0) throw std::runtime_error("a bundle cannot be packed");

  zip_stat_t about;
  zip_source_stat(target, &about);
  std::string packed(about.size, '\0');
  const bool isRead = zip_source_open(target) == 0 &&
                      zip_source_read(target, packed.data(), about.size) == static_cast<zip_int64_t>(about.size);
  zip_source_close(target);
  zip_source_free(target);
  if (!isRead) throw std::runtime_error("a bundle cannot be packed");
  return packed;
}
