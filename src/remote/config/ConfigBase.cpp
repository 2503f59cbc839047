/*
 * Resolves a row class to the name of the table to read, and keeps the interceptors in the order
 * in which they are asked. The header's row lookups go through ChooseTable before they turn to
 * QVAuspex, and its typed settings go through Intercept first.
 */
#include "remote/config/ConfigBase.h"

#include <algorithm>

namespace Remote {

ConfigTables::ConfigTables(MultiCsvProvider multiCsvProvider, SingleCsvProvider singleCsvProvider)
    : _multiCsvProvider(std::move(multiCsvProvider)), _singleCsvProvider(std::move(singleCsvProvider)) {}

TableMap ConfigTables::GetCsvMapper(std::string_view prefix) const {
  TableMap map;
  for (const TableMap& part : {_multiCsvProvider.GetCsvMapper(), _singleCsvProvider.GetCsvMapper()}) {
    for (const auto& [table, type] : part) {
      // Names with another prefix are skipped before Add, so a name that both providers have
      // throws only when its own prefix is asked for.
      if (table.starts_with(prefix) && !map.Add(table, type)) {
        throw std::logic_error("the table " + table + " is registered twice");
      }
    }
  }
  return map;
}

std::string ConfigTables::ChooseTable(const RowType& type) const {
  const bool isMulti = _multiCsvProvider.CanHandleRawMeta(type);
  if (!isMulti && !_singleCsvProvider.CanHandleRawMeta(type)) {
    throw std::invalid_argument("unregistered " + type.Name());
  }
  if (!isMulti) {
    const std::string& table = _singleCsvProvider.GetCsvName(type);
    // The answer is not used, since a table of one file has no other name to fall back on.
    QVAuspex::Instance().CheckCsvNameValid(table);
    return table;
  }
  std::string table = _multiCsvProvider.GetRealCsvName(type);
  return QVAuspex::Instance().CheckCsvNameValid(table) ? table : _multiCsvProvider.GetDefaultCsvName(type);
}

void ConfigTables::RegisterGameConfigInterceptor(IGameConfigInterceptor* interceptor) {
  if (!interceptor || std::find(_interceptors.begin(), _interceptors.end(), interceptor) != _interceptors.end()) return;
  // Keeps the list sorted and puts equals in order of registration: a new 5 goes behind both fives
  // of 1, 5, 5, 8.
  const auto behind = std::upper_bound(_interceptors.begin(), _interceptors.end(), interceptor->GetPriority(),
                                       [](int32_t priority, auto* other) { return priority < other->GetPriority(); });
  _interceptors.insert(behind, interceptor);
}

void ConfigTables::UnRegisterGameConfigInterceptor(IGameConfigInterceptor* interceptor) {
  std::erase(_interceptors, interceptor);
}

std::optional<Engine::Value> ConfigTables::Intercept(std::string_view key) const {
  for (IGameConfigInterceptor* interceptor : _interceptors) {
    // An answer that holds a null value still counts as an answer and ends the search.
    if (auto answer = interceptor->GetConfigValue(key)) return answer;
  }
  return std::nullopt;
}

}  // namespace Remote
