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

  // While one lives, what its thread changes is seen at once, but goes to the disk only at its end, in one write.
  class Gathering {
   public:
    explicit Gathering(SettingsFile& file);
    ~Gathering();
    Gathering(const Gathering&) = delete;
    Gathering& operator=(const Gathering&) = delete;

   private:
    SettingsFile& _file;
    SettingsFile* _before;
  };

 private:
  void Write(Value::Object values);
  void Save();

  const std::filesystem::path _path;
  mutable std::mutex _lock;
  Value::Object _values;
  bool _isSaved = true;
};

}  // namespace Engine
