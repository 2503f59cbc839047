#pragma once

#include <atomic>
#include <map>

#include "foundation/data/SqliteConnection.h"
#include "services/core/Router.h"
#include "services/core/TaskQueue.h"
#include "services/storage/AesStringCrypto.h"
#include "services/storage/StorageTable.h"
#include "services/storage/ValueTree.h"

namespace Services {

// The store behind "storage://": values by dotted paths, and tables of described classes.
//   /set/a.b   changes the memory at once and writes a row into the journal, a table; never answers
//   /get/a.b   answers from memory
//   /table/…   see StorageTables.cpp
// From time to time all values go into one file, the snapshot, and the rows that it covers are deleted. A kill at any
// moment loses at most the sets whose rows were still waiting. Files that cannot be read are set aside as ".bad".
class StorageService : public Router {
 public:
  // path: of the files, which add ".db" and ".json". With null for the crypto they can be read by everyone.
  explicit StorageService(std::string path, std::shared_ptr<const IStringCrypto> crypto = AesStringCrypto::Default());

  // A snapshot is due after so many sets, and at the first set after so many seconds.
  int64_t AutoSaveRowCount() const { return _autoSaveRowCount; }
  void SetAutoSaveRowCount(int64_t count) { _autoSaveRowCount = count; }
  int64_t AutoSaveSeconds() const { return _autoSaveSeconds; }
  void SetAutoSaveSeconds(int64_t seconds) { _autoSaveSeconds = seconds; }

 private:
  void OnSet(const std::string& keyPath, const Value& data);
  void OnGet(const std::string& keyPath, const ResultCallback& result);

  // --- Only on the queue
  void Load();
  ValueTree ReadSnapshot();
  void OpenDatabase();
  void ReadJournal(ValueTree& tree);
  void Write(StorageTable row);
  void AutoSave();
  void Save();
  std::string Encrypt(const std::string& text) const { return _crypto ? _crypto->Encrypt(text) : text; }
  std::string Decrypt(const std::string& text) const;

  void UseTables();
  // Answers with what the work gives, or with its failure.
  void Answer(const ResultCallback& result, std::function<Value()> work);
  Foundation::SqliteConnection& Database() const;  // throws when there is none
  Value Create(const Value& data);
  Value Query(const Value& data) const;
  Value Execute(const Value& data) const;

  const std::string _dbFile;
  const std::string _jsonFile;
  const std::shared_ptr<const IStringCrypto> _crypto;
  std::atomic<int64_t> _autoSaveRowCount = 20;
  std::atomic<int64_t> _autoSaveSeconds = 30;

  std::mutex _treeLock;  // for the next three; held while a journal row is queued, so that both have one order
  ValueTree _rootObject;
  std::atomic<bool> _isReadyed = false;               // written under the lock, read also without
  std::vector<std::pair<std::string, Value>> _early;  // sets until then

  // Only jobs of the queue use these.
  std::unique_ptr<Foundation::SqliteConnection> _conn;
  std::map<std::string, const Foundation::TableInfo*> _tables;  // by name
  int64_t _saveId = 0;                                          // the last journal row that the snapshot covers
  int64_t _lastId = 0;                                          // the last one of all
  int64_t _saveSeconds = 0;                                     // when the snapshot was made, or loaded

  TaskQueue _taskQueue;
};

}  // namespace Services
