/*
 * Reads a whole bundle into memory. Unscramble reads the file through a stream with a key byte,
 * libzip opens the content as a read-only archive, and ReadEntry unpacks one entry after the
 * other. Each failure throws, so a caller gets either all entries or none.
 */
#include "story/core/files/BundleFile.h"

#include <zip.h>

#include <memory>
#include <stdexcept>

#include "uikit/download/AbFileStream.h"
#include "uikit/helpers/PaintUtils.h"

namespace Story {

namespace {

std::string Unscramble(const std::string& path, int sceneId) {
  // The key comes from the id, so the caller must name the scene to which the file belongs.
  const uint8_t key = UiKit::PaintUtils::GetHashByte(std::to_string(sceneId));
  UiKit::AbFileStream file(path, key, Foundation::FileMode::Open, UiKit::FileAccess::Read);
  const int64_t length = file.Length();
  if (length < 0 || length > BundleFile::Largest) throw std::runtime_error(path + " is too large");
  std::string content(static_cast<size_t>(length), '\0');
  if (file.Read(content) != content.size()) throw std::runtime_error(path + " cannot be read");
  return content;
}

std::string ReadEntry(zip_t* archive, zip_uint64_t index, int64_t largest) {
  zip_stat_t about;
  // The stated size is checked before memory is taken for it. The second comparison is unsigned
  // and catches a size that turns negative in the cast.
  if (zip_stat_index(archive, index, 0, &about) != 0 || !(about.valid & ZIP_STAT_SIZE) ||
      static_cast<int64_t>(about.size) > largest || about.size > BundleFile::Largest) {
    throw std::runtime_error("an entry is damaged or too large");
  }
  const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> entry(zip_fopen_index(archive, index, 0), zip_fclose);
  std::string content(about.size, '\0');
  // The checksum is compared when more is asked for than there is.
  char beyond = 0;
  // The entry must fill the buffer exactly. The extra read has to give 0: 1 would mean more data
  // than stated, -1 a failed check.
  if (!entry || zip_fread(entry.get(), content.data(), content.size()) != static_cast<zip_int64_t>(content.size()) ||
      zip_fread(entry.get(), &beyond, 1) != 0) {
    throw std::runtime_error("an entry is damaged");
  }
  return content;
}

}  // namespace

std::vector<BundleFile::Entry> BundleFile::Read(const std::string& path, int sceneId) {
  const std::string content = Unscramble(path, sceneId);
  zip_error_t error;
  zip_error_init(&error);
  // The 0 leaves the memory with content, which therefore has to outlive the archive; being
  // declared earlier, it is destroyed later.
  zip_source_t* source = zip_source_buffer_create(content.data(), content.size(), 0, &error);
  const std::unique_ptr<zip_t, void (*)(zip_t*)> archive(
      source ? zip_open_from_source(source, ZIP_RDONLY, &error) : nullptr, zip_discard);
  zip_error_fini(&error);
  if (!archive) {
    // Only a successful open hands the source to the archive; after a failed one it is still ours
    // to free.
    if (source) zip_source_free(source);
    throw std::runtime_error(path + " is no bundle of scene " + std::to_string(sceneId));
  }

  std::vector<Entry> entries;
  // One allowance for all entries: after 40 and 20 MiB, the next may have at most 4 MiB.
  int64_t left = Largest;
  for (zip_int64_t i = 0; i < zip_get_num_entries(archive.get(), 0); ++i) {
    const char* name = zip_get_name(archive.get(), i, ZIP_FL_ENC_GUESS);
    entries.push_back({name ? name : "", ReadEntry(archive.get(), i, left)});
    left -= static_cast<int64_t>(entries.back().Content.size());
  }
  return entries;
}

}  // namespace Story
