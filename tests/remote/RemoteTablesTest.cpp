/*
 * Runs the manager of downloaded tables against a scripted HTTP server and checks which text each
 * table would be read with. Three sets compete: the one shipped under InitConfig, the saved one
 * under Disk and a fetched one waiting under Temp. Start makes a new manager over the same stored
 * files, Refresh asks for an update during a run, and SaveUpdateData turns the waiting set into
 * the saved one. Texts carry their version, so "a10 b12" names the source of both tables. The last
 * tests cover unpacking the shipped archive and the zip reader.
 */
#include "TableHost.h"
#include "remote/config/ConfigUnzipUtil.h"
#include "remote/config/QVConfigPathUtil.h"
#include "remote/config/QVRemoteBaseMgr.h"
#include "remote/config/QVRemoteConfigZipDownloader.h"
#include "remote/config/ZipReader.h"

using namespace Remote;
using Foundation::QVPreferences;
using Status = SubmoduleInitStatus;

namespace {

class RemoteTablesTest : public RemoteFixture {
 protected:
  // What the game ships: version 10 of two tables.
  RemoteTablesTest() {
    const Texts shipped{{"config_a", "a10"}, {"config_b", "b10"}};
    Write("data/InitConfig/RemoteCSV/Config/config_index.json", Index(10, shipped));
    for (const auto& [name, text] : shipped) Write("data/InitConfig/RemoteCSV/Config/" + name + ".csv", text);
  }

  // The index is made from the same texts as the archives, so the digests match. A test that wants
  // a mismatch calls ServeTable afterwards with another text.
  void Serve(int version, const Texts& tables) {
    Server.Answer("/config/1.0.0/config_index.json", TestSupport::HttpAnswer{.Body = Index(version, tables)});
    for (const auto& [name, text] : tables) ServeTable(name, text);
  }
  void ServeTable(const std::string& name, const std::string& text) {
    const std::string zip = Zip(Folder / "host.zip", {{name + ".csv", text}});
    Server.Answer("/config/1.0.0/" + name + ".zip", TestSupport::HttpAnswer{.Body = zip});
  }

  enum class Kind { FirstInstall, Upgrade, Usual };

  // Starts a new run's manager; its status when it has reported.
  Status Start(Kind kind) {
    _manager.emplace();
    std::optional<Status> reported;
    _manager->Init(kind == Kind::FirstInstall, kind == Kind::Upgrade, false, [&](Status status) { reported = status; });
    StepUntil([&] { return reported.has_value(); });
    return reported.value_or(Status::Unknown);
  }

  // This path has no callback here, so the result is read from the stored code. Fail counts as not
  // finished yet: an update that does fail is returned only after StepUntil has used up its steps,
  // at least five seconds.
  Status Refresh() {
    const size_t before = IndexRequests();
    _manager->ApxInitFinished();
    StepUntil([&] { return IndexRequests() > before && UpdateCode() != Status::Fail; });
    return UpdateCode();
  }
  size_t IndexRequests() const { return Server.Requests("/config/1.0.0/config_index.json").size(); }
  static Status UpdateCode() {
    return static_cast<Status>(QVPreferences::GetInt("QVRemoteConfigMgrUpdateCodeKey", -1));
  }

  // What the entry would parse, "a10 b10".
  std::string Tables() const {
    std::string texts;
    for (const auto& [name, path] : _manager->GetAllConfigCsvPaths({"config_a", "config_b"})) {
      texts += (texts.empty() ? "" : " ") + Engine::Files::ReadText(path).value_or("-");
    }
    return texts;
  }

  std::optional<QVRemoteConfigMgr> _manager;
};

}  // namespace

TEST_F(RemoteTablesTest, AFirstInstallTakesNewTablesAtOnceAndKeepsThem) {
  Serve(11, {{"config_a", "a11"}, {"config_b", "b10"}, {"config_unknown", "x"}});
  EXPECT_EQ(Start(Kind::FirstInstall), Status::SuccessUpdated);
  EXPECT_EQ(Server.Requests().size(), 2u);  // the index and the one changed table
  EXPECT_EQ(Tables(), "a11 b10");
  // The new texts can already be read, but the version moves from 10 to 11 only when they are
  // saved.
  EXPECT_EQ(_manager->GetVersion(), 10);
  _manager->SaveUpdateData(true);
  EXPECT_EQ(Tables(), "a11 b10");
  EXPECT_EQ(_manager->GetVersion(), 11);
  EXPECT_FALSE(std::filesystem::exists(Folder / "data/RemoteCSV/Config/Temp"));

  EXPECT_EQ(Start(Kind::Usual), Status::SuccessNotUpdate);
  EXPECT_EQ(_manager->GetVersion(), 11);
  // An upgrade goes back to the tables of the package, although version 11 had been saved and is
  // still on the host.
  EXPECT_EQ(Start(Kind::Upgrade), Status::SuccessNotUpdate);
  EXPECT_EQ(Tables(), "a10 b10");
}

