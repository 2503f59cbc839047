/*
 * Checks how a device gets its user from the game server, keeps it across starts and adds common
 * fields to other requests. The fixture wires HTTP, storage and game server services into one
 * router, which GsService also uses for its own requests. A local server records what arrives,
 * while a fixed device profile and clock make the request bodies predictable. The user is held in
 * static state of Gs, so it is cleared on each restart and at the end.
 */
#include <gmock/gmock.h>

#include "engine/base/Clock.h"
#include "engine/device/DeviceProfile.h"
#include "services/gameserver/Gs.h"
#include "services/gameserver/GsService.h"
#include "services/http/Http.h"
#include "services/http/HttpService.h"
#include "services/storage/StorageService.h"
#include "support/FaultRecorder.h"
#include "support/HttpServer.h"
#include "support/TestFolder.h"

using namespace Services;
using testing::HasSubstr;

namespace {

constexpr const char* CheckIn = "/game/login/checkin";

class GsTest : public testing::Test {
 protected:
  GsTest() {
    Engine::DeviceProfile device;
    device.Language = Engine::SystemLanguage::Japanese;
    device.Region = "jp";
    device.RegionName = "Japan";
    device.OperatingSystem = "Android OS 14.1 / API-34";
    device.ProcessorMegahertz = 2800;
    device.ProcessorCount = 8;
    device.MemoryMegabytes = 7600;
    Engine::DeviceProfile::SetCurrent(device);
    Engine::Clock::SetCurrent(&Time);
    Restart();
  }
  ~GsTest() override {
    Engine::Clock::SetCurrent(nullptr);
    Engine::DeviceProfile::Reset();
    Gs::SetUserInfo(nullptr);
  }

  void Restart() {
    // Clearing the static user leaves the stored copy as the only source, as after a new start of
    // the program.
    Gs::SetUserInfo(nullptr);
    // The old services must be gone before new ones open the same store folder; assigning the new
    // router directly would only destroy the old one afterwards.
    Bus = nullptr;
    Bus = std::make_unique<Router>();
    Bus->Use(std::regex(Http::Pattern), std::make_shared<HttpService>());
    Bus->Use("storage://", std::make_shared<StorageService>(Folder / "store", nullptr));
    Bus->Use("gameserver://", std::make_shared<GsService>(Server.Address(), *Bus));
  }
  void Reply(const std::string& body, int status = 200) {
    Server.Answer("/", TestSupport::HttpAnswer{
                           .Status = status, .Body = body, .Headers = {{"Content-Type", "application/json"}}});
  }
  Result Login() { return Bus->Send("gameserver:///autologin", nullptr); }

  TestSupport::TestFolder Folder;
  TestSupport::FaultRecorder Faults;
  TestSupport::HttpServer Server;
  // The offset is in seconds: minus three and a half hours, or -12600. The check-in sends whole
  // hours cut toward zero, so time_zone is -3 and not -4.
  Engine::SetClock Time{1'700'000'000'000, -(3 * 60 + 30) * 60};
  // Declared last and so destroyed first, while the server and the folder that its services use
  // still exist.
  std::unique_ptr<Router> Bus;
};

struct Greeting : IGsTask {
  std::string GsPathProperty() const override { return "/greet"; }
  std::set<std::string> GsCommonPropertys() const override { return {"pkg", "user_id"}; }
  Engine::Value Members() const override { return Engine::Value::Object{{"word", "hello"}}; }
};

}  // namespace

TEST_F(GsTest, ADeviceChecksInOnce) {
  // The code may come as text: "0" counts as success just as the number 0 does.
  Reply(R"({"code":"0","data":{"user_id":"u-1","config":{"a":[1]},"time":1700000000,"region":"US","en_fc":true}})");
  EXPECT_EQ(Login().Errno, 200);
  ASSERT_TRUE(Gs::GetUserInfo());
  EXPECT_EQ(Gs::GetUserInfo()->Id, "u-1");
  EXPECT_EQ(Server.Requests(CheckIn).at(0).Body,
            R"({"app_id":"45001","device":"android","v":"1.0.0","region":"JP","model":"Velmora Desktop","os_v":"14.1",)"
            R"("language":"jp","source":"","time_zone":-3,"font":16,"sim":"","locale":"Japan","cpu_max_freq":2800,)"
            R"("cpu_cores":8,"mem_size":7600,"user_id":""})");
  // Neither this login nor the one after the restart reaches the server: the first finds the user
  // in memory, the second in the store. The request count of 1 at the end proves both.
  Login();
  Restart();
  EXPECT_EQ(Login().Data.Get("user_id").StringValue(), "u-1");
  EXPECT_EQ(Value(Gs::GetUserInfo()).Get(std::vector<std::string>{"config", "a", "0"}).IntValue(), 1);
  EXPECT_EQ(Server.Requests().size(), 1u);
}

TEST_F(GsTest, TheNextStartTriesAgainWhateverTheServerSays) {
  // Each row holds body, HTTP status and expected number. A server code such as 17 is passed on,
  // an unreadable code or a missing user becomes 500, and an HTTP failure keeps its status. None
  // of them may leave a user behind, or the next login would not ask again.
  const std::tuple<const char*, int, int> cases[] = {
      {R"({"code":17,"message":"closed"})", 200, 17},
      {R"({"code":"none"})", 200, 500},
      {"[1,2", 200, 0},
      {R"({"code":0})", 200, 500},
      {R"({"code":0,"data":{}})", 200, 500},
      {"", 503, 503},
  };
  for (const auto& [body, status, number] : cases) {
    Reply(body, status);
    EXPECT_EQ(Login().Errno, number) << body;
    EXPECT_EQ(Gs::GetUserInfo(), nullptr);
  }
  Reply(R"({"code":0,"data":{"user_id":"u-2"}})");
  EXPECT_EQ(Login().Errno, 200);
}

TEST_F(GsTest, OtherTasksCarryTheCommonFieldsThatTheyName) {
  Reply(R"({"code":0,"data":{"user_id":"u-3"}})");
  // No login came before this, yet the body carries u-3: the task first gets a user by checking
  // in. Its own members come first, then the common fields that it names.
  EXPECT_EQ(Gs::SendTask<GsUserInfo>(std::make_shared<Greeting>(), *Bus)->Id, "u-3");
  EXPECT_EQ(Server.Requests("/greet").at(0).Body, R"({"word":"hello","pkg":"com.velmora.tiles","user_id":"u-3"})");

  const Value dictionary = Engine::Value::Object{{"word", "bye"}};
  Bus->Send("gameserver:///greet", dictionary);
  // The common fields are added to the dictionary that was passed in, not to a copy, so a caller
  // who reuses it will find them there.
  EXPECT_EQ(dictionary.Get("app_id").StringValue(), "45001");  // the caller's own

  Result failure;
  EXPECT_TRUE(Gs::SendTask<GsUserInfo>(
      std::make_shared<IGsTask>(), [&](const Result& r) { failure = r; }, *Bus));
  EXPECT_THAT(failure.ToString(), HasSubstr("[500] [task not found GsPathProperty]"));
  EXPECT_THROW(GsService("ftp://here", *Bus), std::invalid_argument);
}
