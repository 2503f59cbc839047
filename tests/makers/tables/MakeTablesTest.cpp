/*
 * Runs the table maker on a copy of the game's tables, with single tables replaced or removed, and
 * checks what it packs and what it complains of. Run gives back the error text and at the same
 * time expects it to be empty exactly when the command succeeds. One test follows good tables into
 * the package and the server's folder; the other tries bad tables one at a time.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "foundation/data/CSVUtils.h"
#include "remote/config/ZipReader.h"
#include "support/TestFolder.h"

namespace fs = std::filesystem;
using Engine::Files::ReadText;

namespace {

// The game's own tables, of which a test changes one.
class MakeTablesTest : public testing::Test {
 protected:
  MakeTablesTest() { fs::copy(TABLES, _folder / "tables"); }

  void Write(const std::string& table, const std::string& text) {
    Engine::Files::WriteSafely(_folder / ("tables/" + table), text);
  }

  // What went wrong; empty when nothing did.
  std::string Run() {
    const std::string command = "\"" MAKE_TABLES "\" " + (_folder / "tables") + " " + (_folder / "package") + " " +
                                (_folder / "server") + " 12 2> " + (_folder / "said");
    const bool isDone = std::system(command.c_str()) == 0;
    const std::string said = ReadText(_folder / "said").value_or("");
    EXPECT_EQ(isDone, said.empty());
    return said;
  }

  TestSupport::TestFolder _folder;
};

}  // namespace

TEST_F(MakeTablesTest, PacksTheGamesTablesForThePackageAndForAHost) {
  // Data starts in the fourth line, after the header and two more. Only English and French are
  // filled in, and the row expected below has the English text in every other language.
  Write("cms_language.csv", "TextId,zh-CN,en,jp,idn,pt,es,th,vi,ru,fr,de,it,ko\n\n\n1,,Hello,,,,,,,,Salut,,,\n");
  ASSERT_EQ(Run(), "");
  Remote::ZipReader::ExtractAll(_folder / "package/config/RemoteCSV.zip", _folder / "shipped");
  EXPECT_TRUE(fs::exists(_folder / "shipped/Config/config_server_game.csv"));
  const auto texts = ReadText(_folder / "shipped/CMS/cms_language.csv").value();
  EXPECT_TRUE(texts.ends_with("\n1,Hello,Hello,Hello,Hello,Hello,Hello,Hello,Hello,Hello,Salut,Hello,Hello,Hello\n"));

  const auto index = Engine::Json::Parse(ReadText(_folder / "server/cms/cms_index.json").value());
  EXPECT_EQ(index["Data"]["Version"].AsInt(), 12);
  // The sum is that of the table as packed, with its gaps filled, not of the text written above.
  EXPECT_EQ(index["Resource"]["cms_language.csv"]["Md5"].AsText(), Foundation::CSVUtils::MD5EncryptString(texts));
  EXPECT_TRUE(
      Remote::ZipReader::ExtractOne(_folder / "server/cms/cms_language.zip", "cms_language.csv", _folder / "one"));
}

TEST_F(MakeTablesTest, SaysWhatTheGameCouldNotRead) {
  struct Case {
    const char* Table;
    const char* Text;
    const char* Said;
  };
  const Case cases[] = {
      {"cms_name.csv", "NameId,En\n,\n,\n1,Ada\ntwo,Leo\n", "cms_name.csv:5: column NameId cannot hold \"two\""},
      {"cms_name.csv", "NameId,En\n,\n,\n1,Ada,Leo\n", "cms_name.csv:4: 3 cells for 2 columns"},
      {"cms_name.csv", "NameId,Name\n,\n,\n", "cms_name.csv:1: the column En is missing"},
      {"cms_name.csv", nullptr, "cms_name.csv: the table is missing"},
      {"config_nme.csv", "Key\n\n\n", "config_nme.csv: no list of tables names it"},
  };
  for (const Case& test : cases) {
    SCOPED_TRACE(test.Said);
    // Takes away what an earlier case may have left. With cms_name.csv restored at the end of each
    // turn, a case meets no fault but its own.
    fs::remove(_folder / "tables/config_nme.csv");
    if (test.Text) {
      Write(test.Table, test.Text);
    } else {
      fs::remove(_folder / (std::string("tables/") + test.Table));
    }
    EXPECT_NE(Run().find(test.Said), std::string::npos);
    fs::copy_file(std::string(TABLES) + "/cms_name.csv", _folder / "tables/cms_name.csv",
                  fs::copy_options::overwrite_existing);
  }
}