TEST_F(RemoteTablesTest, ALaterUpdateWaitsForTheNextLaunch) {
  // The version decides, not the text: with 10 on both sides a differing digest fetches nothing.
  Serve(10, {{"config_a", "other"}});
  EXPECT_EQ(Start(Kind::FirstInstall), Status::SuccessNotUpdate);
  Serve(12, {{"config_a", "a12"}, {"config_b", "b12"}});
  EXPECT_EQ(Refresh(), Status::SuccessUpdated);
  EXPECT_EQ(Start(Kind::Usual), Status::SuccessUpdated);
  EXPECT_EQ(Tables(), "a12 b12");
}

TEST_F(RemoteTablesTest, AFailedUpdateChangesNothing) {
  // Promises the digest of a11. The last case serves a12 under it, so only the check after the
  // download can fail.
  const std::string good = Index(11, {{"config_a", "a11"}});
  struct Case {
    const char* Name;
    TestSupport::HttpAnswer Index;
    std::string Table;
    const char* Fault;
  };
  const Case cases[] = {
      {"no index", {.Status = 404}, "", ""},
      {"a broken host", {.Status = 500}, "", "download json fail"},
      {"no JSON", {.Body = "<html>"}, "", "ParseIndexJsonModel fail"},
      {"no data", {.Body = "{}"}, "", "ParseIndexJsonModel error"},
      {"an older one", {.Body = Index(9, {})}, "", "IndexJson版本低 config_index  10  9"},
      {"another text", {.Body = good}, "a12", "md5校验失败: config_a.csv"},
  };
  for (const Case& test : cases) {
    SCOPED_TRACE(test.Name);
    Server.Answer("/config/1.0.0/config_index.json", test.Index);
    ServeTable("config_a", test.Table);
    EXPECT_EQ(Start(Kind::FirstInstall), Status::Fail);
    EXPECT_EQ(Tables(), "a10 b10");
    // Faults pile up over the cases, which works because each expected text belongs to one case
    // alone. An empty text skips the check, so for a missing index no fault is demanded.
    EXPECT_TRUE(!*test.Fault || std::any_of(Log.Faults().begin(), Log.Faults().end(), [&](const std::string& fault) {
      return fault.find(test.Fault) != std::string::npos;
    }));
  }
}

TEST_F(RemoteTablesTest, AnAbandonedVersionLeavesNothingBehind) {
  Serve(11, {{"config_a", "a11"}, {"config_b", "b11"}});
  ServeTable("config_b", "damaged");
  EXPECT_EQ(Start(Kind::FirstInstall), Status::Fail);
  // Version 12 has config_a back at the shipped text, so it needs no download. Had a11 stayed in
  // the waiting folder, it could be taken for part of version 12.
  Serve(12, {{"config_a", "a10"}, {"config_b", "b12"}});
  EXPECT_EQ(Refresh(), Status::SuccessUpdated);
  Start(Kind::Usual);
  _manager->SaveUpdateData(true);
  EXPECT_EQ(Tables(), "a10 b12");
}

