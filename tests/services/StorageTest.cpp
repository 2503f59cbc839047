/*
 * Checks the store of values under dotted paths and the tables of objects beside it. A set changes
 * memory and goes to a journal in a database file; after a number of sets a JSON snapshot takes
 * the journal's place. A start reads the snapshot and then the later journal rows. The tests
 * therefore work in rounds of setting, restarting and reading again, some with the files cut,
 * encrypted or replaced in between. Since destroying the router finishes queued writes, files are
 * touched only after that.
 */
#include <gmock/gmock.h>

#include <thread>

#include "engine/base/Json.h"
#include "framework/data/settings/InfrastructureConfigMgr.h"
#include "services/storage/AesStringCrypto.h"
#include "services/storage/Storage.h"
#include "services/storage/StorageService.h"
#include "support/FaultRecorder.h"
#include "support/TestFolder.h"

using namespace Services;
using testing::Contains;
using testing::HasSubstr;

namespace {

namespace fs = std::filesystem;

struct Boat {
  int Id = 0;
  std::string Name;
  bool IsAfloat = true;

  static void Describe(Engine::TypeBuilder<Boat>& type) {
    // The key names the row for update and delete. As DescribeTable makes it automatic, an insert
    // takes the number from the database and writes it back into the object.
    type.Member("Id", &Boat::Id).Alias("id").Key();
    type.Member("Name", &Boat::Name).Alias("name");
    type.Member("IsAfloat", &Boat::IsAfloat).Alias("is_afloat");
  }
  static void DescribeTable(Foundation::TableInfo& table) {
    table.Name = "boats";
    table.Rules = {{"id", {.IsAutomatic = true}}};
  }
};

class StorageTest : public testing::Test {
 protected:
  // The store as the next start of the program finds it.
  void Restart(const std::string& key = std::string(32, 'k')) {
    Bus = std::make_unique<Router>();  // waits for what is queued
    // An empty key means plain files. Passing a null crypto differs from leaving the argument out,
    // in which case the service takes the key of the build.
    const auto crypto = key.empty() ? nullptr : std::make_shared<AesStringCrypto>(key, std::string(16, 'i'));
    Bus->Use("storage://", std::make_shared<StorageService>(File, crypto));
  }
  void Set(const std::string& path, const Services::Value& value) { Storage::Set(path, value, *Bus); }
  std::string Get(const std::string& path) { return Storage::Get(path, *Bus).ToJson(); }

  TestSupport::TestFolder Folder;
  TestSupport::FaultRecorder Faults;
  const std::string File = Folder / "new/store";
  std::unique_ptr<Router> Bus;
};

}  // namespace

TEST_F(StorageTest, HandsOutWhatWasSetAndItsMembersAfterTheNextStart) {
  Restart();
  const auto boat = std::make_shared<Boat>(Boat{1, "Gull", true});
  Set("harbour.boat", boat);
  // Until a member is changed, the store hands back the very object that it was given, not an
  // equal copy.
  EXPECT_EQ(Storage::Get("harbour.boat", *Bus).As<Boat>(), boat);
  EXPECT_EQ(Get("harbour.boat.name"), R"("Gull")");
  // The empty part between the two dots becomes a key of its own, so the result holds
  // "a":{"":{"b":1}}.
  Set("harbour.a..b", 1);
  Set("harbour.text", "a text");
  Set("harbour.text.inner", 2);  // makes way
  // Setting a member must not write through to the caller's object, whose name is still Gull
  // below.
  Set("harbour.boat.name", "Tern");
  const std::string expected =
      R"({"boat":{"id":1,"name":"Tern","is_afloat":true},"a":{"":{"b":1}},"text":{"inner":2}})";
  EXPECT_EQ(Get("harbour"), expected);
  EXPECT_EQ(boat->Name, "Gull");
  Restart();
  EXPECT_EQ(Get("harbour"), expected);
  EXPECT_EQ(Get("harbour.none.at.all"), "null");
  // Setting null removes the whole branch, and the removal has to survive a start as well.
  Set("harbour", nullptr);
  Restart();
  EXPECT_EQ(Get("harbour"), "null");
}

