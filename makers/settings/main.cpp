// make_settings TABLES debug|release RESULT
// Fills the settings of a build from its table among TABLES, and writes them as the resource that the game reads.
#include <filesystem>
#include <iostream>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "framework/data/settings/InfrastructureConfig.h"

namespace fs = std::filesystem;
using Framework::InfrastructureConfig;

int main(int count, char** words) {
  if (count != 4) {
    std::cerr << "make_settings TABLES debug|release RESULT\n";
    // 2 stands for wrong usage, 1 for a failure on the way, and 0 for a written result.
    return 2;
  }
  constexpr const char* platform = "Desktop";
  try {
    Engine::Log::SetPrinting(false);
    const fs::path tables = fs::path(InfrastructureConfig::TablesFolder) / platform;
    fs::create_directories(tables);
    // The copy has to come before SetRuntimeSettings, which is told the platform but not where
    // TABLES lies. Files of the same name from an earlier run are replaced.
    fs::copy(words[1], tables, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
    InfrastructureConfig config;
    config.SetRuntimeSettings(words[2] == std::string("debug"), platform);
    InfrastructureConfig::DeleteConfigCsv();
    // Any word but "debug" was passed on as not debug above, so a misspelt kind is noticed here,
    // when it differs from the one in the settings.
    if (config.ConfigType != words[2]) throw std::runtime_error("The table does not name its kind of build");
    // A failed write is reported by the return value; thrown, it ends like the other failures.
    if (!Engine::Files::WriteSafely(words[3], Engine::Json::Write(Engine::Describe(config), 1))) {
      throw std::runtime_error(std::string(words[3]) + " cannot be written");
    }
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
  }
  return 0;
}
