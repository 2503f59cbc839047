#include "remote/config/ZipReader.h"

#include <zip.h>

#include <fstream>
#include <memory>
#include <stdexcept>
#include <vector>

namespace Remote {

namespace fs = std::filesystem;

namespace {

using Archive = std::unique_ptr<zip_t, void (*)(zip_t*)>;

Archive Open(const fs::path& path) {
  int error = 0;
  Archive archive(zip_open(path.c_str(), ZIP_RDONLY, &error), zip_discard);
  if (!archive) throw std::runtime_error("the archive " + path.string() + " cannot be opened");
  return archive;
}

void Extract(zip_t* archive, zip_uint64_t index, const fs::path& target) {
  const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> entry(zip_fopen_index(archive, index, 0), zip_fclose);
  fs::create_directories(target.parent_path());
  std::ofstream file(target, std::ios::binary);
  std::vector<char> piece(1 << 16);
  zip_int64_t size = entry ? 0 : -1;
  while (entry && (size = zip_fread(entry.get(), piece.data(), piece.size())) > 0) file.write(piece.data(), size);
  file.close();
  if (size < 0 || !file) throw std::runtime_error("the archive's entry " + target.string() + " cannot be extracted");
}

bool StaysInside(const fs::path& name) {
  if (name.is_absolute()) return false;
  for (const fs::path& part : name) {
    if (part == "..") return false;
  }
  return true;
}

}  // namespace

void ZipReader::ExtractAll(const fs::path& path, const fs::path& folder) {
  const Archive archive = Open(path);
  std::vector<fs::path> names;
  for (zip_int64_t i = 0; i < zip_get_num_entries(archive.get(), 0); ++i) {
    const char* name = zip_get_name(archive.get(), i, ZIP_FL_ENC_GUESS);
    if (!name || !StaysInside(name)) throw std::runtime_error("the archive " + path.string() + " has a bad entry");
    names.emplace_back(name);
  }
  for (size_t i = 0; i < names.size(); ++i) {
    if (names[i].has_filename()) Extract(archive.get(), i, folder / names[i]);
  }
}

bool ZipReader::ExtractOne(const fs::path& path, const std::string& name, const fs::path& folder) {
  const Archive archive = Open(path);
  const zip_int64_t index = zip_name_locate(archive.get(), name.c_str(), 0);
  if (index < 0) return false;
  Extract(archive.get(), index, folder / name);
  return true;
}

}  // namespace Remote
