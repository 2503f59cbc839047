/*
 * Keeps settings in memory and writes the whole file when one changes, with the content before it
 * kept beside it. The constructor reads the file and falls back on that earlier content. A
 * Gathering puts off the writes of its thread until the outermost one for the file ends.
 */
#include "engine/device/SettingsFile.h"

#include <stdexcept>
#include <utility>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/SecondName.h"

namespace Engine {

namespace {
// One for each thread, so changes from other threads are still written at once.
thread_local SettingsFile* Gathered = nullptr;  // whose changes this thread gathers

// Beside the file: its content before the last write.
std::filesystem::path LastOf(const std::filesystem::path& file) { return SecondName::Beside(file, ".last"); }

Value::Object Read(const std::filesystem::path& file) {
  const auto text = Files::ReadText(file);
  if (!text) throw std::runtime_error("no access");
  const Value values = Json::Parse(*text);
  if (!values.IsObject()) throw std::runtime_error("not an object");
  return values.AsObject();
}
}  // namespace

SettingsFile::SettingsFile(std::filesystem::path path) : _path(std::move(path)) {
  const std::filesystem::path last = LastOf(_path);
  std::error_code ignored;
  // A first start, not an error. If only the earlier content exists, reading fails below and it is
  // brought back.
  if (!std::filesystem::exists(_path, ignored) && !std::filesystem::exists(last, ignored)) return;
  try {
    _values = Read(_path);
  } catch (const std::exception& error) {
    Log::Error("The settings in " + _path.string() + " cannot be read (" + error.what() +
               "); they are set aside and the game starts with the ones before, or new ones");
    // An error is ignored here, since the file may be missing altogether.
    std::filesystem::rename(_path, SecondName::Beside(_path, ".damaged"), ignored);
    try {
      // If this fails too, the values stay empty and the game starts with new ones.
      _values = Read(last);
      SecondName::Give(last, _path);
    } catch (const std::exception&) {
    }
  }
}

Value SettingsFile::Get(const std::string& key) const {
  std::lock_guard lock(_lock);
  return _values.GetOr(key, Value());
}

bool SettingsFile::Has(const std::string& key) const {
  std::lock_guard lock(_lock);
  return _values.Contains(key);
}

void SettingsFile::Set(const std::string& key, Value value) { Set(Value::Object{{key, std::move(value)}}); }

void SettingsFile::Set(const Value::Object& values) {
  std::lock_guard lock(_lock);
  Value::Object changed = _values;
  bool isNew = false;
  for (const auto& [key, value] : values) {
    const Value* old = changed.Find(key);
    // The kind is compared as well, so a change of kind alone is kept. Equal values cause no
    // write, which would also replace the earlier content.
    if (old && old->GetKind() == value.GetKind() && *old == value) continue;
    changed.Set(key, value);
    isNew = true;
  }
  if (isNew) Write(std::move(changed));
}

void SettingsFile::Delete(const std::string& key) {
  std::lock_guard lock(_lock);
  if (!_values.Contains(key)) return;
  Value::Object changed = _values;
  changed.Erase(key);
  Write(std::move(changed));
}

void SettingsFile::DeleteAll() {
  std::lock_guard lock(_lock);
  if (!_values.IsEmpty()) Write({});
}

// Expects the caller to hold the lock.
void SettingsFile::Write(Value::Object values) {
  _values = std::move(values);
  _isSaved = false;
  if (Gathered != this) Save();
}

void SettingsFile::Save() {
  _isSaved = true;
  // Must come before the write; afterwards the earlier content would be gone.
  SecondName::Give(_path, LastOf(_path));
  if (!Files::WriteSafely(_path, Json::Write(_values, 1))) {
    Log::Error("The settings cannot be written to " + _path.string());
  }
}

// Remembers the file gathered before, so gatherings can nest. They must end in reverse order, on
// the thread that began them.
SettingsFile::Gathering::Gathering(SettingsFile& file) : _file(file), _before(std::exchange(Gathered, &file)) {}

SettingsFile::Gathering::~Gathering() {
  Gathered = _before;
  std::lock_guard lock(_file._lock);
  // An inner gathering of the same file leaves the writing to the outer one; without a change
  // nothing is written.
  if (Gathered != &_file && !_file._isSaved) _file.Save();
}

}  // namespace Engine
