#include <gtest/gtest.h>

#include "engine/base/Json.h"
#include "support/GameProgram.h"
#include "support/HttpServer.h"
#include "support/PackageCopy.h"

namespace {

// The game on a phone from a country, with a server of the test behind all its addresses.
class ConsentTest : public testing::Test, protected TestSupport::GameProgram {
 protected:
  ConsentTest() {
    Package = Folder / "package";
    Engine::Value::Object settings{{"PrivacyPolicyUrl", Server.Address("/policy")},
                                   {"TermsOfServiceUrl", Server.Address("/terms")}};
    for (const char* name : {"ConfigUrl", "CmsUrl", "ABRequestUrl", "ABSendActionUrl", "EsUrl"}) {
      settings.Set(name, Server.Address("/server"));
    }
    TestSupport::MakePackage(Package, settings);
  }

  void SetCountry(const std::string& code) {
    Engine::Files::WriteSafely(Folder / "data/device.json", R"({"SettingsCountry": ")" + code + "\"}");
  }

  TestSupport::HttpServer Server;
};

TEST_F(ConsentTest, NothingIsSentBeforeConsent) {
  SetCountry("DE");
  EXPECT_EQ(Play("expect Dialog \"Privacy Policy Updates\"\nwait 2\nexpect no Play"), 0) << Output();
  EXPECT_TRUE(Server.Requests().empty());
  EXPECT_EQ(Play("wait 4\nexpect Play\nwait 4"), 0) << Output();  // nobody is there to answer
  EXPECT_TRUE(Server.Requests().empty());
  EXPECT_EQ(Play("tap \"CONTINUE\"\nexpect Play\nwait 4"), 0) << Output();  // asked again: there was no answer
  EXPECT_FALSE(Server.Requests().empty());
  EXPECT_EQ(Play("expect no Dialog\nexpect Play"), 0) << Output();
}

TEST_F(ConsentTest, ElsewhereNobodyIsAsked) {
  SetCountry("US");
  EXPECT_EQ(Play("expect no Dialog\nexpect Play"), 0) << Output();
  EXPECT_FALSE(Server.Requests().empty());
}

}  // namespace
