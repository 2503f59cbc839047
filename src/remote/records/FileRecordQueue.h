#pragma once

#include <cstdint>
#include <mutex>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

namespace Remote {

// The first 16 bytes of a ring file, little-endian.
struct RecHeader {
  static constexpr int Size = 16;

  int16_t Sign = 1;
  int16_t RecSize = 0;   // bytes of a slot
  int16_t RecMax = 0;    // slots of the ring
  int16_t RecCount = 0;  // records in the queue, each of one slot or more
  int16_t RecFirst = 0;  // slot where the oldest record begins
  int16_t RecLast = 0;   // slot where the next record will begin
  int16_t Reserved1 = 0;
  int16_t Reserved2 = 0;
};

// The records of a file run in a circle: it is damaged, and only ClearAll helps.
class LoopRecordError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// A queue of texts in one file of fixed-size slots used as a ring. It survives restarts and kills; when it is
// full the oldest records give way. Any thread may use it. Failures are exceptions.
class FileRecordQueue {
 public:
  // A file that was written with another slot size or count, or whose header cannot be true, is emptied.
  FileRecordQueue(std::string fileName, int recordSize, int maxRecords);
  ~FileRecordQueue();
  FileRecordQueue(const FileRecordQueue&) = delete;
  FileRecordQueue& operator=(const FileRecordQueue&) = delete;

  int RecordCount() const;
  void WriteRecord(const std::string& record);
  // Puts a record back that was taken out a moment ago: to the end, or to its old place when the disk is full.
  void ReturnRecord(const std::string& record);

  // Up to `count` records, oldest first; nothing when the queue is empty. LoopRecordError when it is damaged.
  std::optional<std::vector<std::string>> FetchRecord(int count, bool remove);

  void RemoveRecord(int count);
  void ClearAll();

  // Slots that the file holds so far.
  int Capacity() const;

  // Closes and deletes the file. The queue cannot be used afterwards.
  void RemoveFile();

 private:
  void RequireOpen(const char* operation) const;
  int Next(int slot) const { return slot + 1 >= _header.RecMax ? 0 : slot + 1; }
  int SlotsOf(const std::string& record) const { return static_cast<int>(record.size() / _header.RecSize) + 1; }
  int WriteSlots(int slot, const std::string& record);
  int64_t OffsetOf(int slot) const { return RecHeader::Size + int64_t{slot} * _header.RecSize; }
  void ReadHeader();
  void WriteHeader();
  void ReadSlot(int slot, char* into) const;
  void RemoveOldest();
  void Empty();

  mutable std::mutex _lock;
  std::string _fileName;
  RecHeader _header;
  int _file = -1;
};

}  // namespace Remote
