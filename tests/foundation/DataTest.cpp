/*
 * Checks the helpers that turn CSV text into typed rows, convert dates and durations, and read and
 * write files on the thread pool. Row describes its members once, and the tables are read by
 * column name through that description. Much of the input is malformed on purpose: depending on
 * the mistake, a line is skipped with a recorded fault, a cell becomes 0, or the call throws. The
 * date tests run on a set clock, and the file tests each work in a TestFolder.
 */
#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/Describe.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/ThreadPool.h"
#include "foundation/data/CSVUtils.h"
#include "foundation/data/DateTimeUtils.h"
#include "foundation/data/FileUtils.h"
#include "foundation/data/ValueUtils.h"
#include "support/FaultRecorder.h"
#include "support/TestFolder.h"

namespace Foundation {
namespace {

using Lines = std::vector<std::string>;

enum class Fruit { Apple, Pear };
// The argument only selects the overload; its value is not used. The names are built on the first
// call and live as long as the program, so the reference stays valid.
const Engine::EnumNames<Fruit>& NamesOf(Fruit) {
  static const Engine::EnumNames<Fruit> names{{"Apple", Fruit::Apple}, {"Pear", Fruit::Pear}};
  return names;
}

// Id, Name and Value start with values that an empty cell would not give, so a test can tell a
// converted cell from a column that the table lacks. The column of Name is written name in the
// tables, which the alias allows.
struct Row {
  int Id = -1;
  std::string Name = "none";
  float Value = -1;
  bool IsOpen = false;
  double Wide = 0;
  Fruit Kind = Fruit::Apple;

