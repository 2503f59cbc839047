#include "services/storage/StorageService.h"

#include <filesystem>

#include "engine/base/Clock.h"
#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"

namespace Services {

using Foundation::DamagedDatabase;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::SqliteConnection;

namespace {

constexpr std::string_view SetRoute = "/set/";
constexpr std::string_view GetRoute = "/get/";

int64_t NowSeconds() { return Engine::Clock::Current().UtcMilliseconds() / 1000; }

template <class Work>
bool Guard(const std::string& message, Work&& work) {
  return LogManager::Guard("[Logic] [Storage] " + message, std::nullopt, FatalLevel::P1, work);
}

void SetAside(const std::string& file) {
  std::error_code error;
  std::filesystem::rename(file, file + ".bad", error);
}

}  // namespace

StorageService::StorageService(std::string path, std::shared_ptr<const IStringCrypto> crypto)
    : _dbFile(path + ".db"), _jsonFile(path + ".json"), _crypto(std::move(crypto)) {
  LogManager::LogInfo("[Logic] [Storage] " + _dbFile);
  _taskQueue.Run([this] { Load(); });
  Use(std::regex("^/set/"), [this](const std::string& uri, const Value& data, const ResultCallback&) {
    OnSet(uri.substr(SetRoute.size()), data);
  });
  Use(std::regex("^/get/"), [this](const std::string& uri, const Value&, const ResultCallback& result) {
    OnGet(uri.substr(GetRoute.size()), result);
  });
  UseTables();
}

void StorageService::OnSet(const std::string& keyPath, const Value& data) {
  StorageTable row{0, keyPath, data.ToJson()};
  std::lock_guard lock(_treeLock);
  if (_isReadyed) {
    _rootObject.Set(ValueTree::KeysOf(keyPath), data);
  } else {
    _early.emplace_back(keyPath, data);
  }
  _taskQueue.Run([this, row = std::move(row)] { Write(row); });
}

void StorageService::OnGet(const std::string& keyPath, const ResultCallback& result) {
  const auto answer = [this, keys = ValueTree::KeysOf(keyPath), result] {
    std::unique_lock lock(_treeLock);
    const Value found = _rootObject.Get(keys);
    lock.unlock();
    result(Result(found));
  };
  if (_isReadyed) {
    answer();
  } else {
    _taskQueue.Run(answer);  // behind the loading
  }
}

void StorageService::Load() {
  ValueTree tree = ReadSnapshot();
  _saveSeconds = NowSeconds();
  const bool isOpen = Guard("cannot open the database", [&] {
    try {
      OpenDatabase();
      ReadJournal(tree);
    } catch (const DamagedDatabase&) {
      LogManager::LogFatal("[Logic] [Storage] the database is damaged", std::current_exception(), std::nullopt,
                           FatalLevel::P1);
      _conn = nullptr;
      SetAside(_dbFile);
      SetAside(_dbFile + "-journal");
      OpenDatabase();
    }
  });
  if (!isOpen) _conn = nullptr;  // no snapshot may delete rows that were not read
  {
    std::lock_guard lock(_treeLock);
    _rootObject = std::move(tree);
    for (auto& [keyPath, value] : _early) _rootObject.Set(ValueTree::KeysOf(keyPath), std::move(value));
    _early.clear();
    _isReadyed = true;
  }
  AutoSave();
}

std::string StorageService::Decrypt(const std::string& text) const {
  if (!_crypto) return text;
  try {
    return _crypto->Decrypt(text);
  } catch (const std::exception&) {
    Engine::Json::Parse(text);  // a store that had no crypto before holds plain JSON; anything else is damaged
    return text;
  }
}

ValueTree StorageService::ReadSnapshot() {
  ValueTree tree;
  tree.Set({}, Engine::Value::Object());
  std::error_code error;
  if (!std::filesystem::exists(_jsonFile, error)) return tree;
  const bool isRead = Guard("the snapshot is damaged", [&] {
    const Value snapshot = Value::FromJson(Decrypt(Engine::Files::ReadText(_jsonFile).value()));
    const Value root = snapshot.Get("root");
    const Value id = snapshot.Get("id");
    if (!root.Json() || !root.Json()->IsObject() || id.IsNull()) throw std::runtime_error("no snapshot");
    _saveId = _lastId = id.LongValue();
    tree.Set({}, root);
  });
  if (!isRead) SetAside(_jsonFile);
  return tree;
}

void StorageService::OpenDatabase() {
  std::filesystem::create_directories(std::filesystem::path(_dbFile).parent_path());
  auto database = std::make_unique<SqliteConnection>(_dbFile);
  const auto check = database->Query("PRAGMA quick_check(1)");
  if (check.empty() || check[0]["quick_check"].AsText() != "ok") throw DamagedDatabase("its pages are mixed up");
  database->CreateTable<StorageTable>();
  // A new database beside an old snapshot: rows must not get ids that the snapshot covers already.
  database->Execute("UPDATE sqlite_sequence SET seq = ? WHERE name = 'storage' AND seq < ?", {_saveId, _saveId});
  database->Execute(
      "INSERT INTO sqlite_sequence (name, seq) SELECT 'storage', ? WHERE NOT EXISTS "
      "(SELECT 1 FROM sqlite_sequence WHERE name = 'storage')",
      {_saveId});
  _conn = std::move(database);
  _tables["storage"] = &Foundation::TableInfo::Of<StorageTable>();
}

void StorageService::ReadJournal(ValueTree& tree) {
  for (const StorageTable& row : _conn->Select<StorageTable>("WHERE id > ? ORDER BY id ASC", {_saveId})) {
    Guard("a value of the journal cannot be read",
          [&] { tree.Set(ValueTree::KeysOf(row.KeyPath), Value::FromJson(Decrypt(row.Value))); });
    _lastId = row.Id;
  }
}

void StorageService::Write(StorageTable row) {
  row.Value = Encrypt(row.Value);
  Database().Together([&] {
    Database().InsertNew(Foundation::TableInfo::Of<StorageTable>(), &row);
    Database().Execute("DELETE FROM storage WHERE key = ? AND id < ?", {row.KeyPath, row.Id});
  });
  _lastId = row.Id;
  AutoSave();
}

void StorageService::AutoSave() {
  const int64_t rows = _lastId - _saveId;
  if (rows >= _autoSaveRowCount || (rows > 0 && NowSeconds() - _saveSeconds > _autoSaveSeconds)) Save();
}

void StorageService::Save() {
  const int64_t id = _lastId;
  std::unique_lock lock(_treeLock);
  const ValueTree tree = _rootObject;  // its values are shared and stay as they are
  lock.unlock();
  const std::string text = Engine::Json::Write(Engine::Value::Object{{"id", id}, {"root", tree.Plain()}});
  if (!Engine::Files::WriteSafely(_jsonFile, Encrypt(text))) throw std::runtime_error("cannot write " + _jsonFile);
  _saveId = id;
  _saveSeconds = NowSeconds();
  Database().Execute("DELETE FROM storage WHERE id <= ?", {id});
}

}  // namespace Services
