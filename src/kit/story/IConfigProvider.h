#pragma once

#include <string>
#include <vector>

#include "engine/base/Provided.h"
#include "remote/config/RowType.h"

namespace App {

// The client's tables, as the story reads them.
class IConfigProvider : public Engine::Provided<IConfigProvider> {
 public:
  using Rows = std::vector<const Remote::IPrimaryKey*>;

  virtual bool ClientGameConfigBoolValue(const std::string& /*key*/, bool otherwise) { return otherwise; }
  virtual int ClientGameConfigIntValue(const std::string& /*key*/, int otherwise) { return otherwise; }
  virtual std::string ClientGameConfigStringValue(const std::string& /*key*/, const std::string& otherwise) {
    return otherwise;
  }

  // All rows of the table whose row class is T, in its order.
  template <class T>
  std::vector<const T*> GetRawMetas() {
    std::vector<const T*> rows;
    for (const auto* row : GetRawMetas(Remote::RowType::Of<T>())) rows.push_back(static_cast<const T*>(row));
    return rows;
  }
  virtual Rows GetRawMetas(const Remote::RowType&) { return {}; }
};

}  // namespace App
