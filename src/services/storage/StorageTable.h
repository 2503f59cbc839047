#pragma once

#include "foundation/data/TableInfo.h"

namespace Services {

// One set in the journal of the store.
struct StorageTable {
  int Id = 0;
  std::string KeyPath;
  std::string Value;  // JSON, encrypted if the store is

  static void Describe(Engine::TypeBuilder<StorageTable>& type) {
    type.Member("Id", &StorageTable::Id).Alias("id").Key();
    type.Member("KeyPath", &StorageTable::KeyPath).Alias("key");
    type.Member("Value", &StorageTable::Value).Alias("value");
  }
  static void DescribeTable(Foundation::TableInfo& table) {
    table.Name = "storage";
    table.Rules = {
        {"id", {.IsAutomatic = true}}, {"key", {.IsIndexed = true, .Length = 20480}}, {"value", {.Length = 204800}}};
  }
};

}  // namespace Services
