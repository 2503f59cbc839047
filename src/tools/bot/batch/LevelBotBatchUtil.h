#pragma once

#include <filesystem>
#include <string>

namespace Tools {

// The files of a batch, in the project's folder.
class LevelBotBatchUtil {
 public:
  static std::filesystem::path AssetsFolder();  // what to play, and the script that looks at the result
  static std::filesystem::path GetAutoBotOutputDir();
  static void CleanOutputDir();
  static void ForgetEarlierRuns();  // of boards that may have changed since

  // Copies the bot's database to the output and lets the script print what it says. With a window the folder opens,
  // too.
  static void PostAutoBotDiagram();

 private:
  static const std::string& GetDbName();  // of the copy: the minute at which the process first asked
  static std::filesystem::path CopyDatabaseToOutputFolder();
  static void ExportDataDiagram(const std::filesystem::path& database);
};

}  // namespace Tools
