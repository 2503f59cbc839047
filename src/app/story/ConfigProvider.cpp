/*
 * Collects the rows of the tables mapped to the wanted row type, and gives an empty list when no
 * table matches.
 */
#include "app/story/ConfigProvider.h"

namespace App {

IConfigProvider::Rows ConfigProvider::GetRawMetas(const Remote::RowType& rowClass) {
  Rows rows;
  for (const auto& [table, type] : Player::ClientConfig::GetConfigMapper()) {
    // Row types are compared by address, so the caller must pass the very object that the mapper
    // holds.
    if (type != &rowClass) continue;
    for (const auto& row : Remote::QVAuspex::Instance().GetRawMetas(table)) rows.push_back(row.get());
  }
  return rows;
}

}  // namespace App
