#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "foundation/data/SqliteConnection.h"

namespace Remote {

// The named databases below the persistent data. A connection is shared by all who ask for the name.
class QVDBUtil {
 public:
  using Connection = std::shared_ptr<Foundation::SqliteConnection>;

  static constexpr const char* UserDbName = "UserDatabase";  // what players of recorded levels did

  // New databases lie in the internal folder; one that an earlier version kept in the root folder stays there.
  static std::string GetDbFullPath(const std::string& name);

  static Connection GetSqLiteConnection(const std::string& name);
  static void RemoveSqLiteConnection(const std::string& name);  // forgets it; whoever holds it keeps it

  // Answer the number of rows written, or -1 after logging the failure.
  template <class T>
  static int Insert(const T& row, Foundation::SqliteConnection& connection) {
    return Guarded("Insert err", [&] { return connection.Insert(row); });
  }
  template <class T>
  static int InsertOrReplace(const T& row, Foundation::SqliteConnection& connection) {
    return Guarded("InsertOrReplace err", [&] { return connection.Insert(row, "OR REPLACE"); });
  }
  template <class T>
  static int InsertOrReplaceList(const std::vector<T>& rows, Foundation::SqliteConnection& connection) {
    std::vector<const T*> pointers;
    for (const T& row : rows) pointers.push_back(&row);
    return Guarded("InsertOrReplaceList err", [&] { return connection.InsertAll(pointers, "OR REPLACE"); });
  }

 private:
  static int Guarded(const char* message, const std::function<int()>& write);
};

}  // namespace Remote
