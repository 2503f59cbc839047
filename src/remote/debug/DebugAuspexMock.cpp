/*
 * Keeps replacement texts for cells, nested as table, row key and column, and writes them into the
 * rows that QVAuspex holds. Adding a value changes _memoryData alone; the row changes when
 * MockMeta runs, which GetConfigItemValue, MockMetas and MockAll bring about. The constructor
 * fills _memoryData from the file, and AddToLocalCache is what writes that file. Keys are compared
 * as text, and columns go by the names that GetAllConfigValues lists.
 */
#include "remote/debug/DebugAuspexMock.h"

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "foundation/data/FileUtils.h"
#include "remote/config/LanguageManager.h"
#include "remote/config/QVAuspex.h"

namespace Remote {

using namespace Engine;

namespace {

// Gives a pointer into the list, or null; it holds until the list grows or ends.
template <class List, class Test>
auto* FindIn(List& list, Test test) {
  const auto found = std::find_if(list.begin(), list.end(), test);
  return found == list.end() ? nullptr : &*found;
}

}  // namespace

// The names given here and in the three functions below are the keys in the kept file, so a
// renamed one no longer matches files written before.
void ConfigMockValue::Describe(TypeBuilder<ConfigMockValue>& type) {
  type.Member("name", &ConfigMockValue::Name);
  type.Member("value", &ConfigMockValue::Text);
}
void ConfigMockItem::Describe(TypeBuilder<ConfigMockItem>& type) {
  type.Member("itemName", &ConfigMockItem::ItemName);
  type.Member("values", &ConfigMockItem::Values);
}
void ConfigMockTable::Describe(TypeBuilder<ConfigMockTable>& type) {
  type.Member("items", &ConfigMockTable::Items);
  type.Member("tableName", &ConfigMockTable::TableName);
}
void ConfigMockData::Describe(TypeBuilder<ConfigMockData>& type) { type.Member("configs", &ConfigMockData::Configs); }

std::string ConfigMockValue::ToString() const { return "title:" + Name + ",value:" + Text; }
std::string ConfigMockItem::ToString() const {
  std::string text = "item:" + ItemName + "\n";
  for (const ConfigMockValue& value : Values) text += "  " + value.ToString() + "\n";
  return text;
}
std::string ConfigMockTable::ToString() const {
  std::string text = "table:" + TableName + "\n";
  for (const ConfigMockItem& item : Items) text += "  " + item.ToString() + "\n";
  return text;
}

std::string DebugAuspexMock::LocalPath() {
  return Foundation::FileUtils::RootPersistentDataPath() + "/config_mock.json";
}

DebugAuspexMock::DebugAuspexMock() {
  const auto text = Files::ReadText(LocalPath());
  if (!text) return;
  Guarded("reading the mock values", [&] { ReadInto(Json::Parse(*text), _memoryData); });
}

std::vector<ConfigContent> DebugAuspexMock::GetAllConfigValues() const {
  std::vector<ConfigContent> contents;
  for (const auto& [table, type] : QVAuspex::Instance().DebugGetAllMapper()) {
    ConfigContent content{table, {}, {}};
    for (const RowPointer& row : QVAuspex::Instance().GetRawMetas(table)) {
      content.Items.push_back(GetMetaPrimaryKey(*row));
    }
    for (const MemberInfo& column : type->Columns().Members) {
      // The key is left out because it names the row; the titles offer the other columns for
      // mocking.
      if (!column.IsKey) content.Titles.push_back(column.Alias);
    }
    contents.push_back(std::move(content));
  }
  return contents;
}

std::string DebugAuspexMock::GetConfigItemValue(const std::string& table, const std::string& key,
                                                const std::string& column) {
  // Held in a local, since type points into it until the last line.
  const TableMap tables = QVAuspex::Instance().DebugGetAllMapper();
  const RowType* const* type = tables.Find(table);
  if (!type) return NotFound;
  const RowPointer* row = FindIn(QVAuspex::Instance().GetRawMetas(table),
                                 [&](const RowPointer& meta) { return GetMetaPrimaryKey(*meta) == key; });
  if (!row) return NotFound;
  // Comes before the read, so that a value just added is what the caller gets back.
  MockMeta(table, **type, **row);
  return (*type)->Read(**row, column).value_or(NotFound);
}

void DebugAuspexMock::MockMetas(const std::string& table) {
  const TableMap tables = QVAuspex::Instance().DebugGetAllMapper();
  const RowType* const* type = tables.Find(table);
  if (!type) return;
  for (const RowPointer& row : QVAuspex::Instance().GetRawMetas(table)) MockMeta(table, **type, *row);
}

// Tables without mock values are passed over, as they have nothing to write.
void DebugAuspexMock::MockAll() {
  for (const ConfigMockTable& mocked : _memoryData.Configs) MockMetas(mocked.TableName);
}

void DebugAuspexMock::MockMeta(const std::string& table, const RowType& type, IPrimaryKey& row) {
  for (const ConfigMockTable& mocked : _memoryData.Configs) {
    // The search goes on after a match: if a table is listed twice, both entries apply, and for
    // the same cell the later one wins.
    if (mocked.TableName != table) continue;
    const ConfigMockItem* item = FindIn(
        mocked.Items, [&](const ConfigMockItem& candidate) { return candidate.ItemName == GetMetaPrimaryKey(row); });
    if (!item) continue;
    for (const ConfigMockValue& value : item->Values) type.Change(row, {{value.Name, value.Text}});
    LanguageManager::Instance().ClearAndResetUserData();  // it has copies of the texts
  }
}

// Finds or makes one level at a time, and each pointer is taken after its list has grown. On empty
// data, a call with shop, 7, price and 3 makes one table, one row and one value; the same call
// with 4 then replaces the text.
void DebugAuspexMock::AddToMemoryCache(const std::string& table, const std::string& key, const std::string& column,
                                       const std::string& value) {
  ConfigMockTable* mocked =
      FindIn(_memoryData.Configs, [&](const ConfigMockTable& candidate) { return candidate.TableName == table; });
  if (!mocked) mocked = &_memoryData.Configs.emplace_back(ConfigMockTable{{}, table});
  ConfigMockItem* item =
      FindIn(mocked->Items, [&](const ConfigMockItem& candidate) { return candidate.ItemName == key; });
  if (!item) item = &mocked->Items.emplace_back(ConfigMockItem{key, {}});
  ConfigMockValue* cell =
      FindIn(item->Values, [&](const ConfigMockValue& candidate) { return candidate.Name == column; });
  if (!cell) cell = &item->Values.emplace_back(ConfigMockValue{column, ""});
  cell->Text = value;
}

void DebugAuspexMock::AddToLocalCache(const std::string& table, const std::string& key, const std::string& column,
                                      const std::string& value) {
  AddToMemoryCache(table, key, column, value);
  // Its constructor reads the file again, so it holds the values kept earlier, to which this one
  // is added. If cell A was mocked for this run alone and B is now stored, the file gets B and not
  // A.
  DebugAuspexMock kept;  // without what is for this run alone
  kept.AddToMemoryCache(table, key, column, value);
  Files::WriteSafely(LocalPath(), Json::Write(Engine::Describe(kept._memoryData)));
}

// Rows already changed keep their mock values, because nothing here writes to them.
void DebugAuspexMock::ClearAllCache() {
  _memoryData.Configs.clear();
  Foundation::FileUtils::DeleteFile(LocalPath());
}

bool DebugAuspexMock::ContainTable(const std::string& table) const {
  return FindIn(_memoryData.Configs, [&](const ConfigMockTable& mocked) { return mocked.TableName == table; });
}

std::string DebugAuspexMock::GetAllMemoryContentInfo() const {
  std::string text = "configs:\n";
  for (const ConfigMockTable& table : _memoryData.Configs) text += table.ToString() + "\n";
  return text;
}

}  // namespace Remote
