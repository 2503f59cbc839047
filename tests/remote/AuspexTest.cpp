/*
 * Checks how QVAuspex loads tables from CSV files, when it reports that it is finished, and how
 * experiment records change the loaded rows. The fixture writes the files, and a ScriptedEntry
 * stands for the three submodules, whose reports a test triggers one by one or all at once. Stored
 * version, files and records must be in place before Initialize, which reads them. Results are
 * then seen as rows, converted settings, logged faults and the flags that each submodule was given
 * for saving.
 */
#include <optional>

#include "ConfigRows.h"
#include "RemoteFixture.h"
#include "ScriptedSubmodules.h"

using namespace Remote;
using Foundation::QVPreferences;

namespace {

class AuspexTest : public RemoteFixture {
 protected:
  // The first line of a table names its columns and the two lines after it give no rows. The game
  // table has a repeated key, a word where a number may be asked for, and an empty cell, for the
  // fallback tests.
  AuspexTest() {
    Write("tables/config_game.csv", "Key,Value,U1\n,,\n,,\nlives,5,6\nspeed,fast,\nlives,9,9\nlist,1||3,a||b\n");
    Write("tables/config_shop.csv", "Id,Name,Price\n,,\n,,\n1,small,10\n2,large,20\n");
    Write("tables/config_box.csv", "Id,Size\n,\n,\n1,Large\n");
    Write("tables/cms_shop.csv", "Id,Name,Price\n,,\n,,\n3,other,30\n");
    _entry.emplace(Folder / "tables");
  }
  ~AuspexTest() override { _entry.reset(); }

  void Initialize() {
    // The callback counts instead of setting a flag, so that finishing twice would be noticed.
    QVAuspex::Instance().Initialize({{"config_game", &RowType::Of<SettingRow>()},
                                     {"config_shop", &RowType::Of<ShopRow>()},
                                     {"config_box", &RowType::Of<BoxRow>()}},
                                    {{"cms_shop", &RowType::Of<ShopRow>()}}, nullptr, [this] { ++_finished; });
  }

  // The shop's rows as "1:small:10 2:large:20".
  static std::string Shop() {
    std::string text;
    for (const RowPointer& row : QVAuspex::Instance().GetRawMetas("config_shop")) {
      // The cast relies on Initialize having registered config_shop with ShopRow.
      const auto& shop = static_cast<const ShopRow&>(*row);
      text += (text.empty() ? "" : " ") + std::to_string(shop.Id) + ":" + shop.Name + ":" + std::to_string(shop.Price);
    }
    return text;
  }
  static std::string ShopName(int id) {
    const auto* row = static_cast<const ShopRow*>(QVAuspex::Instance().GetRawMeta("config_shop", id));
    return row ? row->Name : "";
  }

  template <class T>
  static T Setting(const char* key, T otherwise, int group = 0) {
    // The written return type matters: without it the lambda would return a copy of the cell. The
    // type of otherwise decides what the cell is converted to.
    const auto cell = [group](const SettingRow& row) -> const std::string& { return row.Predicate(group); };
    return QVAuspex::Instance().GroupConfigResult<SettingRow>(key, cell, otherwise);
  }

  bool HasFault(const std::string& text) const {
    return std::any_of(Log.Faults().begin(), Log.Faults().end(),
                       [&](const std::string& fault) { return fault.find(text) != std::string::npos; });
  }

  // Optional so that a loop can destroy the submodules and build new ones for its next case.
  std::optional<ScriptedEntry> _entry;
  int _finished = 0;
};

}  // namespace

