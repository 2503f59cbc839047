/*
 * Follows one settings table on its way into the game: a config object reads the CSV for a debug
 * Android build, the table is deleted, and the filled object is written as JSON where the settings
 * manager then loads it. The working directory and the package folder apply to the whole process,
 * so the test sets both back when it is done with them.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "support/TestFolder.h"

using namespace Framework;
namespace fs = std::filesystem;

TEST(Settings, AreMadeFromTheBuildsTableAndReadByTheGame) {
  const TestSupport::TestFolder folder;
  const fs::path before = fs::current_path();
  // The table's path is relative, so it leads into the temporary folder only while that is the
  // working directory.
  fs::current_path(folder / "");
  const fs::path table = "Assets/Resources/BasicModuleConfig/Velmora/Android/basic_config_debug.csv";
  Engine::Files::WriteSafely(
      table, "Key,Value\nConfigType,DEBUG\nConsoleLogType,1\nES_Secret,hush\nRemote_Cms_Url,http://here\nOther,1\n");

  std::vector<std::string> log;
  const Engine::Log::Sink sink = [&](const Engine::Log::Entry& entry) { log.push_back(entry.Text); };
  Engine::Log::AddSink(sink);
  InfrastructureConfig config;
  config.SetRuntimeSettings(true, "Android");
  Engine::Log::RemoveSink(sink);
  EXPECT_EQ(config.ConsoleLogType, 1);
  // The secret is in the table, but no line logged while the table is read may contain it.
  EXPECT_THAT(log, testing::Each(testing::Not(testing::HasSubstr("hush"))));
  InfrastructureConfig::DeleteConfigCsv();
  EXPECT_FALSE(fs::exists(table));
  fs::current_path(before);

  Engine::Folders::SetPackage(folder / "package");
  Engine::Files::WriteSafely(folder / "package/resources/BasicModuleConfig/InfrastructureConfig.json",
                             Engine::Json::Write(Engine::Describe(config)));
  auto& settings = InfrastructureConfigMgr::Instance();
  settings.Init();
  EXPECT_TRUE(settings.IsDebug());
  EXPECT_EQ(settings.EsSecret(), "hush");
  EXPECT_EQ(settings.RemoteCmsUrl(), "http://here");
  Engine::Folders::SetPackage({});
}
