#include "player/config/ClientConfig.h"
#include "player/config/CmsLanguageRawMeta.h"
#include "player/config/RawMetaMapperHelper.h"
#include "player/config/ServerConfig.h"
#include "remote/RemoteFixture.h"
#include "remote/config/LanguageManager.h"
#include "remote/records/MockConfigProvider.h"
#include "standin/StandInServer.h"

using namespace Remote;
using Player::ClientConfig;
using Player::ServerConfig;

namespace {

// The real tables and experiments, on a first install.
class ShippedTablesTest : public RemoteFixture {
 protected:
  ShippedTablesTest() {
    const std::string command =
        "\"" MAKE_TABLES "\" \"" TABLES "\" " + (Folder / "package") + " " + (Folder / "server");
    EXPECT_EQ(std::system(command.c_str()), 0);
    std::filesystem::create_directories(Folder / "package/resources/ABTest");
    std::filesystem::copy(std::string(RESOURCES) + "/ABTest/ABTestConfig.json", Folder / "package/resources/ABTest");
    Foundation::QVPreferences::DeleteAll();
    LanguageManager::Reset();
    // The lambda asks ClientConfig when it is called, not now, so it can be set before Launch has
    // loaded the tables.
    LanguageManager::Instance().SetCmsProvider([] { return ClientConfig::GetRawMetas<Player::CmsLanguageRawMeta>(); });
  }
  ~ShippedTablesTest() override {
    LanguageManager::Reset();
    ClientConfig::Reset();
    ServerConfig::Reset();
  }

  void Launch() {
    DMLoopThread::Instance().Init(std::make_shared<MockConfigProvider>());
    bool isFinished = false;
    QVAuspex::Instance().Initialize(Player::RawMetaMapperHelper::GetConfigTables(),
                                    Player::RawMetaMapperHelper::GetCmsTables(), nullptr, [&] { isFinished = true; });
    // The callback holds isFinished by reference, so Launch waits here for it. A failed ASSERT
    // leaves only Launch; the calling test goes on.
    ASSERT_TRUE(StepUntil([&] { return isFinished; }));
  }
};

}  // namespace

TEST_F(ShippedTablesTest, TheGameReadsAllOfItsTablesWithoutAServer) {
  Engine::DeviceProfile profile;
  profile.Language = Engine::SystemLanguage::German;
  Engine::DeviceProfile::SetCurrent(profile);
  Launch();
  EXPECT_EQ(ServerConfig::GameIntValue("life_max_count", 0), 5);
  EXPECT_EQ(LanguageManager::Instance().GetTextWithId(103002, ""), "Rückgängig");
  for (const auto* text : ClientConfig::GetRawMetas<Player::CmsLanguageRawMeta>()) {
    EXPECT_NE(LanguageManager::Instance().GetTextWithId(text->TextId, ""), "") << text->TextId;
  }
  for (const auto& [table, type] : QVAuspex::Instance().DebugGetAllMapper()) {
    EXPECT_TRUE(QVAuspex::Instance().CheckCsvNameValid(table)) << table;
  }
}

TEST_F(ShippedTablesTest, TheSampleExperimentsFitThem) {
  const TestSupport::StandInServer servers(
      {Folder / "server", AbSecret, EsSecret, Engine::Files::ReadText(ASSIGNMENT).value(), 0}, nullptr);
  // The server's address exists only once the server has been made, so this configuration is
  // written after it and before Launch. With the assignment, life_max_count reads 6, where the
  // test without a server reads 5.
  Write("package/resources/BasicModuleConfig/InfrastructureConfig.json",
        Engine::Json::Write(
            Engine::Value::Object{{"ABRequestUrl", servers.Address("/ab/config")}, {"ABSecret", AbSecret}}));
  NewRun();
  Launch();
  EXPECT_EQ(ServerConfig::GameIntValue("life_max_count", 0), 6);
  EXPECT_EQ(ClientConfig::GameIntValue("reward_more_level_coin_daily_count", 0), 20);
  EXPECT_EQ(QVAuspex::Instance().GetAbAppliedCombList(), (std::vector<std::string>{"comb_101", "comb_201"}));
}
