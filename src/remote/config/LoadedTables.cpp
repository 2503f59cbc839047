/*
 * Holds the rows of the tables that were read and applies experiments' changes to them in place.
 * Read fills a table, the first Find or Override builds its key index, and Override notes copies
 * and additions from which RollBackOverrides restores the rows. The row list and the index share
 * the same row objects, so a change made through one shows in the other.
 */
#include "remote/config/LoadedTables.h"

namespace Remote {

using Engine::Value;

namespace {

std::string TextOf(const CellTexts& cells) {
  std::string text;
  for (const auto& [column, cell] : cells) text += column + ":" + cell + ", ";
  return text;
}

// Null when the type has no such column, or the column cannot hold the text.
Value KeyIn(const RowType& type, const std::string& column, const std::string& text) {
  try {
    return type.Convert(column, text);
  } catch (const std::exception&) {
    return nullptr;
  }
}

}  // namespace

size_t LoadedTables::KeyHash::operator()(const Value& key) const {
  // Whole numbers are hashed as numbers, other keys by their text.
  return key.IsInteger() ? std::hash<int64_t>()(key.AsLong()) : std::hash<std::string>()(key.ToText());
}

void LoadedTables::Read(const std::string& name, const RowType& type, const std::string& path) {
  Table loaded;
  loaded.Type = &type;
  // If this throws, an earlier table of the same name stays untouched. On success that one is
  // replaced together with its index and its notes for rolling back.
  loaded.Rows = type.ReadFile(path, name);
  _tables[name] = std::move(loaded);
}

IPrimaryKey* LoadedTables::Find(const std::string& table, const Value& key) {
  Table& rows = _tables.at(table);
  Index(rows);
  const auto found = rows.ByKey.find(key);
  return found == rows.ByKey.end() ? nullptr : found->second.get();
}

// The earliest of several rows with one key is the one that is found.
void LoadedTables::Index(Table& table) {
  // Building once is enough, because Override enters the rows it adds into the index itself.
  if (table.IsIndexed) return;
  table.IsIndexed = true;
  table.ByKey.reserve(table.Rows.size());
  for (const RowPointer& row : table.Rows) table.ByKey.emplace(row->GetKey(), row);
}

bool LoadedTables::Override(const AbRecordInfo& record, const AbOverride& change) {
  const RowType& type = *change.Type;
  const auto fail = [&](const std::string& message) {
    AbParse::LogFatal(record, message);
    return false;
  };
  const auto found = _tables.find(change.Table);
  if (found == _tables.end()) return fail("unrecognized type: " + type.ShortName());
  Table& table = found->second;

  // Only the first constraint finds the row; the others matter just when a new row is made.
  const auto& [keyColumn, keyText] = change.Constraints.EntryAt(0);
  if (keyColumn.empty()) return fail("no primaryKey, type: " + type.ShortName());
  const Value key = KeyIn(type, keyColumn, keyText);
  if (key.IsNull()) return fail("primaryKey=null, type: " + type.ShortName());

  Index(table);
  if (const auto existing = table.ByKey.find(key); existing != table.ByKey.end()) {
    RowPointer& row = existing->second;
    // Copied only before the first change of a key: a cell that goes from 1 to 2 and then to 3
    // must roll back to 1, not 2. The copy comes before Change, which works on the live row.
    if (!table.BeforeOverride.contains(key)) table.BeforeOverride.emplace(key, type.Copy(*row));
    const std::string error = type.Change(*row, change.Fields);
    if (error.empty()) return true;
    return fail("modify_fail:" + error + " type:" + type.ShortName() + " ab:" + TextOf(change.Fields));
  }

  CellTexts cells = change.Constraints;
  // Fields are set after the constraints, so they win where both name the same column.
  for (const auto& [column, cell] : change.Fields) cells.Set(column, cell);
  const auto [row, error] = type.Create(cells);
  if (!row) return fail("add_fail:" + error + " type:" + type.ShortName() + " ab:" + TextOf(cells));
  table.Added.push_back(row);
  table.Rows.push_back(row);
  table.ByKey.emplace(row->GetKey(), row);
  return true;
}

void LoadedTables::RollBackOverrides() {
  for (auto& [name, table] : _tables) {
    for (const RowPointer& added : table.Added) {
      std::erase(table.Rows, added);
      const auto indexed = table.ByKey.find(added->GetKey());
      // The entry goes only if it holds this very row, since emplace leaves an earlier row in
      // place when the key is taken.
      if (indexed != table.ByKey.end() && indexed->second == added) table.ByKey.erase(indexed);
    }
    for (const auto& [key, copy] : table.BeforeOverride) {
      const auto live = table.ByKey.find(key);
      // Writes the old values into the live row instead of swapping the pointer, so pointers
      // already given out by Find see them too. A row that was added and then changed is no longer
      // in the index here, and its copy is skipped.
      if (live != table.ByKey.end()) table.Type->Assign(*live->second, *copy);
    }
  }
}

}  // namespace Remote