TEST_F(StorageTest, TwentySetsMakeASnapshotAndTheNextOnesCount) {
  Restart("");
  // The twentieth set triggers the snapshot, which notes the last row number, 20, and empties the
  // journal.
  for (int i = 1; i <= 20; ++i) Set("count", i);
  Restart("");
  EXPECT_EQ(Engine::Files::ReadText(File + ".json"), R"({"id":20,"root":{"count":20}})");
  EXPECT_EQ(Storage::Query<StorageTable>("SELECT * FROM storage", {}, *Bus).size(), 0u);
  Set("count", 21);
  Restart("");
  EXPECT_EQ(Get("count"), "21");
  // Numbering goes on from the snapshot even though the table was empty. This lets a start tell
  // rows that are newer than the snapshot.
  EXPECT_EQ(Storage::Query<StorageTable>("SELECT * FROM storage", {}, *Bus).at(0).Id, 21);

  // A new database beside the old snapshot.
  Bus = nullptr;
  fs::remove(File + ".db");
  Restart("");
  EXPECT_EQ(Get("count"), "20");
  // The new database has no rows to count on from, while the snapshot stands at 20. The value set
  // now must still win over the snapshot at the next start.
  Set("count", 22);
  Restart("");
  EXPECT_EQ(Get("count"), "22");
}

TEST_F(StorageTest, WithoutACryptoOfItsOwnItTakesTheBuildsAndStillReadsPlainFiles) {
  Engine::Folders::SetPackage(Folder / "package");
  Engine::Files::WriteSafely(Folder / "package/resources/BasicModuleConfig/InfrastructureConfig.json",
                             R"({"Store_Key": "0123456789abcdef0123456789abcdef", "Store_Iv": "0123456789abcdef"})");
  // Init reads the key while the package folder points here; the folder is put back right
  // afterwards, so the later starts rely on what Init has kept.
  Framework::InfrastructureConfigMgr::Instance().Init();
  Engine::Folders::SetPackage({});
  const auto restart = [&] {
    Bus = std::make_unique<Router>();
    const auto store = std::make_shared<StorageService>(File);
    // With a limit of 2, the two sets of name below are enough for a new snapshot, now written
    // with the key.
    store->SetAutoSaveRowCount(2);
    Bus->Use("storage://", store);
  };
  Restart("");
  for (int i = 1; i <= 21; ++i) Set("count", i);  // 20 in the snapshot, 21 in the journal
  Set("name", "Gull");
  restart();
  EXPECT_EQ(Get("count") + Get("name"), R"(21"Gull")");
  Set("name", "Tern");
  Set("name", "Great Gull");
  restart();
  EXPECT_EQ(Get("count") + Get("name"), R"(21"Great Gull")");
  // The snapshot holds "Great Gull", so finding no "Gull" in its text shows that the plain file
  // was replaced by an encrypted one.
  EXPECT_EQ(Engine::Files::ReadText(File + ".json").value().find("Gull"), std::string::npos);
  EXPECT_TRUE(Faults.Faults().empty());
}

TEST_F(StorageTest, MemoryAndDiskAgreeWhoeverSetsLast) {
  for (int round = 0; round < 20; ++round) {
    Restart("");
    std::vector<std::thread> threads;
    // Four threads with five sets each make twenty, the number that brings on a snapshot. If
    // memory and journal took the sets in different orders, the value read before the restart
    // could differ from the one after it.
    for (int t = 0; t < 4; ++t) {
      threads.emplace_back([&, t] {
        for (int i = 0; i < 5; ++i) Set("shared", t);
      });
    }
    for (std::thread& thread : threads) thread.join();
    const std::string last = Get("shared");
    Restart("");
    ASSERT_EQ(Get("shared"), last);
  }
}

