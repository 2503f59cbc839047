/*
 * Turns CSV text into rows of a described type, and reads and writes the files behind it. Text is
 * split into lines that are views into it, and CsvParser makes the rows, on the calling thread or
 * in chunks on the thread pool. Only reading from a path also checks that the result looks like a
 * table, and throws if it does not. Other functions fill or copy single rows by way of the type's
 * members, whose Alias is the name of the column.
 */
#include "foundation/data/CSVUtils.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <functional>
#include <future>
#include <ranges>
#include <stdexcept>

#include "engine/base/Describe.h"
#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/ThreadPool.h"
#include "foundation/data/Crypto.h"

namespace Foundation {

namespace {

using Lines = std::vector<std::string_view>;

// Cut at line feeds and carriage returns. With empty lines kept, both together are one end, and the last line
// needs none.
Lines Split(std::string_view text, bool keepsEmpty) {
  // The byte order mark of UTF-8 would otherwise become part of the first column's name.
  if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
  Lines lines;
  while (!text.empty()) {
    const size_t end = std::min(text.find_first_of("\r\n"), text.size());
    // The views point into the text, which must stay alive as long as the lines are used.
    if (end > 0 || keepsEmpty) lines.push_back(text.substr(0, end));
    text.remove_prefix(end);
    // A CRLF goes as one, or it would leave an empty line between any two. At the end of the text
    // there may be nothing left to remove, hence the minimum.
    text.remove_prefix(text.starts_with("\r\n") ? 2 : std::min<size_t>(text.size(), 1));
  }
  return lines;
}

// A file that was saved with other separators, or has a column only in its first line, is no such table.
void RequireTable(const Lines& lines, const std::vector<CsvRow>& rows, int startIndex, const CsvRowType& type) {
  const auto names = Engine::Invariant::Split(lines.empty() ? "" : lines[0], ',');
  const Engine::MemberInfo* key = type.Members->KeyMember();
  // A type without a key member has nothing to look for and passes.
  const bool hasKey = !key || std::ranges::find(names, key->Alias) != names.end();
  const bool hasLines =
      std::ranges::any_of(lines | std::views::drop(startIndex), std::not_fn(&std::string_view::empty));
  // A file with a heading and no further lines is a valid empty table. It fails only if lines with
  // content gave no row at all, or if the key column is missing.
  if (!hasKey || (hasLines && rows.empty())) throw std::runtime_error("its lines do not fit the names of its columns");
}

}  // namespace

std::vector<CsvRow> CSVUtils::ModelListWithContent(std::string_view text, int startIndex, const CsvRowType& type,
                                                   const std::string& table) {
  // Empty lines are dropped here, so startIndex counts only lines with content. ModelListWithPath
  // keeps them: in a heading, an empty line and a row, the row has index 1 here and 2 there.
  return CsvParser::Parse(Split(text, false), startIndex, type, table);
}

std::vector<CsvRow> CSVUtils::ModelListWithPath(const std::string& path, int startIndex, const CsvRowType& type,
                                                const std::string& table) {
  const std::string text = GetDiskFileContent(path);
  const Lines lines = Split(text, true);
  auto rows = CsvParser::Parse(lines, startIndex, type, table);
  RequireTable(lines, rows, startIndex, type);
  return rows;
}

std::vector<CsvRow> CSVUtils::ModelListWithContentWithMainThread(const Lines& lines, int startIndex,
                                                                 const CsvRowType& type, const std::string& table) {
  return CsvParser::Parse(lines, startIndex, type, table);
}

std::vector<CsvRow> CSVUtils::ModelListWithContentWithMultiThread(const Lines& lines, int startIndex,
                                                                  const CsvRowType& type, int workers,
                                                                  const std::string& table) {
  // At least one line, or the loop below would not advance. Ten lines for three workers make
  // chunks of 3; from index 1 they start at 1, 4 and 7. From index 0 there is a fourth chunk with
  // the last line.
  const size_t chunk = std::max<size_t>(lines.size() / std::max(workers, 1), 1);
  std::vector<std::future<std::vector<CsvRow>>> parts;
  for (size_t at = std::max(startIndex, 0); at < lines.size(); at += chunk) {
    // Each chunk gets the heading in front, since the parser needs the names of the columns; its
    // own rows therefore start at 1.
    Lines part{lines[0]};
    part.insert(part.end(), lines.begin() + at, lines.begin() + std::min(at + chunk, lines.size()));
    // The type and the table name are captured by reference, which holds only because this
    // function waits for the tasks. The shared pointer lets the job be copied, which a
    // packaged_task itself does not allow.
    auto task = std::make_shared<std::packaged_task<std::vector<CsvRow>()>>(
        [part = std::move(part), &type, &table] { return CsvParser::Parse(part, 1, type, table); });
    parts.push_back(task->get_future());
    Engine::ThreadPool::Run([task] { (*task)(); });
  }
  // All must be done before the first get(), which throws again what its task threw: leaving then
  // would let others run on with references to things that are gone.
  for (const auto& part : parts) part.wait();
  std::vector<CsvRow> rows;
  // Taken in the order of the chunks, not of their finishing, so the rows keep the order of the
  // lines.
  for (auto& part : parts) std::ranges::move(part.get(), std::back_inserter(rows));
  return rows;
}

const Engine::MemberInfo* CSVUtils::GetPkPropertyInfo(const CsvRowType& type) { return type.Members->KeyMember(); }

const Engine::MemberInfo* CSVUtils::GetPropertyInfo(const CsvRowType& type, std::string_view column) {
  const auto& members = type.Members->Members;
  // Searched from the back: where several members share a name, the last one wins.
  const auto found = std::find_if(members.rbegin(), members.rend(), [&](const auto& m) { return m.Alias == column; });
  return found == members.rend() ? nullptr : &*found;
}

CsvRow CSVUtils::CopyCsvModel(const void* row, const CsvRowType& type) { return type.Copy(row); }

std::pair<CsvRow, std::string> CSVUtils::CreateCsvModel(const CsvRowType& type, const Texts& cells) {
  CsvRow row = type.Make();
  for (const Engine::MemberInfo& member : type.Members->Members) {
    const std::string* cell = cells.Find(member.Alias);
    // Every member needs a cell. The first without one gives up the row and returns null with a
    // message; cells without a member are not noticed.
    if (!cell) return {nullptr, member.Alias + " 字段未下发"};
    CsvParser::SetMember(member, row.get(), *cell);
  }
  return {std::move(row), ""};
}

std::pair<bool, std::string> CSVUtils::ResetPropertyValues(void* row, const CsvRowType& type, const Texts& cells) {
  for (const auto& [column, cell] : cells) {
    const Engine::MemberInfo* member = GetPropertyInfo(type, column);
    // Here it is the other way round: each cell needs a member, while members without a cell keep
    // their values. Cells before an unknown column have already been written.
    if (!member) return {false, column + " 代码中无对应字段"};
    CsvParser::SetMember(*member, row, cell);
  }
  return {true, ""};
}

void CSVUtils::ResetObjectProperties(void* row, const void* from, const CsvRowType& type) {
  // Does nothing if either row is null.
  if (row && from) type.Assign(row, from);
}

std::string CSVUtils::GetDiskFileContent(const std::string& path) {
  auto text = Engine::Files::ReadText(path);
  if (!text) throw std::runtime_error("Cannot read " + path);
  if (text->starts_with("\xEF\xBB\xBF")) text->erase(0, 3);
  return std::move(*text);
}

void CSVUtils::WriteDiskFileContent(const std::string& path, std::string_view text) {
  // A file that does not exist is no error here; one that cannot be removed throws.
  std::filesystem::remove(path);
  // Binary, so that line ends are written as they stand in the text on every platform.
  std::ofstream file(path, std::ios::binary);
  file.write(text.data(), static_cast<std::streamsize>(text.size()));
  file.close();
  // Tested after close(), because buffered text may fail only when it is flushed. A failed opening
  // or write shows here too.
  if (!file) throw std::runtime_error("Cannot write " + path);
}

std::string CSVUtils::MD5EncryptString(std::string_view text) { return Crypto::Md5(text); }

void CSVUtils::SpiltCsvFileByLine(const std::string& path, int& index, std::vector<std::string>& before,
                                  std::vector<std::string>& after) {
  const std::string text = GetDiskFileContent(path);
  const Lines lines = Split(text, false);
  // The caller gets the clamped index back. Of four lines, index 2 puts two before and one after;
  // index 0 puts all four after, and index 4 or more puts all four before.
  index = std::clamp(index, 0, static_cast<int>(lines.size()));
  // The lists hold strings of their own, since the text is gone when this returns.
  before.assign(lines.begin(), lines.begin() + index);
  // The line at the index is in neither list, unless all come after.
  after.assign(lines.begin() + (index == 0 ? 0 : std::min<size_t>(index + 1, lines.size())), lines.end());
}

}  // namespace Foundation
