#pragma once

#include <string>
#include <vector>

#include "engine/base/Describe.h"
#include "engine/base/OrderedMap.h"
#include "remote/config/RowType.h"

namespace Remote {

struct ConfigMockValue {
  std::string Name;  // the column
  std::string Text;
  static void Describe(Engine::TypeBuilder<ConfigMockValue>& type);
  std::string ToString() const;
};

struct ConfigMockItem {
  std::string ItemName;  // the row's key
  std::vector<ConfigMockValue> Values;
  static void Describe(Engine::TypeBuilder<ConfigMockItem>& type);
  std::string ToString() const;
};

struct ConfigMockTable {
  std::vector<ConfigMockItem> Items;
  std::string TableName;
  static void Describe(Engine::TypeBuilder<ConfigMockTable>& type);
  std::string ToString() const;
};

struct ConfigMockData {
  std::vector<ConfigMockTable> Configs;
  static void Describe(Engine::TypeBuilder<ConfigMockData>& type);
};

// A table as the debug panel lists it.
struct ConfigContent {
  std::string Name;
  std::vector<std::string> Items;   // the rows' keys
  std::vector<std::string> Titles;  // the other columns
};

// Mock values for cells of the loaded tables, for developers: for this run, or kept in "config_mock.json" beside the
// saves. A value goes into the live row when the panel reads the row, a kept one also at each start, and stays there
// until the process ends.
class DebugAuspexMock {
 public:
  static constexpr const char* NotFound = "Not Found";

  DebugAuspexMock();  // reads the file; one that cannot be read counts as empty

  std::vector<ConfigContent> GetAllConfigValues() const;

  // The cell, after the row's mock values were written into it.
  std::string GetConfigItemValue(const std::string& table, const std::string& key, const std::string& column);

  void AddToMemoryCache(const std::string& table, const std::string& key, const std::string& column,
                        const std::string& value);
  void AddToLocalCache(const std::string& table, const std::string& key, const std::string& column,
                       const std::string& value);
  void ClearAllCache();

  void MockMetas(const std::string& table);  // every row
  void MockAll();                            // every row of every table
  bool ContainTable(const std::string& table) const;
  std::string GetAllMemoryContentInfo() const;

  static std::string GetMetaPrimaryKey(const IPrimaryKey& row) { return row.GetKey().ToText(); }

 private:
  void MockMeta(const std::string& table, const RowType& type, IPrimaryKey& row);
  static std::string LocalPath();

  ConfigMockData _memoryData;
};

}  // namespace Remote
