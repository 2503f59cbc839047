/*
 * Drives a SqliteConnection against a real file, using a small record whose key the database hands
 * out. The first connection inserts, changes and deletes rows and is closed by its scope; a second
 * one then opens the same file to show what outlived the first. A last step feeds in a file that
 * is no database.
 */
#include <gtest/gtest.h>

#include "foundation/data/SqliteConnection.h"
#include "support/TestFolder.h"

using namespace Foundation;

namespace {

struct Note {
  int Id = 0;
  std::string Topic;
  std::string Text;

  static void Describe(Engine::TypeBuilder<Note>& type) {
    type.Member("Id", &Note::Id).Alias("id").Key();
    type.Member("Topic", &Note::Topic).Alias("topic");
    type.Member("Text", &Note::Text).Alias("text");
  }
  static void DescribeTable(TableInfo& table) {
    table.Name = "notes";
    table.Rules = {{"id", {.IsAutomatic = true}}, {"topic", {.IsIndexed = true, .IsUnique = true, .Length = 20}}};
  }
};

}  // namespace

TEST(SqliteConnection, TheDatabaseGivesKeysAndFindsRowsByThem) {
  const TestSupport::TestFolder folder;
  const TableInfo& notes = TableInfo::Of<Note>();
  Note first{0, "a", "one"};
  Note second{0, "b", "two"};
  {
    SqliteConnection database(folder / "notes.db");
    database.CreateTable(notes);
    database.CreateTable(notes);
    EXPECT_EQ(database.InsertNew(notes, &first) + database.InsertNew(notes, &second), 2);
    EXPECT_EQ(second.Id, 2);
    // "topic" is unique and second already holds "b", so the insert must throw. The single row
    // counted below shows that it added nothing.
    EXPECT_THROW(database.Insert(Note{0, "b", "again"}), std::runtime_error);
    second.Text = "changed";
    EXPECT_EQ(database.Update(notes, &second), 1);
    EXPECT_EQ(database.Delete(notes, &first), 1);
    EXPECT_EQ(database.Delete(notes, &first), 0);
    ASSERT_EQ(database.Select<Note>().size(), 1u);
    EXPECT_EQ(database.Select<Note>()[0].Text, "changed");
    database.Delete(notes, &second);
  }
  // A key is never given twice, even when no row is left.
  SqliteConnection database(folder / "notes.db");
  database.InsertNew(notes, &first);
  // Both rows are gone and the connection is new, so counting from the highest row left would give
  // 1. Getting 3 shows that the file itself remembers the last key.
  EXPECT_EQ(first.Id, 3);

  Engine::Files::WriteSafely(folder / "text.db", std::string(5000, 'x'));
  EXPECT_THROW(SqliteConnection(folder / "text.db").CreateTable(notes), DamagedDatabase);
}
