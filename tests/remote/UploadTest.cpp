/*
 * Follows records from the logging calls to a local server and reads the sent batches back by
 * decrypting them. Sending goes on beside the test's own thread, so the tests wait for a number of
 * requests with StepUntil and use IsQuiet to show that no more come. NewRun closes the sending
 * thread and leaves stored records for the next run. One test drives the uploader alone to count
 * its attempts, and the last one checks the encryption routines.
 */
#include <algorithm>

#include "RemoteFixture.h"
#include "foundation/data/Crypto.h"
#include "remote/records/DMRecordUploader.h"
#include "remote/records/DMUtils.h"
#include "remote/records/DevErrorKit.h"
#include "remote/records/EsLogger.h"
#include "remote/records/MockConfigProvider.h"
#include "remote/records/ZkRecordKit.h"

using namespace Remote;
using Engine::Value;
using Engine::Json::Parse;
using Foundation::Crypto;
using Foundation::LogManager;

namespace {

class UploadTest : public RemoteFixture {
 protected:
  UploadTest() { LogManager::Instance().AddLogger(std::make_shared<EsLogger>()); }

  void StartThread() { DMLoopThread::Instance().Init(std::make_shared<MockConfigProvider>()); }

  size_t Sent(const std::string& path = "/es") const { return Server.Requests(path).size(); }

  // The batch of the nth request to the collection server.
  Value Batch(size_t number) const {
    return Parse(DMUtils::GetAESDecryptString(Server.Requests("/es").at(number).Body, EsSecret));
  }

  // Events of one name in everything that was sent.
  size_t CountEvents(const std::string& action) const {
    size_t count = 0;
    for (size_t i = 0; i < Sent(); ++i) {
      const Value batch = Batch(i);
      for (const Value& event : batch["events"].AsList()) count += event["action"].AsText() == action;
    }
    return count;
  }

  // Whether nothing more is sent for a while.
  bool IsQuiet() {
    // Sleeps without stepping frames and counts requests to every path, so only work beside this
    // thread can show.
    const size_t before = Server.Requests().size();
    std::this_thread::sleep_for(std::chrono::milliseconds(300));
    return Server.Requests().size() == before;
  }
};

}  // namespace

TEST_F(UploadTest, SendsEventsEncryptedUnderTheFactsOfTheInstall) {
  Server.Answer("/es", TestSupport::HttpAnswer{});
  StartThread();
  ZkRecordKit::Log("level_start", {{"level", 3}});
  ZkRecordKit::Log("level_end", {{"names", Value::List{"a", "b"}}});
  ASSERT_TRUE(StepUntil([&] { return Sent() == 2; }));
  const Value first = Batch(0);
  EXPECT_EQ(first["product_name"].AsText(), "com.velmora.tiles");
  EXPECT_EQ(first["events"].Count(), 1u);
  EXPECT_EQ(first["events"][0]["action"].AsText(), "level_start");
  EXPECT_EQ(first["events"][0]["level"].AsInt(), 3);
  EXPECT_EQ(first["events"][0]["event_id"].AsText().size(), 36u);
  EXPECT_EQ(Batch(1)["events"][0]["names"].Count(), 2u);
  const auto requests = Server.Requests("/es");
  EXPECT_NE(requests[0].Header("x-tolvek-token"), requests[1].Header("x-tolvek-token"));
  // The event has an action of its own, so a field of that name is refused.
  EXPECT_THROW(ZkRecordKit::Log("x", {{"action", "y"}}), std::invalid_argument);
}

TEST_F(UploadTest, GathersErrorsInThreesAcrossRuns) {
  Server.Answer("/es", TestSupport::HttpAnswer{});
  StartThread();
  LogManager::LogFatal("first", nullptr, "Home", "P1");
  LogManager::LogFatal("second", std::make_exception_ptr(std::runtime_error("why")), "Home", "P1");
  // Two errors are one short of a batch. They have to be stored, since the run ends before the
  // third.
  NewRun();
  EXPECT_EQ(Sent(), 0u);
  StartThread();
  LogManager::LogFatal("third", nullptr, "Home", "P1");
  ASSERT_TRUE(StepUntil([&] { return Sent() == 1; }));
  const Value events = Batch(0)["events"];
  ASSERT_EQ(events.Count(), 3u);
  // The newest error comes first, so the second, with its exception, is in the middle.
  EXPECT_EQ(events[0]["msg"].AsText(), "Home - third");
  EXPECT_EQ(events[1]["exception"].AsText(), "why");
  // Names the test program itself; the expectation depends on the binary being called remote_test.
  EXPECT_NE(events[1]["callstack"].AsText().find("remote_test+0x"), std::string::npos);
  EXPECT_EQ(events[2]["fatal_level"].AsText(), "P1");
}

