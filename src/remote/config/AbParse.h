#pragma once

#include <exception>
#include <optional>
#include <string>
#include <vector>

#include "remote/abtest/AbRecordInfo.h"
#include "remote/config/RowType.h"

namespace Remote {

// One row to change, or to add when no row has the key.
struct AbOverride {
  std::string Table;
  const RowType* Type = nullptr;
  CellTexts Constraints;  // the key column and the key
  CellTexts Fields;       // the columns to set
};

// Reads the overrides of experiment records. Every fault is logged with its record and gives nothing.
class AbParse {
 public:
  AbParse(TableMap configTables, TableMap cmsTables);

  // csvname:TABLE@KEYCOLUMN:KEY@@COLUMN:VALUE@COLUMN:VALUE...
  std::optional<AbOverride> ParseText(const AbRecordInfo& record) const;

  // {TABLE: {KEY: {COLUMN: VALUE, ...}, ...}, ...}
  std::optional<std::vector<AbOverride>> ParseJson(const AbRecordInfo& record) const;

  static void LogFatal(const AbRecordInfo& record, const std::string& message, std::exception_ptr exception = nullptr);

 private:
  // Fills Table and Type.
  bool FindTable(const AbRecordInfo& record, const std::string& name, AbOverride& found) const;
  static std::optional<CellTexts> ParsePairs(const AbRecordInfo& record, const std::vector<std::string>& pairs);

  TableMap _configTables;
  TableMap _cmsTables;
};

}  // namespace Remote
