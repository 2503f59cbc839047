/*
 * Writes rows of a described struct into an SQLite database, drops the connection and reads the
 * rows back through a second one, so the final query cannot lean on anything the first connection
 * held. The steps build on each other, as each insert meets the rows left before it.
 */
#include "RemoteFixture.h"
#include "remote/config/QVDBUtil.h"

using namespace Remote;

namespace {

struct Play {
  int64_t Id = 0;
  std::string Level;
  double Seconds = 0;
  bool IsWon = false;

  static void Describe(Engine::TypeBuilder<Play>& type) {
    type.Member("Id", &Play::Id).Key();
    type.Member("Level", &Play::Level);
    type.Member("Seconds", &Play::Seconds);
    type.Member("IsWon", &Play::IsWon);
  }
};

}  // namespace

TEST_F(RemoteFixture, DatabasesKeepRowsOfDescribedClasses) {
  {
    const auto plays = QVDBUtil::GetSqLiteConnection("plays");
    EXPECT_EQ(QVDBUtil::GetSqLiteConnection("plays"), plays);
    EXPECT_EQ(QVDBUtil::Insert(Play{1, "a", 1, false}, *plays), -1);  // there is no table yet
    EXPECT_EQ(Log.Faults().size(), 1u);
    plays->CreateTable<Play>();
    EXPECT_EQ(QVDBUtil::Insert(Play{1, "it's", 1.5, true}, *plays), 1);
    EXPECT_EQ(QVDBUtil::InsertOrReplaceList(
                  std::vector<Play>{{1, "one", 2.5, true}, {int64_t{1} << 40, "two", 3, false}}, *plays),
              2);
    // All or none.
    EXPECT_EQ(QVDBUtil::Insert(Play{1, "again", 0, false}, *plays), -1);
  }
  QVDBUtil::RemoveSqLiteConnection("plays");
  // The name with its extension reaches the same database. The seconds 2.5 and 3 both pass the
  // filter, and the larger Id comes first.
  const auto rows = QVDBUtil::GetSqLiteConnection("plays.db")->Select<Play>("WHERE Seconds > ? ORDER BY Id DESC", {2});
  ASSERT_EQ(rows.size(), 2u);
  EXPECT_EQ(rows[0].Id, int64_t{1} << 40);
  EXPECT_EQ(rows[1].Level + (rows[1].IsWon ? " won" : ""), "one won");
  QVDBUtil::RemoveSqLiteConnection("plays.db");
}
