/*
 * Checks where level templates are loaded from and how missing ones are fetched from a local HTTP
 * server. Files are looked up among the shipped ones and then on disk, while TemplateFileManager
 * keeps track of which ids exist. Downloads advance only while the frame loop is stepped, so the
 * tests pump frames until a result arrives. The last two tests check the order and number of the
 * requests made.
 */
#include <chrono>
#include <thread>

#include "engine/base/FrameLoop.h"
#include "foundation/download/QVDownloadManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/DataPersistHelper.h"
#include "game/core/level/LevelDownloader.h"
#include "game/core/level/LevelFixture.h"
#include "game/core/level/LevelPreDownloader.h"
#include "game/core/level/TemplateFilesDownloader.h"
#include "support/HttpServer.h"

namespace GameCore {
namespace {

class LevelFilesTest : public LevelTest {
 protected:
  // Runs before the members are destroyed, so the downloads are dropped while Server is still
  // there.
  ~LevelFilesTest() override { Foundation::QVDownloadManager::Reset(); }

  // Has no time limit: a downloader that never leaves Ongoing hangs the test.
  static void Finish(const TemplateFilesDownloader& downloader) {
    while (downloader.GetStatus() == TemplateFilesDownloader::Status::Ongoing) Frame();
  }
  static void Frame() {
    Engine::FrameLoop::Instance().Step(0.001);
    // Gives the server and the transfers time to work between two steps.
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  static bool Exists(const std::string& id) { return TemplateFileManager::Instance().TemplateFileExist(id); }
  std::vector<std::string> Asked() const {
    std::vector<std::string> paths;
    for (const auto& request : Server.Requests()) paths.push_back(request.Path);
    return paths;
  }

  TestSupport::HttpServer Server;
};

TEST_F(LevelFilesTest, ShippedFilesComeFirstThenDownloadedOnes) {
  Ship("AllTemplates.json", R"({"Templates": ["both"]})");
  Ship("both_m.bytes", FileOf("shipped"));
  for (const char* id : {"both", "disk"}) {
    // The id inside the file differs from the name it is stored under, so TemplateId tells below
    // which copy was loaded.
    Engine::Files::WriteSafely(DataPersistHelper::GetDiskFullPathWithTemplateId(id), FileOf("downloaded"));
  }

  EXPECT_EQ(DataPersistHelper::LoadTileLevelPlayData("both")->TemplateId, "shipped");
  EXPECT_EQ(DataPersistHelper::LoadTileLevelPlayData("disk")->TemplateId, "downloaded");
  EXPECT_EQ(DataPersistHelper::LoadTileLevelPlayData("none"), nullptr);
  // An id with a path in it is refused, although "disk" itself can be loaded.
  EXPECT_EQ(DataPersistHelper::LoadTileLevelPlayData("../VelmoraLevelData/disk"), nullptr);
  EXPECT_TRUE(Exists("both") && Exists("disk"));
  EXPECT_FALSE(Exists("none") || Exists("../VelmoraLevelData/disk"));

  for (const char* useless : {"<html>", ""}) {
    Engine::Files::WriteSafely(DataPersistHelper::GetDiskFullPathWithTemplateId("broken"), useless);
    // The file was written past the manager, which has to forget what it knew. It then says yes,
    // since it looks only at whether the file is there, not at what it holds.
    TemplateFileManager::Instance().Reset();
    EXPECT_TRUE(Exists("broken"));
    EXPECT_EQ(DataPersistHelper::LoadOrDiscard("broken", "no level", "test", "P1"), nullptr);
    EXPECT_FALSE(Exists("broken")) << "it must be fetched again";
  }
  // With the shipped copy unreadable, loading goes on to the downloaded one.
  Ship("both_m.bytes", "<html>");
  EXPECT_EQ(DataPersistHelper::LoadTileLevelPlayData("both")->TemplateId, "downloaded");
}

TEST_F(LevelFilesTest, WhatTheLevelToolsSaveCanBePlayedAtOnce) {
  // Asking first makes the manager answer no once, so the yes after saving shows that saving
  // corrects this.
  EXPECT_FALSE(Exists("new"));
  LevelSaveData board = LevelSaveData::Decode(FileOf("new"));
  EXPECT_TRUE(DataPersistHelper::SaveLevelDataToResources("new", board));
  EXPECT_TRUE(Exists("new"));
  TemplateFileManager::Instance().Reset();
  EXPECT_TRUE(Exists("new")) << "also after the next start";
  // A board without level data is not saved, and neither is one whose id leads out of the folder.
  board.LevelData.clear();
  EXPECT_FALSE(DataPersistHelper::SaveLevelDataToResources("new", board));
  EXPECT_FALSE(DataPersistHelper::SaveLevelDataToResources("../new", LevelSaveData::Decode(FileOf("new"))));

  const auto fetch = [this](const std::string& id) {
    std::optional<bool> answer;
    LevelDownloader::RemotePath = Server.Address("/test");
    LevelDownloader(id).DownLoad([&](bool isSuccess) { answer = isSuccess; });
    while (!answer) Frame();
    return *answer;
  };
  Server.Answer("/test/new_m.bytes", {.Body = "<html>no level</html>"});
  Server.Answer("/test/other_m.bytes", {.Body = FileOf("other")});
  // A page that is no level counts as a failure and must not replace the file saved above, which
  // the next line loads.
  EXPECT_FALSE(fetch("new"));
  EXPECT_EQ(DataPersistHelper::LoadTileLevelPlayData("new")->TemplateId, "new");
  EXPECT_TRUE(fetch("other"));
  EXPECT_TRUE(Exists("other"));
}

TEST_F(LevelFilesTest, FailedDownloadsHaveASecondTryAfterAllOthers) {
  Config.Set("level_template_release_base_url", Server.Address("/levels"));
  Server.Answer("/levels/page_m.bytes", {.Body = "<html>no level</html>"});
  Server.Answer("/levels/good_m.bytes", {.Body = FileOf("good")});

  TemplateFilesDownloader downloader("test");
  // The second "page" is already queued and "a/b" is no valid id, so three files remain to be
  // fetched.
  for (const char* id : {"page", "gone", "good", "page", "a/b"}) downloader.TryEnqueue(id);
  downloader.Start();
  Finish(downloader);

  const std::string page = "/levels/page_m.bytes", gone = "/levels/gone_m.bytes", good = "/levels/good_m.bytes";
  // The two failures come again only after "good" has had its turn, and each of them once.
  EXPECT_EQ(Asked(), (std::vector{page, gone, good, page, gone}));
  EXPECT_TRUE(Exists("good"));
  EXPECT_FALSE(Exists("page") || Exists("gone"));
  EXPECT_EQ(Engine::Files::ReadText(DataPersistHelper::GetDiskFullPathWithTemplateId("page")), std::nullopt);

  downloader.TryEnqueue("gone");
  downloader.Start();
  Finish(downloader);
  EXPECT_EQ(Server.Requests().size(), 6u) << "one more try, without a retry";
}

TEST_F(LevelFilesTest, TheNextLevelsAreFetchedWithAllTheirAlternatives) {
  Config.Set("level_template_release_base_url", Server.Address("/"));
  MakeTables({"L1", "L2", "L3|L4|", "L5"});
  List[3].DDALevelId1 = "L6";
  List[3].DDALevelId2 = "unknown";
  const LevelTables tables = Tables();
  for (int i = 1; i <= 6; ++i) {
    Server.Answer("/t" + std::to_string(i) + "_m.bytes", {.Body = FileOf("t")});
  }
  LevelPreDownloader preDownloader;
  preDownloader.Init(tables);
  // Row three gives t3 and t4, and row four gives t5 and its alternative t6. The empty id after
  // the last bar and "unknown" lead to no request, and rows one and two are left out.
  preDownloader.PreDownloadTemplateFiles(5, 2);
  // The fourth request is seen before its file is on disk, so both are waited for. The reset makes
  // the manager look again instead of repeating an earlier no.
  while (Server.Requests().size() < 4 || !Exists("t6")) {
    Frame();
    TemplateFileManager::Instance().Reset();
  }
  EXPECT_EQ(Asked(), (std::vector<std::string>{"/t3_m.bytes", "/t4_m.bytes", "/t5_m.bytes", "/t6_m.bytes"}));
}

}  // namespace
}  // namespace GameCore
