#include <gtest/gtest.h>

#include <regex>

#include "engine/base/Json.h"
#include "support/GameProgram.h"
#include "support/HttpServer.h"
#include "support/PackageCopy.h"

namespace {

// The game on a phone from a country, with a server of the test behind all its addresses.
class ConsentTest : public testing::Test, protected TestSupport::GameProgram {
 protected:
  ConsentTest() {
    const auto built = Engine::Files::ReadText(Package + "/resources/BasicModuleConfig/InfrastructureConfig.json");
    Package = Folder / "package";
    static const std::regex address(R"(https?://[^/"]*)");
    const std::string settings = std::regex_replace(built.value(), address, Server.Address());
    TestSupport::MakePackage(Package, Engine::Json::Parse(settings));
  }

  void SetCountry(const std::string& code) {
    for (const char* player : {"data", "data/auto"}) {
      Engine::Files::WriteSafely(Folder / player + "/device.json", R"({"SettingsCountry": ")" + code + "\"}");
    }
  }

  // The analytics services have no address yet: what they would be told is written down.
  bool IsKnownOutside() const {
    return !Server.Requests().empty() || std::filesystem::exists(Folder / "cache/outside-services.jsonl");
  }

  TestSupport::HttpServer Server;
};

TEST_F(ConsentTest, NobodyOutsideHearsOfThePlayerBeforeConsent) {
  SetCountry("DE");
  EXPECT_EQ(Play("expect Dialog \"Privacy Policy Updates\"\nwait 2\nexpect no Play"), 0) << Output();
  EXPECT_FALSE(IsKnownOutside());
  // The automatic player waits some real seconds for an answer, then plays without.
  EXPECT_EQ(Launch("--offscreen --size 270x480 --pictures " + (Folder / "pictures")), 0) << Output();
  EXPECT_FALSE(IsKnownOutside());
  EXPECT_EQ(Play("tap \"CONTINUE\"\nexpect Play\nwait 4"), 0) << Output();  // asked again: there was no answer
  EXPECT_TRUE(IsKnownOutside());
  EXPECT_EQ(Server.Requests("/game/login/checkin").size(), 1u);
  EXPECT_EQ(Play("expect no Dialog\nexpect Play"), 0) << Output();
}

TEST_F(ConsentTest, ElsewhereNobodyIsAsked) {
  SetCountry("US");
  EXPECT_EQ(Play("expect no Dialog\nexpect Play"), 0) << Output();
  EXPECT_TRUE(IsKnownOutside());
}

}  // namespace