TEST_F(AuspexTest, FinishesWhenAllHaveReportedOrTheWaitIsOver) {
  struct Case {
    const char* LastVersion;  // empty: a first install
    const char* Arrivals;     // c, m and a: a submodule reports; W: the wait ends; upper case: where it finishes
    bool ConfigMaySave;
    bool AbMaySave;
  };
  // In "cmWa" the wait ends before the experiments report, so these may not save and their late
  // report must not finish a second time. In "aWcm" it is the configuration that comes too late.
  const Case cases[] = {
      {"", "cmA", true, true},   {"", "amC", true, true}, {"", "caM", true, true},      {"", "cmWa", true, false},
      {"", "aWcm", false, true}, {"", "W", false, false}, {"0.9.0", "acM", true, true}, {"0.9.0", "cW", true, false},
  };
  for (const Case& test : cases) {
    SCOPED_TRACE(std::string(test.LastVersion) + " " + test.Arrivals);
    NewRun();
    _entry.reset();
    _entry.emplace(Folder / "tables");
    // An empty version means a first install and 0.9.0 an upgrade. It must be set before
    // Initialize, after which the stored version is 1.0.0.
    QVPreferences::SetString(QVAuspex::ApplicationVersionKey, test.LastVersion);
    _finished = 0;
    Initialize();
    EXPECT_EQ(_entry->Config.IsFirstInstall, !*test.LastVersion);
    EXPECT_EQ(_entry->Config.IsUpgradeUser, !!*test.LastVersion);
    bool mustBeFinished = false;
    for (const char* arrival = test.Arrivals; *arrival; ++arrival) {
      switch (*arrival) {
        case 'c':
        case 'C': _entry->Config.Report(); break;
        case 'm':
        case 'M': _entry->Cms.Report(); break;
        case 'a':
        case 'A': _entry->Ab.Report(); break;
        // Lets 6.1 seconds pass in steps of half a second, enough for the wait to end.
        default: Engine::FrameLoop::Instance().StepFor(6.1, 0.5);
      }
      // Capital letters come before 'a' in the character set, so the first capital turns the flag
      // on. It then stays on, and the count must remain 1 through later arrivals.
      mustBeFinished |= *arrival < 'a';
      EXPECT_EQ(_finished, mustBeFinished ? 1 : 0);
    }
    EXPECT_EQ(Shop(), "1:small:10 2:large:20");
    // One entry in the list means that the submodule was told exactly once whether it may save.
    EXPECT_EQ(_entry->Config.Saved, std::vector<bool>{test.ConfigMaySave});
    EXPECT_EQ(_entry->Ab.Saved, std::vector<bool>{test.AbMaySave});
    EXPECT_EQ(QVPreferences::GetString(QVAuspex::ApplicationVersionKey), "1.0.0");
    EXPECT_EQ(_entry->Config.Refreshes, 0);
    // Refreshing is put off: there is none right after finishing, but three in sum once another
    // 3.1 seconds have gone by.
    Engine::FrameLoop::Instance().StepFor(3.1, 0.5);
    EXPECT_EQ(_entry->Config.Refreshes + _entry->Cms.Refreshes + _entry->Ab.Refreshes, 3);
  }
}

TEST_F(AuspexTest, AReturningPlayerDoesNotWait) {
  // The stored version equals the current one, so Initialize finishes within the call although no
  // submodule has reported.
  QVPreferences::SetString(QVAuspex::ApplicationVersionKey, "1.0.0");
  EXPECT_EQ(Shop(), "");
  Initialize();
  EXPECT_EQ(_finished, 1);
  EXPECT_EQ(ShopName(2), "large");
  // A repeated call neither loads again nor calls back.
  Initialize();
  EXPECT_EQ(_finished, 1);
}

TEST_F(AuspexTest, AnUnreadableTableCostsOnlyItself) {
  // Three kinds of damage: an empty file, a wrong separator and a missing file. The shop has a
  // copy under "older" and shows its row; the game table has none, so its settings give the
  // caller's default.
  Write("tables/config_game.csv", "");
  Write("tables/config_shop.csv", "Id;Name;Price\n;;\n;;\n1;new;8\n");
  Write("tables/older/config_shop.csv", "Id,Name,Price\n,,\n,,\n1,old,9\n");
  std::filesystem::remove(Folder / "tables/config_box.csv");
  _entry->ReportAtOnce();
  Initialize();
  EXPECT_EQ(_finished, 1);
  EXPECT_EQ(Shop(), "1:old:9");
  EXPECT_EQ(Setting("lives", 0), 0);
  EXPECT_TRUE(HasFault("Auspex - csv not found: config_game ||P0"));
  EXPECT_EQ(_entry->Config.Saved, std::vector<bool>{true});
}

TEST_F(AuspexTest, SettingsFallBackAndKeepWhatTheyConvertedTo) {
  _entry->ReportAtOnce();
  Initialize();
  using Integers = std::vector<int32_t>;
  using Texts = std::vector<std::string>;
  EXPECT_EQ(Setting("lives", 1), 5);  // the earlier of two rows
  EXPECT_EQ(Setting("lives", 1, 1), 6);
  // "fast" is no integer, so the 7 is returned and also kept for this type. The request for a text
  // below converts the same cell afresh.
  EXPECT_EQ(Setting("speed", 7), 7);
  EXPECT_EQ(Setting("speed", 8), 7);  // the first caller's
  EXPECT_EQ(Setting("speed", std::string("slow")), "fast");
  EXPECT_EQ(Setting("speed", std::string("slow"), 1), "slow");  // an empty cell
  // "1||3" doesn't convert to integers, so the whole fallback list is returned, not a part of the
  // cell.
  EXPECT_EQ(Setting("list", Integers{4}), Integers{4});
  EXPECT_EQ(Setting("list", Texts(), 1), (Texts{"a", "b"}));
  // For a missing key the fallback is not kept: true and then false come back as given. The fault
  // is still logged only once.
  EXPECT_EQ(Setting("none", true), true);
  EXPECT_EQ(Setting("none", false), false);
  EXPECT_EQ(
      std::count(Log.Faults().begin(), Log.Faults().end(), "Auspex - config key 404 key: none type: SettingRow||P2"),
      1);
}

