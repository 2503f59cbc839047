/*
 * Turns the text of an index into a version with MD5s by file name, and writes such a model back
 * in the same shape. Names are filtered while parsing, so what ToJson writes from a parsed model
 * has only the accepted ones.
 */
#include "remote/config/IndexJsonModel.h"

#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"

namespace Remote {

using namespace Engine;
using Foundation::FatalLevel;
using Foundation::LogManager;
using Foundation::LogModules;

namespace {
// A server must not choose folders.
bool IsPlainCsvName(const std::string& name) {
  // "levels.csv" passes; "a/levels.csv", "..\levels.csv" and "a..csv" do not.
  return name.ends_with(".csv") && name.find_first_of("/\\") == std::string::npos &&
         name.find("..") == std::string::npos;
}
}  // namespace

std::optional<IndexJsonModel> IndexJsonModel::ParseIndexJsonModel(const std::string& text) {
  // Empty text counts as having no index and is not logged, unlike text that cannot be parsed.
  if (text.empty()) return std::nullopt;
  Value index;
  try {
    index = Json::Parse(text);
  } catch (...) {
    LogManager::LogFatal("ParseIndexJsonModel fail " + text, std::current_exception(), LogModules::Auspex,
                         FatalLevel::P1);
    return std::nullopt;
  }
  if (!index["Data"].IsObject()) {
    LogManager::LogFatal("ParseIndexJsonModel error " + text, nullptr, LogModules::Auspex, FatalLevel::P1);
    return std::nullopt;
  }
  // An empty Resource object is accepted and gives a model without files.
  if (!index["Resource"].IsObject()) return std::nullopt;
  IndexJsonModel model;
  model.Version = index["Data"]["Version"].AsInt();
  for (const auto& [name, file] : index["Resource"].AsObject()) {
    // A refused name costs only its own entry; the rest of the index is still used.
    if (IsPlainCsvName(name)) model.ResDic.Set(name, file["Md5"].AsText());
  }
  return model;
}

std::string IndexJsonModel::ToJson() const {
  Value::Object files;
  // One file at version 7 gives {"Data":{"Version":7},"Resource":{"a.csv":{"Md5":"..."}}}.
  for (const auto& [name, md5] : ResDic) files.Set(name, Value::Object{{"Md5", md5}});
  return Json::Write(Value::Object{{"Data", Value::Object{{"Version", Version}}}, {"Resource", files}});
}

}  // namespace Remote