TEST_F(RemoteTablesTest, DamagedFilesAreReadFromTheNextBestSetAndFetchedAnew) {
  const std::string folder = "data/RemoteCSV/Config/";
  Serve(11, {{"config_a", "a11"}, {"config_b", "b11"}});
  struct Case {
    const char* File;
    const char* Text;
    const char* Tables;
  };
  // An emptied table loses only itself: config_a comes from the package and config_b from the
  // saved set. Without a readable index the whole saved set is passed over, so both come from the
  // package.
  for (const Case& test : {Case{"Disk/config_a.csv", "", "a10 b11"}, Case{"Disk/config_index.json", "", "a10 b10"},
                           Case{"Disk/config_index.json", "{\"Data\": {", "a10 b10"}}) {
    SCOPED_TRACE(test.File);
    EXPECT_EQ(Start(Kind::FirstInstall), Status::SuccessUpdated);
    _manager->SaveUpdateData(true);
    Write(folder + test.File, test.Text);
    EXPECT_EQ(Start(Kind::Usual), Status::SuccessNotUpdate);
    EXPECT_EQ(Tables(), test.Tables);
    // The host still has 11, the version saved here; this refresh must fetch because of the
    // damage, and the one at the end of the loop must find nothing left to do.
    EXPECT_EQ(Refresh(), Status::SuccessUpdated);
    Start(Kind::Usual);
    _manager->SaveUpdateData(true);
    EXPECT_EQ(Tables(), "a11 b11");
    EXPECT_EQ(Refresh(), Status::SuccessNotUpdate);
  }

  Serve(12, {{"config_a", "a12"}, {"config_b", "b12"}});
  EXPECT_EQ(Refresh(), Status::SuccessUpdated);
  // Now the waiting set is damaged instead. It is given up as a whole, config_a included, and the
  // saved version 11 goes on.
  Write(folder + "Temp/config_b.csv", "b");
  EXPECT_EQ(Start(Kind::Usual), Status::Fail);
  EXPECT_EQ(Tables(), "a11 b11");
  EXPECT_EQ(Refresh(), Status::SuccessUpdated);
  Start(Kind::Usual);
  EXPECT_EQ(Tables(), "a12 b12");
}

TEST_F(RemoteTablesTest, AnUpdatesUnreadableTableLeavesTheFormerOne) {
  Serve(11, {{"config_a", "a11"}, {"config_b", "b11"}});
  Start(Kind::FirstInstall);
  _manager->SaveUpdateData(true);
  Serve(12, {{"config_a", "a12"}, {"config_b", "b12"}});
  Refresh();
  Start(Kind::Usual);
  std::string path = _manager->GetAllConfigCsvPaths({"config_a"}).At("config_a");
  std::string texts;
  // Acts as a reader that rejects a12: each round names the path that failed and gets the next
  // older one. Leaving the loop at a11 makes that the accepted file, which the save below keeps
  // for config_a beside b12 of version 12.
  for (; !path.empty(); path = _manager->ReplaceCsvPath("config_a", path)) {
    texts += Engine::Files::ReadText(path).value() + " ";
    if (texts == "a12 a11 ") break;  // this one can be read
  }
  EXPECT_EQ(texts, "a12 a11 ");
  _manager->SaveUpdateData(true);
  EXPECT_EQ(Start(Kind::Usual), Status::SuccessNotUpdate);
  EXPECT_EQ(Tables(), "a11 b12");
  EXPECT_EQ(_manager->GetVersion(), 12);
}

TEST_F(RemoteTablesTest, ANewPackageReplacesAnOlderDownload) {
  Serve(11, {{"config_a", "a11"}, {"config_b", "b10"}});
  Start(Kind::FirstInstall);
  _manager->SaveUpdateData(true);
  // The package moves to 12 while the saved download is still 11.
  Write("data/InitConfig/RemoteCSV/Config/config_index.json", Index(12, {{"config_a", "a12"}, {"config_b", "b10"}}));
  Write("data/InitConfig/RemoteCSV/Config/config_a.csv", "a12");
  Start(Kind::Usual);
  EXPECT_EQ(Tables(), "a12 b10");
  EXPECT_EQ(_manager->GetVersion(), 12);
}

TEST_F(RemoteTablesTest, AHostCannotChooseFolders) {
  const std::string outside = "../../../outside";
  // The odd name has to be in the shipped index too; otherwise it would be left out as an unknown
  // table, as in the first test, and its path would never be judged.
  Write("data/InitConfig/RemoteCSV/Config/config_index.json", Index(10, {{"config_a", "a10"}, {outside, "x"}}));
  Serve(11, {{"config_a", "a11"}, {outside, "y"}});
  const std::string zip = Zip(Folder / "host.zip", {{"config_a.csv", "a11"}, {"../../outside.csv", "y"}});
  Server.Answer("/config/1.0.0/config_a.zip", TestSupport::HttpAnswer{.Body = zip});
  EXPECT_EQ(Start(Kind::FirstInstall), Status::SuccessUpdated);
  EXPECT_EQ(Server.Requests().size(), 2u);
  for (const auto& file : std::filesystem::recursive_directory_iterator(Folder / "")) {
    EXPECT_NE(file.path().filename(), "outside.csv") << file.path();
  }
}

