#pragma once

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

#include "remote/config/RowType.h"

namespace Remote {

// A logical table that exists in several files, of which one is chosen when it is read.
class IMultiCsv {
 public:
  virtual ~IMultiCsv() = default;
  virtual const RowType& GetRawMetaType() const = 0;
  virtual std::vector<std::string> GetAllCsvNames() const = 0;
  virtual std::string GetDefaultCsvName() const = 0;
  virtual std::string GetRealCsvName() const = 0;  // the one in use
};

// Tables of one file each. A name or a row class that occurs twice is an error.
class SingleCsvProvider {
 public:
  explicit SingleCsvProvider(const TableList& tables);

  const TableMap& GetCsvMapper() const { return _typeOfTable; }
  bool CanHandleRawMeta(const RowType& type) const { return _tableOfType.contains(&type); }
  const std::string& GetCsvName(const RowType& type) const { return _tableOfType.at(&type); }

 private:
  TableMap _typeOfTable;
  std::unordered_map<const RowType*, std::string> _tableOfType;
};

// Tables of several files each, by row class; a later one for the same class replaces an earlier one.
class MultiCsvProvider {
 public:
  explicit MultiCsvProvider(std::vector<std::shared_ptr<const IMultiCsv>> tables = {});

  TableMap GetCsvMapper() const;  // the names of all files
  bool CanHandleRawMeta(const RowType& type) const { return _tables.Contains(&type); }
  std::string GetRealCsvName(const RowType& type) const { return _tables.At(&type)->GetRealCsvName(); }
  std::string GetDefaultCsvName(const RowType& type) const { return _tables.At(&type)->GetDefaultCsvName(); }

 private:
  Engine::OrderedMap<const RowType*, std::shared_ptr<const IMultiCsv>> _tables;
};

}  // namespace Remote