  static void Describe(Engine::TypeBuilder<Row>& type) {
    type.Member("Id", &Row::Id).Key();
    type.Member("Name", &Row::Name).Alias("name");
    type.Member("Value", &Row::Value);
    type.Member("IsOpen", &Row::IsOpen);
    type.Member("Wide", &Row::Wide);
    type.Member("Kind", &Row::Kind);
  }
};

TEST(CsvParser, ReadsOneCellAsItsType) {
  using Engine::FieldType;
  // Blanks around a number are dropped. An enum name is matched whatever its case and comes back
  // as it was declared.
  EXPECT_EQ(CsvParser::ParseValueFromStr(" 7 ", FieldType::Of<int>()), 7);
  EXPECT_EQ(CsvParser::ParseValueFromStr("pear", FieldType::Of<Fruit>()), "Pear");
  EXPECT_THROW(CsvParser::ParseValueFromStr("plum", FieldType::Of<Fruit>()), std::runtime_error);
}

TEST(CSVUtils, ReadsRowsByColumnNameAndSkipsMalformedLines) {
  TestSupport::FaultRecorder recorder;
  // Quotes do not protect a comma, so row 6 has five values for four columns and is skipped with a
  // fault, as is row 8 with two. In row 7 the id is trimmed, the text keeps its blank, and the
  // word none becomes 0. A header that began with a hex digit would be drawn into the escape
  // before it.
  const auto rows = CSVUtils::ModelListWithContent<Row>(
      "\xEF\xBB\xBFId,name,Value,Other\r\n\r\n5,abc,1.5,x\r\n6,\"a,b\",2,x\n 7 , ,none,\n8,two cells", 1, "fruits");
  ASSERT_EQ(rows.size(), 2u);
  EXPECT_EQ(rows[0]->Id, 5);
  EXPECT_EQ(rows[0]->Name, "abc");
  EXPECT_EQ(rows[0]->Value, 1.5f);
  EXPECT_EQ(rows[1]->Id, 7);
  EXPECT_EQ(rows[1]->Name, " ");
  EXPECT_EQ(rows[1]->Value, 0);
  EXPECT_EQ(rows[1]->Kind, Fruit::Apple);
  EXPECT_EQ(recorder.Faults(), (Lines{"Utils - Error --- fruits  values:5  keys:4  line:6,\"a,b\",2,x||P1",
                                      "Utils - Error --- fruits  values:2  keys:4  line:8,two cells||P1"}));
}

TEST(CSVUtils, ConvertsCellsByTheMembersType) {
  // What does not fit an int, such as 7.0 or 99999999999, gives 0. Parentheses and a trailing
  // minus both make a number negative, T and Yes are true but on is not, and an enum may be given
  // by its number.
  const struct {
    const char* Cells;  // Id, IsOpen, Wide, Kind
    int Id;
    bool IsOpen;
    double Wide;
    Fruit Kind;
  } cases[] = {{"+7,Yes,1e3,pear", 7, true, 1000, Fruit::Pear},
               {"7.0, T ,(2.5),1", 0, true, -2.5, Fruit::Pear},
               {"99999999999,on,5-,Apple", 0, false, -5, Fruit::Apple},
               {",,,0", 0, false, 0, Fruit::Apple}};
  for (const auto& expected : cases) {
    const auto rows = CSVUtils::ModelListWithContent<Row>(std::string("Id,IsOpen,Wide,Kind\n") + expected.Cells, 1);
    ASSERT_EQ(rows.size(), 1u) << expected.Cells;
    EXPECT_EQ(rows[0]->Id, expected.Id) << expected.Cells;
    EXPECT_EQ(rows[0]->IsOpen, expected.IsOpen) << expected.Cells;
    EXPECT_EQ(rows[0]->Wide, expected.Wide) << expected.Cells;
    EXPECT_EQ(rows[0]->Kind, expected.Kind) << expected.Cells;
  }
  // An unknown enum name is not replaced by a default as a bad number is.
  EXPECT_THROW(CSVUtils::ModelListWithContent<Row>("Kind\nCherry", 1), std::runtime_error);
}

TEST(CSVUtils, EmptyLinesCountInFilesOnly) {
  TestSupport::TestFolder folder;
  const std::string table = "Id\n\ntypes\n1\n\n2\n";
  CSVUtils::WriteDiskFileContent(folder / "table.csv", table);
  EXPECT_EQ(CSVUtils::ModelListWithPath<Row>(folder / "table.csv", 3).size(), 2u);
  EXPECT_EQ(CSVUtils::ModelListWithContent<Row>(table, 3).size(), 1u);
  EXPECT_EQ(CSVUtils::GetDataList<Row>(folder / "table.csv", 3).size(), 1u);
  EXPECT_EQ(CSVUtils::ModelListWithContent<Row>(table, 4).size(), 0u);

  int index = 1;
  Lines before, after;
  // The line at the index, here types, lands in neither part. An index past the end is set back to
  // the number of lines that are not empty, 4, and all of them go into the first part.
  CSVUtils::SpiltCsvFileByLine(folder / "table.csv", index, before, after);
  EXPECT_EQ(before, Lines{"Id"});
  EXPECT_EQ(after, (Lines{"1", "2"}));
  index = 9;
  CSVUtils::SpiltCsvFileByLine(folder / "table.csv", index, before, after);
  EXPECT_EQ(index, 4);
  EXPECT_EQ(before.size(), 4u);
  EXPECT_TRUE(after.empty());
}

TEST(CSVUtils, AFileWhoseLinesDoNotFitItsColumnsIsNoTable) {
  TestSupport::TestFolder folder;
  // A header alone is a table without rows as long as its columns are known. With semicolons it is
  // a single unknown column, which is refused even where the lines below have one value each and
  // would fit.
  const struct {
    const char* Text;
    int Rows;  // -1: no table
  } cases[] = {
      {"Id,name\n5,a\n", 1},
      {"\xEF\xBB\xBFId,name\r\n5,a\r\n", 1},
      {"Id,name\n5,a\n6,a,b\n", 1},  // one mistake costs one line
      {"name,Id\n", 0},
      {"Id;name\n5;a\n", -1},
      {"Id;name\n5;a,5\n", -1},
      {"Id;name\n", -1},
      {"Id,name,Value\n5,a\n6,b\n", -1},
      {"\xEF\xBB\xBF", -1},
  };
  for (const auto& expected : cases) {
    SCOPED_TRACE(expected.Text);
    Engine::Files::WriteSafely(folder / "table.csv", expected.Text);
    // Stays -1 when the table is refused with an exception.
    int rows = -1;
    try {
      rows = static_cast<int>(CSVUtils::ModelListWithPath<Row>(folder / "table.csv", 1).size());
    } catch (const std::runtime_error&) {
    }
    EXPECT_EQ(rows, expected.Rows);
  }
}

TEST(CSVUtils, ParsesInPartsOnThePoolInOrder) {
  std::vector<std::string_view> lines{"Id"};
  // Values that alternate show a swapped order. The views point to literals, so they outlast the
  // work on the pool.
  for (int i = 0; i < 100; ++i) lines.push_back(i % 2 ? "1" : "2");
  // 100 rows do not divide evenly by 7, so a part of another size is covered too.
  const auto rows = CSVUtils::ModelListWithContentWithMultiThread(lines, 1, CsvRowType::Of<Row>(), 7);
  ASSERT_EQ(rows.size(), 100u);
  for (int i = 0; i < 100; ++i) EXPECT_EQ(std::static_pointer_cast<Row>(rows[i])->Id, i % 2 ? 1 : 2);
}

TEST(CSVUtils, MakesAndChangesSingleRowsByColumnName) {
  const CsvRowType& type = CsvRowType::Of<Row>();
  CSVUtils::Texts cells{{"Id", "3"}, {"name", "n"}, {"Value", "1"}, {"IsOpen", "1"}, {"Wide", "1"}, {"Kind", "Pear"}};
  const auto [made, fault] = CSVUtils::CreateCsvModel(type, cells);
  ASSERT_TRUE(made) << fault;
  EXPECT_EQ(std::static_pointer_cast<Row>(made)->Kind, Fruit::Pear);
  // Each column must be given. Without name there is no row at all, just the text that says which
  // one is missing.
  cells.Erase("name");
  EXPECT_EQ(CSVUtils::CreateCsvModel(type, cells), std::pair(CsvRow(), std::string("name 字段未下发")));

  const CsvRow copy = CSVUtils::CopyCsvModel(made.get(), type);
  // The call is not all or nothing: name, which stands before the unknown column, is changed,
  // while Id behind it keeps 3.
  EXPECT_EQ(CSVUtils::ResetPropertyValues(copy.get(), type, {{"name", "new"}, {"Lost", "1"}, {"Id", "9"}}),
            std::pair(false, std::string("Lost 代码中无对应字段")));
  EXPECT_EQ(std::static_pointer_cast<Row>(copy)->Name, "new");
  EXPECT_EQ(std::static_pointer_cast<Row>(copy)->Id, 3);
  // The original still has n, which shows that the copy was a row of its own.
  CSVUtils::ResetObjectProperties(copy.get(), made.get(), type);
  EXPECT_EQ(std::static_pointer_cast<Row>(copy)->Name, "n");
  EXPECT_EQ(CSVUtils::GetPkPropertyInfo(type)->Name, "Id");
  EXPECT_EQ(CSVUtils::MD5EncryptString("abc"), "900150983cd24fb0d6963f7d28e17f72");
}

// 2024-03-05 08:00:00 UTC, in a zone of UTC+05:30.
class DateTest : public testing::Test {
 protected:
  // The clock in use is a member of the fixture, so TearDown has to take it back before that
  // member is destroyed.
  void SetUp() override { Engine::Clock::SetCurrent(&Clock); }
  void TearDown() override { Engine::Clock::SetCurrent(nullptr); }
  Engine::SetClock Clock{1'709'625'600'000, 19'800};
};

TEST_F(DateTest, ConvertsBetweenCountsAndDates) {
  const DateTime now = DateTime::Now();
  EXPECT_EQ(now, DateTime(2024, 3, 5, 13, 30));
  // A local time, a UTC time and one built from plain numbers, which is taken as local, all lead
  // to the same count of seconds.
  EXPECT_EQ(DateTimeUtils::Since1970(now), 1'709'625'600);
  EXPECT_EQ(DateTimeUtils::Since1970(DateTime::UtcNow()), 1'709'625'600);
  EXPECT_EQ(DateTimeUtils::Since1970(DateTime(2024, 3, 5, 13, 30)), 1'709'625'600);
  EXPECT_EQ(DateTimeUtils::GetUtcTimestamp(), Clock.Milliseconds);
  EXPECT_EQ(DateTimeUtils::GetUtcNowTimeStamp(), Clock.Milliseconds);
  // Unlike the two counts above, this one is shifted by the zone: 19,800 seconds are 19,800,000
  // milliseconds.
  EXPECT_EQ(DateTimeUtils::GetCurrentTimestamp(), Clock.Milliseconds + 19'800'000);
  EXPECT_EQ(DateTimeUtils::ConvertUtcLongToDateTime(Clock.Milliseconds), now);
  EXPECT_EQ(DateTimeUtils::ToStartOfDay(now), DateTime(2024, 3, 5));
  EXPECT_EQ(DateTimeUtils::ToJustBeforeEndOfDay(now), DateTime(2024, 3, 5, 23, 59, 59));
  EXPECT_EQ(DateTimeUtils::YmdStringToDateTime("20240305"), DateTime(2024, 3, 5));
  EXPECT_THROW(DateTimeUtils::YmdStringToDateTime("2024-03-05"), std::invalid_argument);
  EXPECT_THROW(DateTimeUtils::DateTimeToUnixMs(DateTime(1969, 12, 31)), std::invalid_argument);
  // Parts of a unit are cut off towards zero: one and a half minutes are 1, and backwards -1
  // rather than -2.
  EXPECT_EQ(DateTimeUtils::TimeInterval(0, 90'000, TimeUnit::Minute), 1);
  EXPECT_EQ(DateTimeUtils::TimeInterval(90'000, 0, TimeUnit::Minute), -1);
  EXPECT_EQ(DateTimeUtils::TimeInterval(DateTime(2024, 2, 28), DateTime(2024, 3, 1), TimeUnit::Day), 2);
  // 6 January 2024 is a Saturday and the 7th a Sunday, with which a new week begins.
  EXPECT_EQ(DateTimeUtils::GetWeekOfYear(DateTime(2024, 1, 6)), 1);
  EXPECT_EQ(DateTimeUtils::GetWeekOfYear(DateTime(2024, 1, 7)), 2);
}

TEST_F(DateTest, WritesAndReadsTexts) {
  const DateTime time(2024, 3, 5, 8, 4, 9);
  // A lone z gives the hours of the zone without its 30 minutes, and zzz gives both. Text in
  // single quotes is copied as it stands.
  const std::pair<const char*, const char*> cases[] = {
      {"yyyyMMdd", "20240305"},
      {"%z", "+5"},
      {"zzz", "+05:30"},
      {"yyyy/MM/dd HH:mm", "2024/03/05 08:04"},
      {"H:m:s.fff", "8:4:9.000"},
      {"ddd d MMM yy 'at' h tt", "Tue 5 Mar 24 at 8 AM"},
      {"dddd, dd MMMM yyyy HH:mm:ss", "Tuesday, 05 March 2024 08:04:09"}};
  for (const auto& [pattern, text] : cases) EXPECT_EQ(time.ToText(pattern), text);
  // The Z is put behind the local time as it is: 08:04:09 is not converted to UTC.
  EXPECT_EQ(DateTimeUtils::ToEsString(time), "2024-03-05T08:04:09Z");

  DateTime read;
  EXPECT_TRUE(ValueUtils::StringToDateTime(ValueUtils::DateTimeToString(time), read));
  EXPECT_EQ(read, time);
  EXPECT_TRUE(ValueUtils::StringToDateTime("2024/02/29 23:59", read, "yyyy/MM/dd HH:mm"));
  EXPECT_EQ(read, DateTime(2024, 2, 29, 23, 59));
  // Reading is strict: a day that does not exist, hour 24, a month of one digit, a blank at the
  // end and an empty text are all refused.
  for (const char* bad : {"2023/02/29 23:59", "2024/02/29 24:00", "2024/2/29 23:59", "2024/02/29 23:59 ", ""}) {
    EXPECT_FALSE(ValueUtils::StringToDateTime(bad, read, "yyyy/MM/dd HH:mm")) << bad;
  }
}

TEST(DateTimeUtils, WritesShortDurations) {
  // Hours appear from 3,600 seconds on and are not turned into days, so 360,000 seconds give 100
  // hours. Negative times count as 0.
  const std::pair<int, const char*> cases[] = {{0, "00:00"},         {-5, "00:00"},         {59, "00:59"},
                                               {61, "01:01"},        {3'600, "01:00:00"},   {3'661, "01:01:01"},
                                               {35'999, "09:59:59"}, {360'000, "100:00:00"}};
  for (const auto& [seconds, text] : cases) EXPECT_EQ(DateTimeUtils::SecToTime(seconds), text);
}

std::string ToText(const FileUtils::Bytes& bytes) { return {bytes.begin(), bytes.end()}; }

TEST(FileUtils, TheOperationsOnOnePathRunInOrder) {
  TestSupport::TestFolder folder;
  const std::string path = folder / "deep/er/text";
  FileUtils::WriteAllTextAsync(path, "the first and longer text");
  // Asked for between the two writes and awaited after both, it must still give the first text.
  const auto early = FileUtils::ReadAllTextAsync(path);
  FileUtils::WriteAllTextAsync(path, "second");
  EXPECT_EQ(FileUtils::ReadAllTextAsync(path).get(), "second");
  EXPECT_EQ(early.get(), "the first and longer text");
  // Texts are written with a byte order mark, which reading as text takes off again. The shorter
  // text has also left nothing of the longer one behind.
  EXPECT_EQ(ToText(FileUtils::ReadAllBytesAsync(path).get()), "\xEF\xBB\xBFsecond");
  // Offset 1 and count 2 pick b and c out of the four bytes.
  FileUtils::WriteBytesAsync(path, {'a', 'b', 'c', 'd'}, 1, 2, FileMode::Append);
  EXPECT_EQ(FileUtils::ReadAllTextAsync(path).get(), "secondbc");
  FileUtils::WriteAllBytesAsync(path, {'x'});
  EXPECT_EQ(ToText(FileUtils::ReadAllBytesAsync(path).get()), "x");

  // A text is never written over the former one, which a kill in between would leave in pieces.
  std::filesystem::create_hard_link(path, folder / "former");
  // The hard link shares the old content. Writing in place would change it too, while a new file
  // put in its stead leaves x under the link. The get() is needed, since the link is another path
  // and the order holds for one path only.
  FileUtils::WriteAllTextAsync(path, "new").get();
  EXPECT_EQ(FileUtils::ReadAllTextAsync(folder / "former").get(), "x");
}

TEST(FileUtils, AFailedReadNeverCallsBackAndAFailedWriteSaysSo) {
  TestSupport::TestFolder folder;
  TestSupport::FaultRecorder recorder;
  bool isRead = false;
  // Starts as a success, so the failure below must come from the callback.
  WriteResult result{true, nullptr};
  FileUtils::ReadAllTextAsyncWithCallback(folder / "missing", [&](const std::string&) { isRead = true; });
  EXPECT_THROW(FileUtils::ReadAllTextAsync(folder / "missing").get(), std::exception);
  // The empty name makes the path the folder itself, which cannot be written as a file.
  FileUtils::WriteAllTextAsyncWithCallback(folder / "", "text", [&](const WriteResult& r) { result = r; });
  // Callbacks arrive in a step of the frame loop, so the pool must finish first and the loop take
  // a step after it.
  Engine::ThreadPool::Finish();
  Engine::FrameLoop::Instance().Step(0);
  EXPECT_FALSE(isRead);
  EXPECT_FALSE(result.Success);
  EXPECT_TRUE(result.Error);
  // One fault for each of the two reads and one for the write.
  ASSERT_EQ(recorder.Faults().size(), 3u);
  EXPECT_TRUE(recorder.Faults()[0].starts_with("Utils - File System Exception, Path : " + folder / "missing"));
}

TEST(FileUtils, CopiesAndDeletesWholeFolders) {
  TestSupport::TestFolder folder;
  // The copy works on other paths than this write, so the file has to be there before it begins.
  FileUtils::WriteAllTextAsync(folder / "from/a/b/c", "deep").get();
  EXPECT_TRUE(FileUtils::CopyFolder(folder / "from", folder / "to"));
  EXPECT_TRUE(FileUtils::CopyFile(folder / "to/a/b/c", folder / "new/place"));
  EXPECT_EQ(FileUtils::ReadAllTextAsync(folder / "new/place").get(), "deep");
  // A copy that fails must not leave the new parent folder behind.
  EXPECT_FALSE(FileUtils::CopyFile(folder / "missing", folder / "other/place"));
  EXPECT_FALSE(std::filesystem::exists(folder / "other"));
  // Deleting what is already gone, or an empty path, passes without an exception.
  FileUtils::DeleteFolder(folder / "to");
  FileUtils::DeleteFolder(folder / "to");
  FileUtils::DeleteFile("");
  EXPECT_FALSE(std::filesystem::exists(folder / "to"));
}

}  // namespace
}  // namespace Foundation
