#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "engine/base/OrderedMap.h"

namespace Remote {

// The index of a set of tables: its version, and the MD5 of every table's text by file name.
struct IndexJsonModel {
  int32_t Version = 0;
  Engine::OrderedMap<std::string, std::string> ResDic;

  // Nothing when the text is no index; what is wrong with it is logged. Names that are no plain CSV file names are
  // left out.
  static std::optional<IndexJsonModel> ParseIndexJsonModel(const std::string& text);
  std::string ToJson() const;
};

}  // namespace Remote
