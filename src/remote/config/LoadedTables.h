#pragma once

#include <string>
#include <unordered_map>

#include "remote/config/AbParse.h"
#include "remote/config/RowType.h"

namespace Remote {

// The rows of all tables that were read, found by their keys, with what experiments have changed in them.
class LoadedTables {
 public:
  void Read(const std::string& name, const RowType& type, const std::string& path);  // throws when it cannot be read
  bool Has(const std::string& table) const { return _tables.contains(table); }

  // In the file's order, with added ones at the end. Like the next it is only for tables that are there.
  const RowList& RowsOf(const std::string& table) const { return _tables.at(table).Rows; }
  IPrimaryKey* Find(const std::string& table, const Engine::Value& key);  // the earliest row with the key, or null

  // Changes a row, or adds one when none has the key. False, and logged, when that cannot be.
  bool Override(const AbRecordInfo& record, const AbOverride& change);
  void RollBackOverrides();

 private:
  struct KeyHash {
    size_t operator()(const Engine::Value& key) const;
  };
  using RowsByKey = std::unordered_map<Engine::Value, RowPointer, KeyHash>;

  struct Table {
    const RowType* Type = nullptr;
    RowList Rows;
    RowsByKey ByKey;  // filled at the first lookup
    bool IsIndexed = false;
    RowsByKey BeforeOverride;  // copies of changed rows
    RowList Added;
  };

  static void Index(Table& table);

  std::unordered_map<std::string, Table> _tables;
};

}  // namespace Remote
