#pragma once

#include <string>

#include "engine/base/OrderedMap.h"
#include "remote/config/RowType.h"
#include "remote/config/ZipWriter.h"

// The tables that travel together, and their index.
class TableSet {
 public:
  // Reads and checks every table of the map. version: of the set as a whole; a higher one is newer.
  TableSet(const Remote::TableMap& tables, const std::string& folder, int version);

  // The index and the tables, below a folder of the archive that ships with the game.
  void AddTo(Remote::ZipWriter& archive, const std::string& folder, const std::string& indexName) const;

  // The same for a file host: the index, and an archive for each table.
  void WriteForServer(const std::string& folder, const std::string& indexName) const;

 private:
  std::string Index() const;

  Engine::OrderedMap<std::string, std::string> _texts;  // by table name
  int _version;
};
