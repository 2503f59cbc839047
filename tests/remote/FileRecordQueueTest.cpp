/*
 * Drives the ring file through a small queue that is closed and reopened within each test, so that
 * stored state is checked as well as state in memory. Most tests use four slots of eight bytes,
 * which makes overflow and wrapping happen after a few letters. Damage is written straight into
 * the file between two openings, and a limit on file size plays the full disk.
 */
#include <gtest/gtest.h>
#include <signal.h>
#include <sys/resource.h>

#include <fstream>
#include <memory>

#include "remote/records/FileRecordQueue.h"
#include "support/TestFolder.h"

using Remote::FileRecordQueue;
using Texts = std::vector<std::string>;

namespace {

class FileRecordQueueTest : public testing::Test {
 protected:
  // The old queue is closed before the new one opens the file; assigning alone would construct the
  // second while the first was still there.
  void Open(int slotSize = 8, int slots = 4) {
    _queue.reset();
    _queue = std::make_unique<FileRecordQueue>(_file, slotSize, slots);
  }
  Texts All() { return _queue->FetchRecord(100, false).value_or(Texts()); }

  // Leaves the queue closed, so Open has to follow before the next use.
  void Patch(std::streamoff offset, const std::string& bytes) {
    _queue.reset();
    std::fstream file(_file, std::ios::in | std::ios::out | std::ios::binary);
    file.seekp(offset);
    file << bytes;
  }

  TestSupport::TestFolder _folder;
  std::string _file = _folder / "ring.data";
  std::unique_ptr<FileRecordQueue> _queue;
};

}  // namespace

TEST_F(FileRecordQueueTest, KeepsTheNewestRecordsWholeAcrossRestarts) {
  struct Case {
    const char* Name;
    Texts Written;
    Texts Kept;
  };
  // A record takes its bytes plus one, rounded up to whole slots. The 16 bytes that wrap around
  // need three slots, so with a, b and c already there the first two have to go; 31 bytes fill all
  // four slots.
  const Case cases[] = {
      {"one slot holds seven bytes", {"1234567", "b"}, {"1234567", "b"}},
      {"the oldest gives way", {"a", "b", "c", "d", "e"}, {"b", "c", "d", "e"}},
      {"a long record goes as a whole", {"12345678", "b", "c", "d"}, {"b", "c", "d"}},
      {"a long record wraps around", {"a", "b", "c", "123456789 123456"}, {"c", "123456789 123456"}},
      {"a record may fill the ring", {"a", std::string(31, 'x')}, {std::string(31, 'x')}},
      {"other scripts count by bytes", {"уровень", "b"}, {"уровень", "b"}},
  };
  for (const Case& test : cases) {
    SCOPED_TRACE(test.Name);
    std::filesystem::remove(_file);
    Open();
    for (const std::string& record : test.Written) _queue->WriteRecord(record);
    Open();
    EXPECT_EQ(All(), test.Kept);
    EXPECT_EQ(_queue->RecordCount(), static_cast<int>(test.Kept.size()));
  }
  EXPECT_THROW(_queue->WriteRecord(std::string(32, 'x')), std::runtime_error);
}

TEST_F(FileRecordQueueTest, RemovesWhatItGives) {
  Open();
  for (const char* record : {"a", "bbbbbbbbbb", "c"}) _queue->WriteRecord(record);
  EXPECT_EQ(_queue->FetchRecord(1, true), Texts{"a"});
  _queue->RemoveRecord(1);
  Open();
  EXPECT_EQ(All(), Texts{"c"});
  _queue->RemoveRecord(5);
  EXPECT_EQ(_queue->FetchRecord(1, true), std::nullopt);
}

TEST_F(FileRecordQueueTest, IsEmptiedByAnotherSlotSizeOrAHeaderThatCannotBeTrue) {
  // Two bytes, low one first, as the header stores its numbers.
  const auto word = [](int value) { return std::string{static_cast<char>(value), static_cast<char>(value >> 8)}; };
  const std::pair<int, std::string> headers[] = {
      {2, word(16)}, {6, word(-1)}, {6, word(5)}, {8, word(4)}, {10, word(-2)}};
  for (const auto& [offset, bytes] : headers) {
    SCOPED_TRACE(offset);
    Open();
    _queue->WriteRecord("a");
    Patch(offset, bytes);
    Open();
    EXPECT_EQ(_queue->RecordCount(), 0);
    _queue->WriteRecord("b");
    EXPECT_EQ(All(), Texts{"b"});
  }
}

TEST_F(FileRecordQueueTest, EndsOnDamagedSlots) {
  const auto damage = [&] {
    std::filesystem::remove(_file);
    Open();
    for (const char* record : {"a", "b", "c", "d"}) _queue->WriteRecord(record);
    // Overwrites all four slots, 4 * 8 bytes, behind a header of 16 bytes that stays as it was.
    Patch(16, std::string(32, 'x'));
    Open();
  };
  damage();
  EXPECT_THROW(All(), Remote::LoopRecordError);
  _queue->ClearAll();
  EXPECT_EQ(_queue->RecordCount(), 0);

  damage();
  _queue->RemoveRecord(4);
  EXPECT_EQ(_queue->RecordCount(), 0);

  damage();
  _queue->WriteRecord("e");
  EXPECT_EQ(All(), Texts{"e"});
}

TEST_F(FileRecordQueueTest, LosesNothingElseOnAFullDisk) {
  // No file may grow from here on.
  struct FullDisk {
    explicit FullDisk(const std::string& file) {
      // Without this the signal for exceeding the limit would end the process; ignored, the write
      // fails with an error that the queue can report.
      signal(SIGXFSZ, SIG_IGN);
      getrlimit(RLIMIT_FSIZE, &Before);
      const rlimit now{std::filesystem::file_size(file), Before.rlim_max};
      setrlimit(RLIMIT_FSIZE, &now);
    }
    ~FullDisk() { setrlimit(RLIMIT_FSIZE, &Before); }
    rlimit Before;
  };
  Open(8, 10);
  for (const char* record : {"aaaaaaaaaa", "b", "c"}) _queue->WriteRecord(record);
  {
    const FullDisk disk(_file);
    EXPECT_THROW(_queue->WriteRecord("dddddddddd"), std::system_error);
    EXPECT_EQ(All(), (Texts{"aaaaaaaaaa", "b", "c"}));
    EXPECT_EQ(_queue->FetchRecord(1, true), Texts{"aaaaaaaaaa"});
    // Neither taking a record nor putting it back may need a larger file, and the returned one has
    // to stand first again.
    _queue->ReturnRecord("aaaaaaaaaa");
  }
  _queue->WriteRecord("e");
  Open(8, 10);
  EXPECT_EQ(All(), (Texts{"aaaaaaaaaa", "b", "c", "e"}));
}
