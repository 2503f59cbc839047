/*
 * Clears the traces of earlier batches before a new one and evaluates the recorded steps after it.
 * The evaluation works on a copy: the user database goes to the output folder, and the script gets
 * the path of that copy. Cleaning has to come before the runs, since it deletes the recorded
 * steps, and the evaluation after them.
 */
#include "tools/bot/batch/LevelBotBatchUtil.h"

#include <iostream>

#include "engine/device/DesktopHelper.h"
#include "engine/draw/Screen.h"
#include "foundation/data/DateTime.h"
#include "remote/config/QVDBUtil.h"
#include "tools/Project.h"
#include "tools/bot/batch/ShellUtils.h"
#include "tools/bot/record/UserActionMeta.h"

namespace Tools {

using Remote::QVDBUtil;
using std::filesystem::path;

path LevelBotBatchUtil::AssetsFolder() { return Project::Folder / "assets/Editor/AutoBot"; }
path LevelBotBatchUtil::GetAutoBotOutputDir() { return Project::Folder / "build/AutoBot/Output"; }

// A missing folder is no error for remove_all, so a first batch passes, too.
void LevelBotBatchUtil::CleanOutputDir() { std::filesystem::remove_all(GetAutoBotOutputDir()); }

void LevelBotBatchUtil::ForgetEarlierRuns() {
  const auto database = QVDBUtil::GetSqLiteConnection(QVDBUtil::UserDbName);
  // DELETE fails without its table, which a fresh database does not have yet.
  database->CreateTable<UserActionMeta>();
  database->Execute("DELETE FROM UserActionMeta");
}

const std::string& LevelBotBatchUtil::GetDbName() {
  static const std::string name =
      std::string(QVDBUtil::UserDbName) + "_" + Foundation::DateTime::Now().ToText("yyyy-MM-dd-HH-mm") + ".db";
  return name;
}

path LevelBotBatchUtil::CopyDatabaseToOutputFolder() {
  const path copy = GetAutoBotOutputDir() / GetDbName();
  // copy_file creates no folders, and CleanOutputDir has removed this one.
  std::filesystem::create_directories(copy.parent_path());
  // GetDbName keeps its name as long as the process lives, so a second copy may meet the first;
  // without overwrite_existing copy_file would then throw.
  std::filesystem::copy_file(QVDBUtil::GetDbFullPath(QVDBUtil::UserDbName), copy,
                             std::filesystem::copy_options::overwrite_existing);
  return copy;
}

void LevelBotBatchUtil::ExportDataDiagram(const path& database) {
  const path script = AssetsFolder() / "level_data";
  std::cout << "execute py " << database.string() << " " << script.string() << std::endl;
  ShellUtils::ProcessCommand(script.string(),
                             {"--filename", database.string(), "--sqlDir", (AssetsFolder() / "sql").string()});
}

void LevelBotBatchUtil::PostAutoBotDiagram() {
  ExportDataDiagram(CopyDatabaseToOutputFolder());
  if (Engine::Screen::Instance().IsDrawing()) Engine::DesktopHelper::Open(GetAutoBotOutputDir().string());
}

}  // namespace Tools
