/*
 * Joins the table lists of ClientConfig and ServerConfig into one map, once for the configuration
 * tables and once for the CMS tables.
 */
#include "player/config/RawMetaMapperHelper.h"

#include <stdexcept>

#include "player/config/ClientConfig.h"
#include "player/config/ServerConfig.h"

namespace Player {

namespace {
// Takes the first map by value, so the additions go into its own copy and neither source list
// changes.
Remote::TableMap Union(Remote::TableMap tables, const Remote::TableMap& further) {
  for (const auto& [name, type] : further) {
    if (!tables.Add(name, type)) throw std::invalid_argument("two lists name the table " + name);
  }
  return tables;
}
}  // namespace

Remote::TableMap RawMetaMapperHelper::GetConfigTables() {
  return Union(ClientConfig::GetConfigMapper(), ServerConfig::GetConfigMapper());
}

Remote::TableMap RawMetaMapperHelper::GetCmsTables() {
  return Union(ClientConfig::GetCmsMapper(), ServerConfig::GetCmsMapper());
}

}  // namespace Player