TEST_F(StorageTest, DamagedFilesAreSetAsideAndTheRestIsKept) {
  const auto fill = [&] {
    Restart();
    for (int i = 1; i <= 21; ++i) Set("count", i);  // 20 in the snapshot, 21 in the journal
    Bus = nullptr;
  };
  // Keeps just over half of the file, enough to look like the real thing at its start. The store
  // must be closed first, which fill does by dropping the router.
  const auto cut = [](const std::string& file) { fs::resize_file(file, fs::file_size(file) / 2 + 1); };

  fill();
  cut(File + ".json");
  Restart();
  // The snapshot with 20 is lost, but the journal row with 21 is enough to restore the value.
  EXPECT_EQ(Get("count"), "21");
  EXPECT_TRUE(fs::exists(File + ".json.bad"));
  EXPECT_THAT(Faults.Faults(), Contains(HasSubstr("the snapshot is damaged")));

  fs::remove(File + ".json");
  fill();
  cut(File + ".db");
  Restart();
  // The last set was only in the journal, so it may be lost with the database; 20 from the
  // snapshot is then the right answer.
  EXPECT_THAT(Get("count"), testing::AnyOf("20", "21"));
  EXPECT_TRUE(fs::exists(File + ".db.bad"));
  // A fresh database must have taken the place of the damaged one, or this value would not outlast
  // the restart.
  Set("count", 100);
  Restart();
  EXPECT_EQ(Get("count"), "100");

  // Also 32 characters long, so the key itself is valid but does not fit the files. The store then
  // starts empty instead of failing.
  Restart("another key, another key, anothe");
  EXPECT_EQ(Get("count"), "null");

  // Not even a folder: it works until the program ends.
  Bus = nullptr;
  fs::remove_all(Folder / "new");
  Engine::Files::WriteSafely(Folder / "new", "a file");
  Restart();
  Set("count", 1);
  EXPECT_EQ(Get("count"), "1");
  // Values can live in memory alone, but tables need the database, so this request fails.
  EXPECT_EQ(Bus->Send("storage:///table/insert", std::make_shared<Boat>()).Errno, 500);
}

TEST_F(StorageTest, KeepsObjectsInTables) {
  Restart();
  const auto gull = std::make_shared<Boat>(Boat{0, "Gull", true});
  const auto send = [&](const char* route, const Services::Value& data) {
    return Bus->Send(std::string("storage:///table/") + route, data).ToString();
  };
  EXPECT_THAT(send("insert", gull), HasSubstr("[500] [SQLite: no such table: boats]"));
  EXPECT_THAT(send("create", Services::Value::Class<Boat>()), HasSubstr("[200] [] true"));
  EXPECT_THAT(send("create", Services::Value::Class<Boat>()), HasSubstr("[200] [] false"));
  EXPECT_THAT(send("create", "boats"), HasSubstr("[500] [not found table Type]"));
  // Takes id 1, which leaves 2 for gull; the insert that failed before the table existed used up
  // no number.
  Storage::Insert(std::make_shared<Boat>(Boat{0, "Tern", false}), *Bus);
  EXPECT_THAT(send("insert", gull), HasSubstr("[200] [] 1"));
  EXPECT_EQ(gull->Id, 2);
  gull->Name = "Big Gull";
  EXPECT_THAT(send("update", gull), HasSubstr("[200] [] 1"));

  // Ordered by name, "Big Gull" comes before "Tern", the reverse of their ids.
  const auto boats = Storage::Query<Boat>("SELECT * FROM boats WHERE id > ? ORDER BY name", {0}, *Bus);
  ASSERT_EQ(boats.size(), 2u);
  EXPECT_EQ(boats[0].Name, "Big Gull");
  EXPECT_FALSE(boats[1].IsAfloat);
  EXPECT_THROW(Storage::Query<Boat>("SELECT nonsense", {}, *Bus), LogicException);

  using Engine::Value;
  const Value none = Value::List();
  EXPECT_THAT(
      send("query", Value::Object{{"table", "boats"}, {"sql", "SELECT id, is_afloat FROM boats"}, {"args", none}}),
      HasSubstr(R"([200] [] [{"id":1,"is_afloat":false},{"id":2,"is_afloat":true}])"));
  EXPECT_THAT(send("query", Value::Object{{"table", "none"}, {"sql", "SELECT 1"}, {"args", none}}),
              HasSubstr("[500] [not support table/query data]"));
  EXPECT_THAT(send("exec", Value::Object{{"sql", "SELECT 1"}}), HasSubstr("[500] [not support table/exec data]"));
  // Without a WHERE the update reaches both rows, and the answer is the number of rows changed.
  EXPECT_THAT(send("exec", Value::Object{{"sql", "UPDATE boats SET name = ?"}, {"args", Value::List{"x"}}}),
              HasSubstr("[200] [] 2"));
  EXPECT_THAT(send("delete", gull), HasSubstr("[200] [] 1"));
  // Deleting a row that is already gone is no error; it only reports 0 rows.
  EXPECT_THAT(send("delete", gull), HasSubstr("[200] [] 0"));
}