TEST_F(UploadTest, TellsNobodyThePlayersLoginName) {
  Server.Answer("/es", TestSupport::HttpAnswer{});
  const std::string home = getenv("HOME") ? getenv("HOME") : "";
  const std::string ann = Folder / "ann", link = Folder / "home";
  std::filesystem::create_directory(ann);
  std::filesystem::create_directory_symlink(ann, link);
  // HOME points to a link, so the folder has two spellings, and both must be hidden. It has to be
  // read while the thread starts, as the old value returns right after.
  setenv("HOME", link.c_str(), 1);
  StartThread();
  setenv("HOME", home.c_str(), 1);
  ZkRecordKit::Log("level_start", {{"folders", Value::List{"in " + link + "/.cache/a.png", ann}}});
  ASSERT_TRUE(StepUntil([&] { return Sent() == 1; }));
  EXPECT_EQ(Batch(0)["events"][0]["folders"], (Value::List{"in ~/.cache/a.png", "~"}));

  // A longer name like /home/anna only shares the beginning and stays. A quote is escaped in JSON,
  // so the folder has to be found in its escaped form. Neither / nor an empty folder may hide
  // anything, or unrelated paths would be changed.
  const char* const cases[][3] = {{"/home/ann/", "/home/ann/a, /home/anna/b, '/home/ann'", "~/a, /home/anna/b, '~'"},
                                  {"/home/a\"ö", "/home/a\"ö/b", "~/b"},
                                  {"/", "/home/ann", "/home/ann"},
                                  {"", "/home/ann", "/home/ann"}};
  for (const auto& [folder, text, sent] : cases) {
    EXPECT_EQ(Parse(DMUtils::HideHome(Engine::Json::Write(text), folder)).AsText(), sent) << folder;
  }
}

TEST_F(UploadTest, SendsARefusedItemSoManyTimesAndNoMore) {
  struct Case {
    int Status;
    size_t Times;
  };
  for (const auto& [status, times] : {Case{503, 7}, Case{404, 4}, Case{400, 1}, Case{422, 1}}) {
    SCOPED_TRACE(status);
    const std::string path = "/es" + std::to_string(status);
    const std::string mistake = DMUtils::GetEncryptContent("datalog validate data error: level", EsSecret);
    Server.Answer(path, TestSupport::HttpAnswer{.Status = status, .Body = status == 422 ? mistake : "no"});
    DMRecordUploader uploader;
    uploader.Init();
    uploader.AddUploadItem(Server.Address(path), EsSecret, {}, "{}", "ZkKit");
    // Two attempts more than expected: the first ones are each awaited, the last two find the item
    // given up and must send nothing. With 404 that makes six calls and four requests.
    for (size_t i = 0; i < times + 2; ++i) {
      std::atomic<bool> isAnswered = false;
      uploader.TryUploadNextAsync([&](bool, const std::string&) { isAnswered = true; });
      ASSERT_TRUE(i >= times || StepUntil([&] { return isAnswered.load(); }));
    }
    EXPECT_EQ(Sent(path), times);
  }
  // Status 422 comes last, so its decrypted explanation is the newest fault.
  EXPECT_EQ(Log.Faults().back(), "ArchDrummet - datalog validate data error: level||P3");
}

TEST_F(UploadTest, AnUnreachableServerCostsOnlyDelay) {
  StartThread();
  Server.Answer("/es", TestSupport::HttpAnswer{.Status = 503});
  for (int i = 0; i < 3; ++i) ZkRecordKit::Log("kept", {{"number", i}});
  ASSERT_TRUE(StepUntil([&] { return Sent() >= 1 && IsQuiet(); }));
  // The refusals themselves must not bring the next attempts.
  EXPECT_LE(Sent(), 3u);
  const size_t refused = Sent();

  Server.Answer("/es", TestSupport::HttpAnswer{});
  NewRun();
  StartThread();
  ZkRecordKit::Log("new", {});
  // The three kept events and the new one, each in a request of its own.
  ASSERT_TRUE(StepUntil([&] { return Sent() == refused + 4; }));
  EXPECT_EQ(CountEvents("fatal_error"), 0u);
}

TEST_F(UploadTest, AFaultOfStoringErrorsMakesNoFurtherOnes) {
  // Two records of a damaged file.
  const std::string header{1, 0, 0, 4, 0x30, 0x75, 2, 0, 0, 0, 2, 0, 0, 0, 0, 0};
  // Bytes 2 and 3 of the header give the slot size, low byte first: 4 * 256 = 1024. The 2048
  // letters therefore fill two slots.
  Write("data/DMFileLog/DevErrorKit.data", header + std::string(2048, 'x'));
  Server.Answer("/es", TestSupport::HttpAnswer{});
  StartThread();
  LogManager::LogFatal("one", nullptr, "Home", "P1");
  ASSERT_TRUE(StepUntil([&] { return Sent() == 1; }));
  EXPECT_GT(Log.Faults().size(), 1u);
  // With three errors to a batch, these two alone bring no request; one more stored error, made by
  // the fault itself, would.
  for (int i = 0; i < 2; ++i) LogManager::LogFatal("later", nullptr, "Home", "P1");
  EXPECT_TRUE(IsQuiet());
  EXPECT_EQ(Sent(), 1u);
}

TEST(CryptoTest, AgreesWithOthers) {
  // Fixed results catch a mistake that encoding and decoding share, which the round trips below
  // would miss.
  EXPECT_EQ(Crypto::HmacSha256("what do ya want for nothing?", "Jefe"),
            "5bdcc146bf60754e6a042426089575c75a003f089d2739839dec58b964ec3843");
  EXPECT_EQ(Crypto::ToBase64(Crypto::AesEcbEncrypt("{\"a\":1}", "0123456789abcdef")), "4Bu2yOikMUYfFkhodEsv7w==");
  // Lengths 0 to 3 go through each kind of Base64 padding, and 16 bytes fill a whole AES block.
  for (const std::string text : {"", "a", "ab", "abc", "0123456789abcdef"}) {
    EXPECT_EQ(Crypto::FromBase64(Crypto::ToBase64(text)), text);
    EXPECT_EQ(Crypto::AesEcbDecrypt(Crypto::AesEcbEncrypt(text, "0123456789abcdef"), "0123456789abcdef"), text);
  }
  EXPECT_THROW(Crypto::AesEcbEncrypt("a", "short"), std::invalid_argument);
  EXPECT_THROW(Crypto::FromBase64("a"), std::invalid_argument);
}
