/*
 * Tests the typed look-ups that a game's configuration object offers on top of QVAuspex: which
 * table belongs to a row type, which cell a group of players gets, and in which language a text
 * comes. GameConfig names its tables once, and Load hands the resulting mappers to Initialize.
 * Until then look-ups give the caller's default. The tests change the real table, the group, the
 * interceptors or the device language between look-ups and expect the answers to follow.
 */
#include "ConfigRows.h"
#include "RemoteFixture.h"
#include "ScriptedSubmodules.h"
#include "remote/config/CmsLanguageRawMeta.h"
#include "remote/config/ConfigBase.h"
#include "remote/config/LanguageManager.h"

using namespace Remote;

namespace {

// The numbers matter, because they select the cell in SettingRow::Predicate: 1 reads U1.
enum class Group { Everybody = 0, Others = 1 };

// Two tables share one row type here, so the type alone can't tell which to read; GetRealCsvName
// decides. Real is static because the object is created inside GameConfig's constructor, out of
// the tests' reach.
class ShopTables : public IMultiCsv {
 public:
  const RowType& GetRawMetaType() const override { return RowType::Of<ShopRow>(); }
  std::vector<std::string> GetAllCsvNames() const override { return {"config_shop_a", "config_shop_b"}; }
  std::string GetDefaultCsvName() const override { return "config_shop_a"; }
  std::string GetRealCsvName() const override { return Real; }
  static inline std::string Real = "config_shop_a";
};

class GameConfig : public ConfigBase<SettingRow, Group> {
 public:
  GameConfig()
      : ConfigBase(MultiCsvProvider({std::make_shared<ShopTables>()}),
                   SingleCsvProvider({{"config_game", &RowType::Of<SettingRow>()},
                                      {"cms_language", &RowType::Of<CmsLanguageRawMeta>()}})) {}
  Group GetCurGroupEnum() const override { return Current; }
  Group Current = Group::Everybody;
};

struct Override : IGameConfigInterceptor {
  Override(int priority, Engine::Value value) : Priority(priority), Answer(std::move(value)) {}
  int32_t GetPriority() const override { return Priority; }
  // An empty optional passes the question on to the next interceptor or to the table.
  std::optional<Engine::Value> GetConfigValue(std::string_view key) override {
    return key == "lives" ? std::optional(Answer) : std::nullopt;
  }
  int Priority;
  Engine::Value Answer;
};

class ConfigBaseTest : public RemoteFixture {
 protected:
  ConfigBaseTest() : _entry(Folder / "tables") {
    Write("tables/config_game.csv", "Key,Value,U1\n,,\n,,\nlives,5,6\nflag,yes,\n");
    Write("tables/config_shop_a.csv", "Id,Name,Price\n,,\n,,\n1,small,10\n");
    Write("tables/config_shop_b.csv", "Id,Name,Price\n,,\n,,\n1,other,10\n2,more,20\n");
    // The text cells carry marks that are replaced on reading: "\m" becomes a line break and "^" a
    // comma, which would otherwise end the cell.
    Write("tables/cms_language.csv",
          "TextId,zh-CN,en,jp,idn,pt,es,th,vi,ru,fr,de,it\n\n\n"
          "1,,Hello,,,,,,,,Bon\\mjour^ toi,,\n2,,1^000,,,,,,,,1^000,,\n");
    // With all reports given at once, Load has finished when it returns.
    _entry.ReportAtOnce();
  }

  void Load() { QVAuspex::Instance().Initialize(_config.GetConfigMapper(), _config.GetCmsMapper(), nullptr, nullptr); }

  ScriptedEntry _entry;
  GameConfig _config;
};

}  // namespace

