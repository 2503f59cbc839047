/*
 * Loads and saves one tree of attributes as a sealed file with a second copy beside it. A save
 * encodes the tree on the calling thread and takes a number from _encoded; Write then skips
 * outdated or unchanged bytes under _fileLocker. Load chooses between the file and the copy by
 * their seals, and Read turns the chosen bytes into a tree.
 */
#include "framework/data/attributes/PersistentManager.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/SecondName.h"
#include "foundation/data/Crypto.h"
#include "foundation/log/LogManager.h"
#include "framework/data/attributes/FerruleLoopThread.h"

namespace Framework {

namespace fs = std::filesystem;
using Engine::SecondName;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;

namespace {

// The last field of the file: a hash of all before it. Readers that do not know its number leave it out.
std::string SealOf(std::string_view content) {
  constexpr int Number = 99998;
  ProtoWriter field;
  field.Text(Number, Foundation::Crypto::Md5(content));
  return field.Bytes();
}

// Whether it is no longer what was written. Files of older versions have no seal and cannot tell.
bool IsSealBroken(const fs::path& file) {
  static const std::string anySeal = SealOf("");
  // What a seal begins with, whatever the content: the digest at its end has a constant length, so
  // cutting it off leaves the field's fixed head.
  static const std::string start = anySeal.substr(0, anySeal.size() - Foundation::Crypto::Md5("").size());
  // A missing file reads as empty and so counts as unbroken, which is why Load also asks whether
  // the copy exists.
  const std::string bytes = Engine::Files::ReadText(file).value_or("");
  if (bytes.size() < anySeal.size()) return false;
  const std::string_view content = std::string_view(bytes).substr(0, bytes.size() - anySeal.size());
  const std::string_view seal = std::string_view(bytes).substr(content.size());
  return seal.starts_with(start) && seal != SealOf(content);
}

}  // namespace

PersistentManager::PersistentManager(fs::path file)
    : _file(std::move(file)), _copy(SecondName::Beside(_file, ".last")) {}

// Defined here, where FerruleLoopThread is a complete type. _thread is declared last and so
// destroyed first, while the lock and the paths its tasks use still exist.
PersistentManager::~PersistentManager() = default;

std::unique_ptr<RootAttr> PersistentManager::Load(const MakeRoot& makeRoot) {
  std::scoped_lock lock(_fileLocker);
  std::error_code error;
  if (!fs::exists(_file, error) && !fs::exists(_copy, error)) return nullptr;
  std::unique_ptr<RootAttr> root;
  const auto read = [&](const fs::path& file) {
    return LogManager::Guard("Attr还原失败", LogModules::Ferrule, FatalLevel::P0, [&] { root = Read(file, makeRoot); });
  };
  const bool isCopyBetter = IsSealBroken(_file) && fs::exists(_copy, error) && !IsSealBroken(_copy);
  if (isCopyBetter) LogManager::LogFatal("Attr还原失败: damaged", nullptr, LogModules::Ferrule, FatalLevel::P0);
  if (!isCopyBetter && read(_file)) return root;
  // Out of the way first, so that no save ever makes a copy of it.
  const fs::path damaged = SecondName::Beside(_file, ".bad");
  fs::rename(_file, damaged, error);
  if (fs::exists(_copy, error) && read(_copy)) {
    SecondName::Give(_copy, _file);
  } else if (isCopyBetter && read(damaged)) {
    SecondName::Give(damaged, _file);  // a lost bit is better than a new player
  }
  return root;
}

std::unique_ptr<RootAttr> PersistentManager::Read(const fs::path& file, const MakeRoot& makeRoot) {
  const auto bytes = Engine::Files::ReadText(file);
  if (!bytes) throw std::runtime_error("cannot read " + file.filename().string());
  auto root = makeRoot();
  if (root->Read(*bytes) == RootAttr::Content::Whole) return root;

  // Returning null without throwing makes Load hand the null on instead of trying the copy.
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
  // The captures are made on the calling thread, so the save thread never touches the tree. The
  // callback runs with the lock held and must not call Load or SaveSync, as the mutex is not
  // recursive.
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
  // If ForceSave takes number 5 and SaveSync then writes 6 first, the late 5 returns here and
  // counts as saved.
  if (number < _written) return;
  if (bytes != _content) {
    SecondName::Give(_file, _copy);
    if (!Engine::Files::WriteSafely(_file, bytes + SealOf(bytes))) {
      throw std::runtime_error("cannot write " + _file.filename().string());
    }
    // Set only after a successful write, so that the same bytes are tried again after a failure.
    _content = bytes;
  }
  _written = number;
}

}  // namespace Framework
