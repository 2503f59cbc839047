#include "engine/base/SecondName.h"

#include <system_error>

namespace Engine {

namespace fs = std::filesystem;

void SecondName::Give(const fs::path& file, const fs::path& name) {
  std::error_code error;
  const fs::path beside = Beside(name, ".new");
  fs::remove(beside, error);
  fs::create_hard_link(file, beside, error);
  if (error) fs::copy_file(file, beside, fs::copy_options::overwrite_existing, error);
  if (!error) fs::rename(beside, name, error);
  fs::remove(beside, error);  // still there when both were names of one file
}

}  // namespace Engine
