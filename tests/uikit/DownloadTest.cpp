/*
 * Checks that downloads, alone or in a group, end once with the right result, against a local
 * server and in a temporary folder. The fixture writes down finished files and the group's end in
 * one string, so that a test can compare what happened and in which order. Downloads move on with
 * the frames, so tests step these until a condition holds. A last test covers the stream that
 * scrambles files on disk.
 */
#include <gtest/gtest.h>

#include <chrono>
#include <fstream>
#include <thread>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/web/WebCall.h"
#include "foundation/download/QVDownloadManager.h"
#include "support/FaultRecorder.h"
#include "support/HttpServer.h"
#include "support/TestFolder.h"
#include "uikit/download/AbFileStream.h"
#include "uikit/download/GroupFileDownloader.h"
#include "uikit/download/StreamFileHelper.h"
#include "uikit/helpers/PaintUtils.h"

namespace UiKit {
namespace {

using TestSupport::HttpAnswer;

class DownloadTest : public testing::Test {
 protected:
  DownloadTest() {
    for (const std::string path : {"/a", "/b", "/c"}) Server.Answer(path, HttpAnswer{.Body = path + " is here"});
    Server.Answer("/missing", HttpAnswer{.Status = 404});
    Server.Answer("/silent", HttpAnswer{.DelaySeconds = 30});
    // Comes in 10 pieces of 100 bytes, about 0.2 seconds in all, so that other files can finish or
    // fail in the meantime.
    Server.Answer("/slow", HttpAnswer{.Body = std::string(1'000, 's'), .PieceBytes = 100, .PieceSeconds = 0.02});
  }
  ~DownloadTest() override { Foundation::QVDownloadManager::Reset(); }

  // The path serves as the item's name, as the address on the server and, without its slash, as
  // the file name. A finished file adds its path to Heard.
  GroupFileDownloader::Item File(const std::string& path, bool isRequired = true, int64_t kilobytes = 10,
                                 int noResponse = 0) {
    return std::make_shared<DownloadItem>(path,
                                          std::make_shared<FileDownloader>(
                                              Server.Address(path), Folder / path.substr(1), 0, noResponse,
                                              [this, path] { Heard += path; }, nullptr, nullptr),
                                          kilobytes, isRequired);
  }
  void Start(const std::vector<GroupFileDownloader::Item>& items) {
    for (const auto& item : items) Group.AddItem(item);
    Group.StartDownload();
  }
  void FramesUntil(const std::function<bool()>& condition) {
    while (!condition()) {
      Engine::FrameLoop::Instance().Step(0.001);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
  }
  void FramesUntilTheEnd() {
    FramesUntil([this] { return Group.Status() != DownloadStatus::Loading; });
    for (int i = 0; i < 20; ++i) Engine::FrameLoop::Instance().Step(0.001);  // a second end would show
  }
  bool Has(const std::string& name) const { return std::filesystem::exists(Folder / name); }

  TestSupport::TestFolder Folder;
  TestSupport::HttpServer Server;
  std::string Heard;
  std::vector<int> Percents;
  // Declared last and so destroyed first, while the strings, server and folder that its downloads
  // use still exist.
  GroupFileDownloader Group{[this] { Heard += " success"; }, [this](const std::string&) { Heard += " failure"; },
                            [this](int percent) { Percents.push_back(percent); }};
};

TEST_F(DownloadTest, AGroupReportsOneEnd) {
  // A plain file takes the name of the folder that blocked() wants to write into, so that download
  // cannot even open its target.
  std::ofstream(Folder / "blocked") << "a file where a folder is needed";
  const auto blocked = [&](bool isRequired) {
    auto item = File("/a", isRequired);
    item->FileDownloader->SetUrl(Server.Address("/blocked"), Folder / "blocked/file");
    return item;
  };
  const auto empty = [](bool isRequired) { return std::make_shared<DownloadItem>("none", nullptr, 1, isRequired); };
  const struct {
    const char* Name;
    std::vector<GroupFileDownloader::Item> Items;
    std::string End;
  } cases[] = {{"nothing to do", {}, "success"},
               {"all come", {File("/a"), File("/b")}, "success"},
               {"an optional one fails", {File("/missing", false), File("/slow")}, "success"},
               {"the last one is optional and fails", {File("/a"), File("/missing", false)}, "success"},
               {"a required one fails", {File("/slow", false), File("/missing")}, "failure"},
               {"a server is silent", {File("/a"), File("/silent", true, 10, 1)}, "failure"},
               {"the first cannot even start", {blocked(false), File("/c")}, "success"},
               {"a required one cannot even start", {blocked(true), File("/b"), File("/c")}, "failure"},
               {"an optional one has no download", {empty(false)}, "success"},
               {"a required one has no download", {File("/slow"), empty(true)}, "failure"},
               {"one file twice, without sizes", {File("/a", true, 0), File("/a", true, 0)}, "success"}};
  // The same group runs through the cases one after another, so each also shows that it can be
  // filled again after the end before it.
  for (const auto& [name, items, end] : cases) {
    Heard.clear();
    Start(items);
    FramesUntilTheEnd();
    // Heard reads like "/a/b success", and the part after the first space is the end. A second end
    // would make it "success success" and fail.
    EXPECT_EQ(Heard.substr(Heard.find(' ') + 1), end) << name;
    EXPECT_EQ(Group.Status(), end == "success" ? DownloadStatus::Success : DownloadStatus::Failed) << name;
    for (const auto& item : items) {
      EXPECT_TRUE(end == "failure" || !item->Required || Has(item->Name.substr(1))) << name;
    }
  }
}

TEST_F(DownloadTest, SizesWeighTheProgress) {
  const auto small = File("/silent", true, 20);
  const auto large = File("/slow", true, 80);
  Start({small, large});
  // Drops what the start itself reported. No frame is stepped afterwards, so just the two calls
  // made by hand count.
  Percents.clear();
  small->FileDownloader->ProgressCallbacks(*small->FileDownloader, 50);
  large->FileDownloader->ProgressCallbacks(*large->FileDownloader, 100);
  // The sizes add up to 100: half of 20 gives 10, and the whole of 80 on top gives 90.
  EXPECT_EQ(Percents, (std::vector<int>{10, 90}));
}

TEST_F(DownloadTest, AGroupIsFilledAnewWithTheSameFilesInOneCall) {
  Start({File("/slow"), File("/b")});
  // Waits until something has arrived, so that the group is taken down in the middle of its
  // downloads.
  FramesUntil([&] { return !Percents.empty() && Percents.back() > 5; });
  Heard.clear();
  Group.DestroyDownloadManager();
  EXPECT_EQ(Group.Status(), DownloadStatus::Idle);
  Start({File("/slow"), File("/b")});
  FramesUntilTheEnd();
  EXPECT_EQ(Heard, "/b/slow success");
  // The second download writes to the same path as the one broken off, and none of the old bytes
  // may be left over.
  EXPECT_EQ(Engine::Files::ReadText(Folder / "slow"), std::string(1'000, 's'));

  const auto item = File("/a");
  for (int round = 0; round < 2; ++round) {
    Start({item});
    FramesUntilTheEnd();
  }
  // An item that has already finished is fetched again when it is added a second time.
  EXPECT_EQ(Server.Requests("/a").size(), 2u);
}

TEST_F(DownloadTest, AGroupIsFilledAnewInsideItsOwnEnd) {
  int rounds = 0;
  std::unique_ptr<GroupFileDownloader> group;
  const auto start = [&] {
    group->AddItem(File("/a"));
    group->StartDownload();
  };
  // The end callback first refills the group that is calling it and at last destroys it. The start
  // below and two refills make three requests.
  group = std::make_unique<GroupFileDownloader>([&] { ++rounds < 3 ? start() : group.reset(); }, nullptr, nullptr);
  start();
  FramesUntil([&] { return !group; });
  EXPECT_EQ(Server.Requests("/a").size(), 3u);
}

TEST_F(DownloadTest, AFailingActionOfAFileKeepsTheGroupFromNothing) {
  TestSupport::FaultRecorder recorder;
  const auto item =
      std::make_shared<DownloadItem>("a",
                                     std::make_shared<FileDownloader>(
                                         Server.Address("/a"), Folder / "a", 0, 0,
                                         []() -> void { throw std::runtime_error("broken"); }, nullptr, nullptr),
                                     1, true);
  Start({item});
  FramesUntilTheEnd();
  // The throwing action counts as one fault, yet the file has arrived, so the group still
  // succeeds. This item adds no name of its own.
  EXPECT_EQ(Heard, " success");
  EXPECT_EQ(recorder.Faults().size(), 1u);
}

TEST_F(DownloadTest, FilesThatShippedAreCopiedFromThePackage) {
  // Must be set before the config is read, as the config lies in the package too.
  Engine::Folders::SetPackage(Folder / "package");
  Engine::Files::WriteSafely(Folder / "package/resources/BellwortBase/LocalConfig/stream_files_json.json",
                             R"({"MainStory": {"scene01_bg": "story", "intro": "story"}})");
  Engine::Files::WriteSafely(Folder / "package/content/story/scene01/scene01_bg", "a picture");
  const auto& files = StreamFileHelper::GetConfig().MainStory;
  // The folder is the part of the name before the underscore: scene01_bg lies in story/scene01,
  // while intro, which has none, lies in story/intro.
  EXPECT_EQ(files.at("intro"), Engine::FileAddress(Folder / "package/content/story/intro/intro"));
  const auto item = File("/a");
  item->FileDownloader->SetUrl(files.at("scene01_bg"), Folder / "bg");
  Start({item});
  FramesUntilTheEnd();
  EXPECT_EQ(Engine::Files::ReadText(Folder / "bg"), "a picture");
  Engine::Folders::SetPackage({});
}

TEST(AbFileStream, ScramblesWhatItWritesAndNothingElse) {
  TestSupport::TestFolder folder;
  const std::string path = folder / "bundle";
  const uint8_t key = PaintUtils::GetHashByte("101");
  const std::string plain = "a bundle of pictures";
  {
    AbFileStream file(path, key, Foundation::FileMode::Create);
    file.Write(plain);
    file.Write(plain);
    // The text is 20 characters long, so this overwrites "bundle" in the first copy and leaves the
    // second as it was. The scope then closes the file before it is read.
    file.Seek(2);
    file.Write(std::string_view("BUNDLE"));
  }
  EXPECT_EQ(Engine::Files::ReadText(path)->find("bundle"), std::string::npos);
  AbFileStream file(path, key, Foundation::FileMode::Open, FileAccess::Read);
  EXPECT_EQ(file.Length(), 40);
  std::string buffer(44, '-');
  file.Seek(20);
  // Asks for 41 bytes where 20 are left. Starting at 1 in a buffer of 44, these leave one dash
  // before and 23 behind, which shows that nothing else was touched.
  EXPECT_EQ(file.Read(std::span(buffer).subspan(1, 41)), 20u);
  EXPECT_EQ(buffer, "-" + plain + std::string(23, '-'));
  file.Seek(0);
  file.Read(std::span(buffer).first(8));
  // Bytes rewritten in the middle must unscramble together with their older neighbours, so the
  // scrambling may not depend on the order of the writes.
  EXPECT_EQ(buffer.substr(0, 8), "a BUNDLE");
  EXPECT_THROW(AbFileStream(folder / "none", key, Foundation::FileMode::Open), std::runtime_error);
}

}  // namespace
}  // namespace UiKit