TEST_F(RemoteTablesTest, OnlyOneRequestRunsAtATime) {
  Server.Answer("/config/1.0.0/config_index.json", TestSupport::HttpAnswer{.Body = Index(10, {}), .DelaySeconds = 0.2});
  _manager.emplace();
  int reports = 0;
  _manager->Init(true, false, false, [&](Status) { ++reports; });
  // Comes while the delayed answer to Init is still on its way, so it must not send a second
  // request.
  _manager->ApxInitFinished();
  ASSERT_TRUE(StepUntil([&] { return reports > 0; }));
  EXPECT_EQ(IndexRequests(), 1u);
}

TEST_F(RemoteTablesTest, TheShippedArchiveIsUnpackedOnceForEachVersion) {
  const auto ship = [&](const std::string& text) {
    Zip(Folder / "package/config/RemoteCSV.zip", {{"Config/a.csv", text}});
  };
  const auto unpack = [] {
    QVRemoteConfigZipDownloader::DownloadRemoteCSVZip([] { ConfigUnzipUtil::UnzipRemoteConfigZipToFolder(); });
  };
  const auto unpacked = [] {
    return Engine::Files::ReadText(QVConfigPathUtil::GetInitCsvFilePath("RemoteCSV/Config", "a", "csv")).value_or("-");
  };
  EXPECT_THROW(unpack(), std::runtime_error);  // nothing ships

  ship("one");
  unpack();
  EXPECT_EQ(unpacked(), "one");
  EXPECT_FALSE(QVRemoteConfigZipDownloader::ShouldDownload("RemoteCSV.zip"));
  EXPECT_FALSE(ConfigUnzipUtil::ShouldUnzip("RemoteCSV.zip"));

  // A new version whose copy fails at first goes on with the old tables, and takes its own at the next launch.
  Engine::DeviceProfile profile;
  profile.AppVersion = "1.1.0";
  Foundation::QVFAppInfo::Reset();
  Engine::DeviceProfile::SetCurrent(profile);
  std::filesystem::remove(Folder / "package/config/RemoteCSV.zip");
  // The copy fails as in the first call, but tables are there now, so nothing is thrown. The new
  // version must not be marked as done either, or "two" would not arrive below.
  unpack();
  EXPECT_EQ(unpacked(), "one");
  ship("two");
  unpack();
  EXPECT_EQ(unpacked(), "two");

  // Later starts mend what has been damaged.
  const std::string table = QVConfigPathUtil::GetInitCsvFilePath("RemoteCSV/Config", "a", "csv");
  Engine::Files::WriteSafely(table, "");
  unpack();
  EXPECT_EQ(unpacked(), "two");
  std::filesystem::remove(table);
  unpack();
  EXPECT_EQ(unpacked(), "two");
  Write("data/InitConfig/RemoteCSV.zip", "no archive");
  // The damaged copy is noticed and reported, while the unpacked tables stay; the next call takes
  // a new copy from the package.
  EXPECT_THROW(unpack(), std::runtime_error);
  EXPECT_EQ(unpacked(), "two");
  unpack();
  EXPECT_FALSE(QVRemoteConfigZipDownloader::ShouldDownload("RemoteCSV.zip"));
}

TEST(ZipReaderTest, RefusesEntriesThatLeaveTheFolder) {
  const TestSupport::TestFolder folder;
  // Texts is sorted, so the entry that climbs out comes first in the archive. The refusal has to
  // cover the whole archive: skipping that entry would leave good.csv in the target.
  Zip(folder / "bad.zip", {{"good.csv", "a"}, {"../outside.csv", "b"}});
  EXPECT_THROW(ZipReader::ExtractAll(folder / "bad.zip", folder / "target"), std::runtime_error);
  EXPECT_FALSE(std::filesystem::exists(folder / "outside.csv"));
  EXPECT_FALSE(std::filesystem::exists(folder / "target/good.csv"));
}

TEST(ZipReaderTest, RefusesFilesThatNoTableIs) {
  const TestSupport::TestFolder folder;
  // One byte over the limit. Not even the target folder may appear, so the refusal has to come
  // before anything is written.
  Zip(folder / "bomb.zip", {{"a.csv", std::string(ZipReader::LargestFile + 1, 'a')}});
  EXPECT_THROW(ZipReader::ExtractOne(folder / "bomb.zip", "a.csv", folder / "target"), std::runtime_error);
  EXPECT_FALSE(std::filesystem::exists(folder / "target"));
}
