/*
 * Builds the maps between table names and row classes, strictly one to one for tables of one file
 * and many to one for tables of several.
 */
#include "remote/config/CsvProviders.h"

#include <stdexcept>

namespace Remote {

SingleCsvProvider::SingleCsvProvider(const TableList& tables) {
  for (const auto& [table, type] : tables) {
    if (!_typeOfTable.Add(table, type) || !_tableOfType.emplace(type, table).second) {
      throw std::invalid_argument("the table " + table + " or its row class is registered twice");
    }
  }
}

MultiCsvProvider::MultiCsvProvider(std::vector<std::shared_ptr<const IMultiCsv>> tables) {
  for (auto& table : tables) {
    // Taken before the move, which leaves table empty and unable to tell its row class.
    const RowType* type = &table->GetRawMetaType();
    _tables.Set(type, std::move(table));
  }
}

TableMap MultiCsvProvider::GetCsvMapper() const {
  TableMap map;
  for (const auto& [type, table] : _tables) {
    map.Set(table->GetDefaultCsvName(), type);
    // Set rather than Add, so the default name may occur in this list again.
    for (const std::string& name : table->GetAllCsvNames()) map.Set(name, type);
  }
  return map;
}

}  // namespace Remote