TEST_F(AuspexTest, ExperimentsChangeRowsAllOrNone) {
  // "@@" divides the key from the changes and "@" divides one change from the next. A change is
  // cut at its first colon, so Name becomes "a:b". The ending ".csv" may be present or not.
  const std::string change = "csvname:config_shop.csv@Id:1@@Price:11@Name:a:b";
  struct Case {
    const char* Name;
    std::vector<std::string> Records;
    std::string Shop;
    std::string Fault;  // empty: all were applied
  };
  // The records of a case succeed or fail together: in "rolled back" two good ones are undone
  // because the third names an unknown column. An unused Id adds a row, which needs all its
  // columns, so Id 9 without Price fails.
  const Case cases[] = {
      {"changed", {change}, "1:a:b:11 2:large:20", ""},
      {"added", {"csvname:config_shop@Id:5@@Name:new@Price:50"}, "1:small:10 2:large:20 5:new:50", ""},
      {"by an object, the last first",
       {R"({"config_shop":{"2":{"Price":21},"1":{"Name":"x"}}})"},
       "1:x:10 2:large:21",
       ""},
      {"a marker", {"{x_ab_timeout}"}, "1:small:10 2:large:20", ""},
      {"rolled back",
       {change, "csvname:config_shop@Id:5@@Name:new@Price:50", "csvname:config_shop@Id:2@@Weight:3"},
       "1:small:10 2:large:20",
       "modify_fail:Weight"},
      {"an unknown word", {change, "csvname:config_box@Id:1@@Size:Huge"}, "1:small:10 2:large:20", "modify_fail:"},
      {"an unfinished row", {change, "csvname:config_shop@Id:9@@Name:nine"}, "1:small:10 2:large:20", "add_fail:Price"},
      {"no such table",
       {change, "csvname:config_none@Id:1@@Price:1"},
       "1:small:10 2:large:20",
       "ParseType invalid csv:config_none"},
      {"no such key column", {"csvname:config_shop@Nr:1@@Price:1"}, "1:small:10 2:large:20", "primaryKey=null"},
      {"a key that is no word",
       {change, "csvname:config_box@Size:Huge@@Id:1"},
       "1:small:10 2:large:20",
       "primaryKey=null"},
      {"three parts", {"csvname:config_shop@Id:1@@Price:1@@Price:2"}, "1:small:10 2:large:20", "ParseString_1"},
      {"no key", {"csvname:config_shop@@Price:1"}, "1:small:10 2:large:20", "ParseString_2"},
      {"no column", {"csvname:config_shop@Id:1@@:1"}, "1:small:10 2:large:20", "ParseString_keyVal"},
      {"no object", {"[1]"}, "1:small:10 2:large:20", "ParseJson_1"},
  };
  for (const Case& test : cases) {
    SCOPED_TRACE(test.Name);
    // A new entry lets Initialize load again, so each case starts from the unchanged files.
    _entry.reset();
    _entry.emplace(Folder / "tables");
    _entry->ReportAtOnce();
    _entry->Ab.Records = test.Records;
    Initialize();
    EXPECT_EQ(Shop(), test.Shop);
    EXPECT_EQ(_entry->Ab.Saved, std::vector<bool>{test.Fault.empty()});
    EXPECT_TRUE(test.Fault.empty() || HasFault("parseAbError " + test.Fault));
    // Looks the row up by its key as well, since an undone addition must vanish from there and not
    // just from the list.
    EXPECT_EQ(ShopName(5), test.Name == std::string("added") ? "new" : "");
  }
}

TEST_F(AuspexTest, AMistakeInANewExperimentLeavesTheRunningOnes) {
  const std::string running = "csvname:config_shop@Id:1@@Price:11";
  _entry->ReportAtOnce();
  // The first record is already running and also comes again among the new ones. "Prize" is no
  // column, so the new set fails as a whole; the running record still gives the price 11, and row
  // 5 is not added.
  _entry->Ab.Applied = {{"f1", "a feature", "comb_1", running}};
  _entry->Ab.Records = {running, "csvname:config_shop@Id:5@@Name:new@Price:50", "csvname:config_shop@Id:2@@Prize:3"};
  Initialize();
  EXPECT_EQ(Shop(), "1:small:11 2:large:20");
  EXPECT_EQ(_entry->Ab.Saved, std::vector<bool>{false});
}
