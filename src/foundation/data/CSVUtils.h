#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/OrderedMap.h"
#include "foundation/data/CsvParser.h"

namespace Foundation {

// Tables of typed rows from CSV files and texts, and changes to single rows by column name.
class CSVUtils {
 public:
  using Texts = Engine::OrderedMap<std::string, std::string>;  // column to cell

  // startIndex: the line at which the rows begin; line 0 names the columns, those between are not read.
  // Empty lines do not count in a text, but do in a file. A file whose columns lack the key, or none of whose lines
  // fits them, throws: there may be an older one that is better.
  static std::vector<CsvRow> ModelListWithContent(std::string_view text, int startIndex, const CsvRowType& type,
                                                  const std::string& table = "");
  static std::vector<CsvRow> ModelListWithPath(const std::string& path, int startIndex, const CsvRowType& type,
                                               const std::string& table = "");
  static std::vector<CsvRow> ModelListWithContentWithMainThread(const std::vector<std::string_view>& lines,
                                                                int startIndex, const CsvRowType& type,
                                                                const std::string& table = "");
  static std::vector<CsvRow> ModelListWithContentWithMultiThread(const std::vector<std::string_view>& lines,
                                                                 int startIndex, const CsvRowType& type, int workers,
                                                                 const std::string& table = "");

  template <class T>
  static std::vector<std::shared_ptr<T>> ModelListWithContent(std::string_view text, int startIndex,
                                                              const std::string& table = "") {
    return Typed<T>(ModelListWithContent(text, startIndex, CsvRowType::Of<T>(), table));
  }
  template <class T>
  static std::vector<std::shared_ptr<T>> ModelListWithPath(const std::string& path, int startIndex,
                                                           const std::string& table = "") {
    return Typed<T>(ModelListWithPath(path, startIndex, CsvRowType::Of<T>(), table));
  }
  // Reads the file as one text.
  template <class T>
  static std::vector<std::shared_ptr<T>> GetDataList(const std::string& path, int startIndex) {
    return ModelListWithContent<T>(GetDiskFileContent(path), startIndex);
  }

  // Null when there is none.
  static const Engine::MemberInfo* GetPkPropertyInfo(const CsvRowType& type);
  static const Engine::MemberInfo* GetPropertyInfo(const CsvRowType& type, std::string_view column);

  static CsvRow CopyCsvModel(const void* row, const CsvRowType& type);
  // The row, or null with what was missing. Every column of the class must be there.
  static std::pair<CsvRow, std::string> CreateCsvModel(const CsvRowType& type, const Texts& cells);
  // Sets the cells in order; stops at a column that the class lacks and names it.
  static std::pair<bool, std::string> ResetPropertyValues(void* row, const CsvRowType& type, const Texts& cells);
  static void ResetObjectProperties(void* row, const void* from, const CsvRowType& type);

  static std::string GetDiskFileContent(const std::string& path);  // throws when it cannot be read
  static void WriteDiskFileContent(const std::string& path, std::string_view text);
  static std::string MD5EncryptString(std::string_view text);  // lower-case hexadecimal
  // The file's non-empty lines before and after the one at index, which is brought into range.
  static void SpiltCsvFileByLine(const std::string& path, int& index, std::vector<std::string>& before,
                                 std::vector<std::string>& after);

 private:
  template <class T>
  static std::vector<std::shared_ptr<T>> Typed(std::vector<CsvRow> rows) {
    std::vector<std::shared_ptr<T>> typed;
    typed.reserve(rows.size());
    for (CsvRow& row : rows) typed.push_back(std::static_pointer_cast<T>(std::move(row)));
    return typed;
  }
};

}  // namespace Foundation