TEST_F(ConfigBaseTest, FindsTheTableOfARow) {
  std::vector<std::string> names;
  for (const auto& [name, type] : _config.GetConfigMapper()) names.push_back(name);
  EXPECT_EQ(names, (std::vector<std::string>{"config_shop_a", "config_shop_b", "config_game"}));
  EXPECT_EQ(_config.GetCmsMapper().Count(), 1u);
  Load();
  // "config_shop_gone" doesn't exist, so the default table answers with "small".
  for (const auto& [real, name] : {std::pair("config_shop_b", "other"), std::pair("config_shop_gone", "small")}) {
    ShopTables::Real = real;
    EXPECT_EQ(_config.GetRawMeta<ShopRow>(1)->Name, name);
  }
  ShopTables::Real = "config_shop_b";
  EXPECT_EQ(_config.GetRawMetas<ShopRow>().size(), 2u);
  EXPECT_EQ(_config.GetRawMeta<ShopRow>(9), nullptr);

  // Deriving from ShopRow is not enough: a type must itself be registered with a table.
  struct Unknown : ShopRow {
    static void Describe(Engine::TypeBuilder<Unknown>&) {}
  };
  EXPECT_THROW(_config.GetRawMetas<Unknown>(), std::invalid_argument);
  // Two single tables with the same row type would leave the look-up undecided, so the constructor
  // refuses them.
  EXPECT_THROW(SingleCsvProvider({{"a", &RowType::Of<ShopRow>()}, {"b", &RowType::Of<ShopRow>()}}),
               std::invalid_argument);
}

TEST_F(ConfigBaseTest, InterceptorsGoBeforeTheGroupsCell) {
  EXPECT_EQ(_config.GameIntValue("lives", 3), 3);
  Load();
  EXPECT_EQ(_config.GameIntValue("lives", 3), 5);
  EXPECT_TRUE(_config.GameBoolValue("flag", false));
  _config.Current = Group::Others;
  EXPECT_EQ(_config.GameIntValue("lives", 3), 6);
  // The group's cell for "flag" is empty, and the caller's false is returned, not the "yes" of the
  // other column.
  EXPECT_FALSE(_config.GameBoolValue("flag", false));

  // The lower priority is asked first, so early answers 9. Registered twice, it is still gone
  // after one removal. Then equal answers with a text, which throws for an integer instead of
  // passing the question to late.
  Override late(5, 8), early(1, 9), equal(1, "text");
  for (Override* interceptor : {&late, &early, &early, &equal}) _config.RegisterGameConfigInterceptor(interceptor);
  _config.RegisterGameConfigInterceptor(nullptr);
  EXPECT_EQ(_config.GameIntValue("lives", 3), 9);
  _config.UnRegisterGameConfigInterceptor(&early);
  EXPECT_THROW(_config.GameIntValue("lives", 3), std::invalid_argument);
  _config.UnRegisterGameConfigInterceptor(&equal);
  EXPECT_EQ(_config.GameIntValue("lives", 3), 8);
}

TEST_F(ConfigBaseTest, TextsComeInTheDevicesLanguage) {
  const auto setLanguage = [](Engine::SystemLanguage language) {
    Engine::DeviceProfile profile;
    profile.Language = language;
    Engine::DeviceProfile::SetCurrent(profile);
    // Comes after the new profile, so that the manager works out its language from it.
    LanguageManager::Instance().ClearAndResetUserData();
  };
  LanguageManager::Reset();
  LanguageManager& texts = LanguageManager::Instance();
  // The rows are fetched through this function later on, so it can be set before Load. It captures
  // the fixture, which is why the manager is reset at the end of the test.
  texts.SetCmsProvider([this] { return _config.GetRawMetas<CmsLanguageRawMeta>(); });
  setLanguage(Engine::SystemLanguage::French);
  EXPECT_EQ(texts.GetTextWithId(1, "before"), "before");
  Load();
  EXPECT_EQ(texts.GetTextWithId(1, ""), "Bon\njour, toi");
  // This call returns the cell as written, with "^" left in place.
  EXPECT_EQ(texts.GetEnTextWithId(2, ""), "1^000");
  EXPECT_EQ(texts.GetTextWithId(3, "none"), "none");
  EXPECT_FALSE(texts.IsEnglish());
  setLanguage(Engine::SystemLanguage::Indonesian);
  // The Indonesian cell is empty, so the English text steps in, though the language itself is
  // still not English.
  EXPECT_EQ(texts.GetTextWithId(1, ""), "Hello");
  EXPECT_FALSE(texts.IsEnglish());
  setLanguage(Engine::SystemLanguage::Korean);
  EXPECT_EQ(texts.GetTextWithId(1, "the caller's"), "the caller's");  // the table lacks the column
  setLanguage(Engine::SystemLanguage::Swedish);
  // Swedish has no column in the table and is treated as English.
  EXPECT_EQ(texts.GetTextWithId(2, ""), "1,000");
  EXPECT_TRUE(texts.IsEnglish());
  LanguageManager::Reset();
}
