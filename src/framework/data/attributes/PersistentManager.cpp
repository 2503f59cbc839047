#include "framework/data/attributes/PersistentManager.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "foundation/log/LogManager.h"
#include "framework/data/attributes/FerruleLoopThread.h"

namespace Framework {

namespace fs = std::filesystem;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;

namespace {
fs::path Beside(fs::path file, const char* ending) { return file += ending; }

// Gives the file a second name, whoever had that name before. The file itself stays in place.
void NameAlso(const fs::path& file, const fs::path& name) {
  std::error_code error;
  const fs::path beside = Beside(name, ".new");
  fs::remove(beside, error);
  fs::create_hard_link(file, beside, error);
  if (error) fs::copy_file(file, beside, fs::copy_options::overwrite_existing, error);
  if (!error) fs::rename(beside, name, error);
}
}  // namespace

PersistentManager::PersistentManager(fs::path file) : _file(std::move(file)), _copy(Beside(_file, ".last")) {}

PersistentManager::~PersistentManager() = default;

std::unique_ptr<RootAttr> PersistentManager::Load(const MakeRoot& makeRoot) {
  std::scoped_lock lock(_fileLocker);
  std::error_code error;
  if (!fs::exists(_file, error)) return nullptr;
  try {
    return Read(_file, makeRoot);
  } catch (...) {
    LogManager::LogFatal("Attr还原失败", std::current_exception(), LogModules::Ferrule, FatalLevel::P0);
  }
  const fs::path bad = Beside(_file, ".bad");
  try {
    auto root = Read(_copy, makeRoot);
    // From here on the copy's content is the file's, so that the next save does not replace it by the damaged one.
    NameAlso(_file, bad);
    NameAlso(_copy, _file);
    return root;
  } catch (...) {
    fs::rename(_file, bad, error);
    return nullptr;
  }
}

std::unique_ptr<RootAttr> PersistentManager::Read(const fs::path& file, const MakeRoot& makeRoot) {
  const auto bytes = Engine::Files::ReadText(file);
  if (!bytes) throw std::runtime_error("cannot read " + file.filename().string());
  auto root = makeRoot();
  if (root->Read(*bytes) == RootAttr::Content::Whole) return root;

  LogManager::LogFatal("预期Fatal, 升级用户重置Ferrule数据", nullptr, LogModules::Ferrule, FatalLevel::P2);
  std::error_code error;
  fs::remove(file, error);
  return nullptr;
}

void PersistentManager::SaveSync(const RootAttr& root) {
  const std::string bytes = root.ToBytes();
  const uint64_t number = ++_encoded;
  std::scoped_lock lock(_fileLocker);
  Write(bytes, number);
}

void PersistentManager::ForceSave(const RootAttr& root, OnAttrSaveToFile callback) {
  if (!_thread) _thread = std::make_unique<FerruleLoopThread>();
  _thread->Post([this, bytes = root.ToBytes(), number = ++_encoded, callback = std::move(callback)] {
    std::scoped_lock lock(_fileLocker);
    std::exception_ptr failure;
    try {
      Write(bytes, number);
    } catch (...) {
      failure = std::current_exception();
      LogManager::LogFatal("Attr持久化失败", failure, LogModules::Ferrule, FatalLevel::P0);
    }
    if (callback) callback(!failure, failure);
  });
}

void PersistentManager::Write(const std::string& bytes, uint64_t number) {
  if (number < _written) return;
  NameAlso(_file, _copy);
  if (!Engine::Files::WriteSafely(_file, bytes)) throw std::runtime_error("cannot write " + _file.filename().string());
  _written = number;
}

}  // namespace Framework
