/*
 * Builds a package folder out of symbolic links to the built package, with one settings file
 * written anew.
 */
#pragma once

#include <filesystem>
#include <string>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "support/Folders.h"

namespace TestSupport {

// Makes a package that differs from the built one only in the build settings.
inline void MakePackage(const std::string& folder, const Engine::Value& settings) {
  const auto link = [](const std::string& from, const std::string& to, const std::string& without) {
    std::filesystem::create_directories(to);
    for (const auto& entry : std::filesystem::directory_iterator(from)) {
      const auto name = entry.path().filename();
      // The target is made absolute, since a relative one would be looked up from the link's own
      // folder.
      if (name != without) std::filesystem::create_symlink(std::filesystem::canonical(entry), to / name);
    }
  };
  const std::string built = BuildFolder() + "/package";
  // Both folders above the settings are real ones; through a link the write would land in the
  // built package.
  link(built, folder, "resources");
  link(built + "/resources", folder + "/resources", "BasicModuleConfig");
  Engine::Files::WriteSafely(folder + "/resources/BasicModuleConfig/InfrastructureConfig.json",
                             Engine::Json::Write(settings));
}

}  // namespace TestSupport
