/*
 * Loads a set of tables, checks them, and passes their texts on in two forms: into one archive, or
 * as an archive for each table. Both come with the same index, which gives the version and a
 * checksum for each table. A faulty table throws in the constructor, so a finished set has passed
 * its checks.
 */
#include "TableSet.h"

#include "TableFile.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "foundation/data/CSVUtils.h"

using namespace Engine;

TableSet::TableSet(const Remote::TableMap& tables, const std::string& folder, int version) : _version(version) {
  for (const auto& [name, type] : tables) {
    TableFile file(name, folder + "/" + name + ".csv");
    // Before the check, so that the filled cells are checked as well.
    if (name == "cms_language") file.FillTranslations();
    file.Check(*type);
    _texts.Set(name, file.Text());
  }
}

std::string TableSet::Index() const {
  Value::Object files;
  for (const auto& [name, text] : _texts) {
    // The checksum is of the text as it is packed, not of the source file or the zip.
    files.Set(name + ".csv", Value::Object{{"Md5", Foundation::CSVUtils::MD5EncryptString(text)}});
  }
  return Json::Write(Value::Object{{"Data", Value::Object{{"Version", _version}}}, {"Resource", files}}, 1);
}

void TableSet::AddTo(Remote::ZipWriter& archive, const std::string& folder, const std::string& indexName) const {
  archive.Add(folder + "/" + indexName + ".json", Index());
  for (const auto& [name, text] : _texts) archive.Add(folder + "/" + name + ".csv", text);
}

void TableSet::WriteForServer(const std::string& folder, const std::string& indexName) const {
  for (const auto& [name, text] : _texts) {
    Remote::ZipWriter archive(folder + "/" + name + ".zip");
    archive.Add(name + ".csv", text);
    archive.Close();
  }
  // The index comes last: if an archive fails with an exception, no new index announces it.
  if (!Files::WriteSafely(folder + "/" + indexName + ".json", Index())) {
    throw std::runtime_error(folder + " cannot be written");
  }
}
