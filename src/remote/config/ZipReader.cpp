/*
 * Reads zip archives through libzip, to unpack them, to compare them with a folder or to extract a
 * single entry. ExtractAll and IsExtracted check the stated total size and all names before they
 * read any content. Errors are thrown, while false means that the folder differs or the entry is
 * missing.
 */
#include "remote/config/ZipReader.h"

#include <zip.h>

#include <memory>
#include <stdexcept>
#include <vector>

#include "engine/base/Files.h"

namespace Remote {

namespace fs = std::filesystem;

namespace {

using Archive = std::unique_ptr<zip_t, void (*)(zip_t*)>;

Archive Open(const fs::path& path) {
  int error = 0;
  // zip_discard closes without writing anything back, which suits an archive opened only for
  // reading.
  Archive archive(zip_open(path.c_str(), ZIP_RDONLY, &error), zip_discard);
  if (!archive) throw std::runtime_error("the archive " + path.string() + " cannot be opened");
  return archive;
}

std::string Read(zip_t* archive, zip_uint64_t index) {
  const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> entry(zip_fopen_index(archive, index, 0), zip_fclose);
  std::string content;
  std::vector<char> piece(1 << 16);
  // A negative size stands for each failure: an entry that does not open, a read error or too much
  // content. Zero is the normal end.
  zip_int64_t size = entry ? 0 : -1;
  while (entry && (size = zip_fread(entry.get(), piece.data(), piece.size())) > 0) {
    content.append(piece.data(), size);
    // Checked after each piece of 65536 bytes, so memory use passes the limit by little, whatever
    // size the archive states.
    if (content.size() > ZipReader::LargestFile) size = -1;
    if (size < 0) break;
  }
  if (size < 0) throw std::runtime_error(zip_get_name(archive, index, ZIP_FL_ENC_GUESS) + std::string(" is damaged"));
  return content;
}

void Extract(zip_t* archive, zip_uint64_t index, const fs::path& target) {
  // Read throws before anything is written, so a damaged entry leaves the target as it was.
  if (!Engine::Files::WriteSafely(target, Read(archive, index))) {
    throw std::runtime_error(target.string() + " cannot be written");
  }
}

bool StaysInside(const fs::path& name) {
  if (name.is_absolute()) return false;
  for (const fs::path& part : name) {
    // Even "a/../b" is refused, although it would end up inside.
    if (part == "..") return false;
  }
  return true;
}

// By the archive's own word, which Read then checks file by file.
bool FitsTheDisk(zip_t* archive) {
  zip_uint64_t bytes = 0;
  for (zip_int64_t i = 0; i < zip_get_num_entries(archive, 0); ++i) {
    zip_stat_t entry;
    if (zip_stat_index(archive, i, 0, &entry) == 0 && (entry.valid & ZIP_STAT_SIZE)) bytes += entry.size;
  }
  return bytes <= ZipReader::LargestArchive;
}

std::vector<fs::path> NamesIn(zip_t* archive) {
  if (!FitsTheDisk(archive)) throw std::runtime_error("the archive is too large");
  std::vector<fs::path> names;
  for (zip_int64_t i = 0; i < zip_get_num_entries(archive, 0); ++i) {
    const char* name = zip_get_name(archive, i, ZIP_FL_ENC_GUESS);
    if (!name || !StaysInside(name)) throw std::runtime_error("the archive has a bad entry");
    // Folder entries are kept too, because callers use the position in this list as the entry's
    // index in the archive.
    names.emplace_back(name);
  }
  return names;
}

}  // namespace

void ZipReader::ExtractAll(const fs::path& path, const fs::path& folder) {
  const Archive archive = Open(path);
  const std::vector<fs::path> names = NamesIn(archive.get());
  for (size_t i = 0; i < names.size(); ++i) {
    // A name ending in a slash, such as "tables/", is a folder and has no content to write.
    if (names[i].has_filename()) Extract(archive.get(), i, folder / names[i]);
  }
}

bool ZipReader::IsExtracted(const fs::path& path, const fs::path& folder) {
  const Archive archive = Open(path);
  const std::vector<fs::path> names = NamesIn(archive.get());
  for (size_t i = 0; i < names.size(); ++i) {
    // A file that cannot be read gives no text, which differs from any content and so answers
    // false.
    if (names[i].has_filename() && Engine::Files::ReadText(folder / names[i]) != Read(archive.get(), i)) return false;
  }
  return true;
}

bool ZipReader::ExtractOne(const fs::path& path, const std::string& name, const fs::path& folder) {
  const Archive archive = Open(path);
  // Without flags the whole name must match, including folders and letter case.
  const zip_int64_t index = zip_name_locate(archive.get(), name.c_str(), 0);
  if (index < 0) return false;
  Extract(archive.get(), index, folder / name);
  return true;
}

}  // namespace Remote
