// make_tables TABLES PACKAGE SERVER [VERSION]
// Packs the CSV files of the folder TABLES into the archive that ships with the game, PACKAGE/config/RemoteCSV.zip,
// and into the files of a file host, SERVER/config and SERVER/cms. Fails at the first cell that the game cannot read.
#include <filesystem>
#include <iostream>

#include "TableFile.h"
#include "TableSet.h"
#include "player/config/RawMetaMapperHelper.h"

namespace {

void RequireKnownTables(const std::string& folder, const Remote::TableMap& config, const Remote::TableMap& cms) {
  for (const auto& file : std::filesystem::directory_iterator(folder)) {
    const std::string name = file.path().stem();
    if (file.path().extension() == ".csv" && !config.Contains(name) && !cms.Contains(name)) {
      throw TableError(file.path().string() + ": no list of tables names it");
    }
  }
}

}  // namespace

int main(int count, char** arguments) {
  if (count < 4) {
    std::cerr << "make_tables TABLES PACKAGE SERVER [VERSION]\n";
    return 2;
  }
  try {
    const std::string tables = arguments[1];
    const int version = count > 4 ? std::stoi(arguments[4]) : 10;
    const Remote::TableMap configTables = Player::RawMetaMapperHelper::GetConfigTables();
    const Remote::TableMap cmsTables = Player::RawMetaMapperHelper::GetCmsTables();
    RequireKnownTables(tables, configTables, cmsTables);
    const TableSet config(configTables, tables, version);
    const TableSet cms(cmsTables, tables, version);

    Remote::ZipWriter archive(std::string(arguments[2]) + "/config/RemoteCSV.zip");
    config.AddTo(archive, "Config", "config_index");
    cms.AddTo(archive, "CMS", "cms_index");
    archive.Close();
    config.WriteForServer(std::string(arguments[3]) + "/config", "config_index");
    cms.WriteForServer(std::string(arguments[3]) + "/cms", "cms_index");
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
  }
}
