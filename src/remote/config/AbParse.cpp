/*
 * Turns the record of an experiment into row overrides, from a compact text or from JSON. Both
 * ways look the table up with FindTable(), which supplies the row type, and then collect the key
 * as a constraint and the cells as fields, all as texts. A fault goes to LogFatal() with a message
 * naming the step, and the whole record yields nullopt, never a part of it.
 */
#include "remote/config/AbParse.h"

#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "foundation/log/LogManager.h"

namespace Remote {

using namespace Engine;

namespace {
constexpr const char* TextPrefix = "csvname:";

// Empty pieces are dropped: "a@@b" gives "a" and "b", and "@@a" gives just "a".
std::vector<std::string> SplitAtPairs(const std::string& text) {
  std::vector<std::string> pieces;
  for (size_t at = 0; at <= text.size();) {
    const size_t end = std::min(text.find("@@", at), text.size());
    if (end > at) pieces.push_back(text.substr(at, end - at));
    at = end + 2;
  }
  return pieces;
}

// Tables of rows of cells.
void RequireShape(const Value& tables) {
  bool isSound = tables.IsObject();
  for (const auto& [table, rows] : tables.AsObject()) {
    isSound = isSound && rows.IsObject();
    for (const auto& [key, fields] : rows.AsObject()) isSound = isSound && fields.IsObject();
  }
  // Thrown so that ParseJson() handles a wrong shape in the same catch as unreadable JSON.
  if (!isSound) throw Json::Error("not an object of tables of rows");
}
}  // namespace

AbParse::AbParse(TableMap configTables, TableMap cmsTables)
    : _configTables(std::move(configTables)), _cmsTables(std::move(cmsTables)) {}

// For "csvname:Items@id:7@@price:5@name:x" the pieces are "csvname:Items@id:7" and
// "price:5@name:x". The first gives the table Items and the constraint id = 7, the second the
// fields price = 5 and name = x.
std::optional<AbOverride> AbParse::ParseText(const AbRecordInfo& record) const {
  const std::vector<std::string> pieces = SplitAtPairs(record.Record);
  if (pieces.size() != 2) {
    LogFatal(record, "ParseString_1");
    return std::nullopt;
  }
  const std::vector<std::string> head = Invariant::Split(pieces[0], '@');
  if (head.size() != 2) {
    LogFatal(record, "ParseString_2");
    return std::nullopt;
  }
  AbOverride parsed;
  if (!FindTable(record, Invariant::Replace(head[0], TextPrefix, ""), parsed)) return std::nullopt;
  auto constraints = ParsePairs(record, {head[1]});
  if (!constraints) return std::nullopt;
  auto fields = ParsePairs(record, Invariant::Split(pieces[1], '@'));
  if (!fields) return std::nullopt;
  parsed.Constraints = std::move(*constraints);
  parsed.Fields = std::move(*fields);
  return parsed;
}

std::optional<std::vector<AbOverride>> AbParse::ParseJson(const AbRecordInfo& record) const {
  Value tables;
  try {
    tables = Json::Parse(record.Record);
    // A JSON null skips the shape check so that it gets its own message below.
    if (!tables.IsNull()) RequireShape(tables);
  } catch (...) {
    LogFatal(record, "ParseJson_1", std::current_exception());
    return std::nullopt;
  }
  if (tables.IsNull()) {
    LogFatal(record, "ParseJson_2");
    return std::nullopt;
  }
  std::vector<AbOverride> overrides;
  for (const auto& [table, rows] : tables.AsObject()) {
    AbOverride found;
    // One unknown table drops the whole record, with the overrides already made from earlier
    // tables.
    if (!FindTable(record, table, found)) return std::nullopt;
    const MemberInfo* key = found.Type->Columns().KeyMember();
    for (const auto& [keyText, fields] : rows.AsObject()) {
      // Each row starts as a copy of found, which brings the table's name and type along.
      AbOverride& made = overrides.emplace_back(found);
      made.Constraints.Set(key ? key->Alias : "", keyText);
      for (const auto& [column, cell] : fields.AsObject()) made.Fields.Set(column, cell.ToText());
    }
  }
  return overrides;
}

bool AbParse::FindTable(const AbRecordInfo& record, const std::string& name, AbOverride& found) const {
  // Names may come with or without the ending: "Items.csv" and "Items" find the same table. The
  // config tables are searched first, so they win over a CMS table of that name.
  found.Table = Invariant::Replace(Invariant::Replace(name, ".csv", ""), ".CSV", "");
  const RowType* const* type = _configTables.Find(found.Table);
  if (!type) type = _cmsTables.Find(found.Table);
  if (!type) {
    LogFatal(record, "ParseType invalid csv:" + name);
    return false;
  }
  found.Type = *type;
  return true;
}

std::optional<CellTexts> AbParse::ParsePairs(const AbRecordInfo& record, const std::vector<std::string>& pairs) {
  CellTexts cells;
  for (const std::string& pair : pairs) {
    const size_t colon = pair.find(':');
    // A pair needs a name before its first colon. The value may be empty or hold more colons:
    // "time:10:30" sets time to "10:30".
    if (colon == std::string::npos || colon == 0) {
      LogFatal(record, "ParseString_keyVal");
      return std::nullopt;
    }
    cells.Set(pair.substr(0, colon), pair.substr(colon + 1));
  }
  return cells;
}

void AbParse::LogFatal(const AbRecordInfo& record, const std::string& message, std::exception_ptr exception) {
  Foundation::LogManager::LogFatal("parseAbError " + message + " feature:" + record.FeatureName + " - " +
                                       record.FeatureId + " case:" + record.CombId + " record:" + record.Record,
                                   exception, Foundation::LogModules::Auspex, Foundation::FatalLevel::P1);
}

}  // namespace Remote
