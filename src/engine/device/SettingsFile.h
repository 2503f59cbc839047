#pragma once

#include <filesystem>
#include <mutex>
#include <string>

#include "engine/base/Value.h"

namespace Engine {

// A small store of texts, 32-bit integers and floats under text keys in one JSON file. A value that was set is on
// the disk before the call returns, and a kill at any moment leaves the old file or the new. Any thread may call.
class SettingsFile {
 public:
  explicit SettingsFile(std::filesystem::path path);

  // Null when the key is absent.
  Value Get(const std::string& key) const;
  bool Has(const std::string& key) const;
  void Set(const std::string& key, Value value);
  void Set(const Value::Object& values);  // in one write
  void Delete(const std::string& key);
  void DeleteAll();

 private:
  void Write(Value::Object values);

  const std::filesystem::path _path;
  mutable std::mutex _lock;
  Value::Object _values;
};

}  // namespace Engine
