#pragma once

#include <string>
#include <vector>

#include "engine/base/Describe.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"

namespace GameCore {

// The models of one shipped data file, in its order. A missing file has none; members that a row leaves out keep those
// of the given model.
template <class Model>
std::vector<Model> ReadCatalogueFile(const std::string& path, const Model& defaults = {}) {
  std::vector<Model> models;
  const auto text = Engine::Resources::Text(path);
  if (!text) return models;
  const Engine::Value rows = Engine::Json::Parse(*text);
  for (const Engine::Value& row : rows.AsList()) {
    models.push_back(defaults);
    if (!Engine::ReadInto(row, models.back())) Engine::Log::Error("unreadable member in " + path + ": " + row.ToText());
  }
  return models;
}

}  // namespace GameCore
