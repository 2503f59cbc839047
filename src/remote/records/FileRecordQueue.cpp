#include "remote/records/FileRecordQueue.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <stdexcept>
#include <system_error>

namespace Remote {

static_assert(sizeof(RecHeader) == RecHeader::Size);

namespace {

[[noreturn]] void Fail(const std::string& what) { throw std::system_error(errno, std::generic_category(), what); }

// Reads what there is; bytes past the end of the file count as zero.
void ReadAt(int file, int64_t offset, char* into, size_t size) {
  size_t done = 0;
  while (done < size) {
    const ssize_t got = pread(file, into + done, size - done, offset + done);
    if (got < 0 && errno == EINTR) continue;
    if (got < 0) Fail("reading a record file");
    if (got == 0) break;
    done += got;
  }
  std::memset(into + done, 0, size - done);
}

void WriteAt(int file, int64_t offset, const char* from, size_t size) {
  size_t done = 0;
  while (done < size) {
    const ssize_t put = pwrite(file, from + done, size - done, offset + done);
    if (put < 0 && errno == EINTR) continue;
    if (put < 0) Fail("writing a record file");
    done += put;
  }
}

int64_t LengthOf(int file) {
  struct stat facts;
  if (fstat(file, &facts) != 0) Fail("asking a record file for its length");
  return facts.st_size;
}

}  // namespace

FileRecordQueue::FileRecordQueue(std::string fileName, int recordSize, int maxRecords)
    : _fileName(std::move(fileName)) {
  _header.RecSize = static_cast<int16_t>(recordSize);
  _header.RecMax = static_cast<int16_t>(maxRecords);
  _file = open(_fileName.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  if (_file < 0) Fail("opening " + _fileName);
  try {
    if (flock(_file, LOCK_EX | LOCK_NB) != 0) Fail(_fileName + " is in use");
    ReadHeader();
  } catch (...) {
    close(_file);
    throw;
  }
}

FileRecordQueue::~FileRecordQueue() {
  if (_file >= 0) close(_file);
}

void FileRecordQueue::ReadHeader() {
  if (LengthOf(_file) < RecHeader::Size) {
    WriteHeader();
    return;
  }
  RecHeader stored;
  ReadAt(_file, 0, reinterpret_cast<char*>(&stored), sizeof(stored));
  const auto inRing = [&](int slot) { return slot >= 0 && slot < _header.RecMax; };
  const bool isSound = stored.RecSize == _header.RecSize && stored.RecMax == _header.RecMax && stored.RecCount >= 0 &&
                       stored.RecCount <= stored.RecMax && inRing(stored.RecFirst) && inRing(stored.RecLast);
  if (isSound) {
    _header = stored;
  } else {
    ClearAll();
  }
}

int FileRecordQueue::RecordCount() const {
  std::lock_guard guard(_lock);
  return _header.RecCount;
}

void FileRecordQueue::WriteRecord(const std::string& record) {
  RequireOpen("WriteRecord");
  const int slots = SlotsOf(record);
  if (slots > _header.RecMax) throw std::runtime_error("FileRecordQueue::WriteRecord: record too long");

  std::lock_guard guard(_lock);
  const int countBefore = _header.RecCount;
  for (int i = 0, at = _header.RecLast; i < slots; ++i, at = Next(at)) {
    if (at == _header.RecFirst && _header.RecCount > 0) RemoveOldest();
  }
  // The slots that made room are overwritten next: a kill in between must not leave them in the queue.
  if (_header.RecCount != countBefore) WriteHeader();

  // The record counts only when all of it is there: the next one takes the place of what a full disk broke off.
  const int end = WriteSlots(_header.RecLast, record);
  _header.RecLast = static_cast<int16_t>(end);
  ++_header.RecCount;
  WriteHeader();
}

void FileRecordQueue::ReturnRecord(const std::string& record) {
  try {
    WriteRecord(record);
  } catch (const std::system_error&) {
    std::lock_guard guard(_lock);
    const int slots = SlotsOf(record);
    const int used = (_header.RecLast - _header.RecFirst + _header.RecMax) % _header.RecMax;
    if (_header.RecCount == 0 || used == 0 || used + slots > _header.RecMax) throw;
    const int first = (_header.RecFirst - slots + _header.RecMax) % _header.RecMax;
    WriteSlots(first, record);
    _header.RecFirst = static_cast<int16_t>(first);
    ++_header.RecCount;
    WriteHeader();
  }
}

// Answers the slot behind it.
int FileRecordQueue::WriteSlots(int slot, const std::string& record) {
  std::string bytes = record;
  bytes.resize(static_cast<size_t>(SlotsOf(record)) * _header.RecSize, '\0');
  for (size_t at = 0; at < bytes.size(); at += _header.RecSize, slot = Next(slot)) {
    WriteAt(_file, OffsetOf(slot), bytes.data() + at, _header.RecSize);
  }
  return slot;
}

std::optional<std::vector<std::string>> FileRecordQueue::FetchRecord(int count, bool remove) {
  RequireOpen("FetchRecord");
  std::lock_guard guard(_lock);
  if (count <= 0 || _header.RecCount == 0) return std::nullopt;

  std::vector<std::string> records;
  int at = _header.RecFirst;
  int left = _header.RecCount;
  for (; left > 0 && static_cast<int>(records.size()) < count; --left) {
    std::string bytes(_header.RecSize, '\0');
    ReadSlot(at, bytes.data());
    while (bytes.back() != '\0') {
      at = Next(at);
      if (at == _header.RecLast) throw LoopRecordError("FileRecordQueue::FetchRecord: loop record");
      bytes.resize(bytes.size() + _header.RecSize);
      ReadSlot(at, bytes.data() + bytes.size() - _header.RecSize);
    }
    bytes.resize(bytes.find('\0', bytes.size() - _header.RecSize));
    records.push_back(std::move(bytes));
    at = Next(at);
  }
  if (remove) {
    _header.RecFirst = static_cast<int16_t>(at);
    _header.RecCount = static_cast<int16_t>(left);
    if (left == 0) Empty();
    WriteHeader();
  }
  return records;
}

void FileRecordQueue::RemoveRecord(int count) {
  RequireOpen("RemoveRecord");
  std::lock_guard guard(_lock);
  for (int i = 0; i < count && _header.RecCount > 0; ++i) RemoveOldest();
  if (_header.RecCount == 0) Empty();
  WriteHeader();
}

void FileRecordQueue::ClearAll() {
  RequireOpen("ClearAll");
  std::lock_guard guard(_lock);
  Empty();
  WriteHeader();
  if (ftruncate(_file, RecHeader::Size) != 0) Fail("cutting " + _fileName);
}

int FileRecordQueue::Capacity() const {
  std::lock_guard guard(_lock);
  return static_cast<int>((LengthOf(_file) - RecHeader::Size) / _header.RecSize);
}

void FileRecordQueue::RemoveFile() {
  std::lock_guard guard(_lock);
  if (_file >= 0) close(_file);
  _file = -1;
  unlink(_fileName.c_str());
}

void FileRecordQueue::RequireOpen(const char* operation) const {
  if (_file < 0) throw std::runtime_error(std::string("FileRecordQueue::") + operation + ": file not open");
}

void FileRecordQueue::WriteHeader() { WriteAt(_file, 0, reinterpret_cast<const char*>(&_header), sizeof(_header)); }

void FileRecordQueue::ReadSlot(int slot, char* into) const { ReadAt(_file, OffsetOf(slot), into, _header.RecSize); }

void FileRecordQueue::RemoveOldest() {
  std::string slot(_header.RecSize, '\0');
  do {
    ReadSlot(_header.RecFirst, slot.data());
    _header.RecFirst = static_cast<int16_t>(Next(_header.RecFirst));
    if (slot.back() != '\0' && _header.RecFirst == _header.RecLast) {
      // No record ends here: the rest of the ring is damaged.
      _header.RecCount = 0;
      return;
    }
  } while (slot.back() != '\0');
  --_header.RecCount;
}

void FileRecordQueue::Empty() { _header.RecCount = _header.RecFirst = _header.RecLast = 0; }

}  // namespace Remote
