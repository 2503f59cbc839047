/*
 * Reads a scene's layout from JSON and derives item numbers from the layers' names.
 */
#include "story/core/files/ObjectRawData.h"

#include <cctype>
#include <filesystem>
#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Json.h"

namespace Story {

int ObjectRawData::GetItemID() const {
  // Only the last character is looked at: "redlight3" gives 3, "b12" gives 2 and "b0" gives 0. The
  // cast is needed because isdigit is undefined for negative char values.
  const bool hasDigit = !layer.empty() && std::isdigit(static_cast<unsigned char>(layer.back()));
  return hasDigit ? layer.back() - '0' : 0;
}

void ObjectRawData::Describe(Engine::TypeBuilder<ObjectRawData>& type) {
  type.Member("layer", &ObjectRawData::layer);
  type.Member("width", &ObjectRawData::width);
  type.Member("height", &ObjectRawData::height);
  type.Member("x", &ObjectRawData::x);
  type.Member("y", &ObjectRawData::y);
}

ObjectRawDataList ObjectRawDataList::Read(const std::string& path) {
  constexpr uintmax_t Largest = 1 << 20;  // bytes; nine items need a few thousand
  std::error_code ignored;
  // On an error file_size returns the largest uintmax_t, so a missing file fails this same test.
  // That is why the error code itself can be ignored.
  if (std::filesystem::file_size(path, ignored) > Largest) throw std::runtime_error(path + " is missing or too large");
  const auto text = Engine::Files::ReadText(path);
  if (!text) throw std::runtime_error(path + " cannot be read");
  ObjectRawDataList list;
  if (!Engine::ReadInto(Engine::Json::Parse(*text), list)) throw std::runtime_error(path + " is no layout");
  return list;
}

void ObjectRawDataList::Describe(Engine::TypeBuilder<ObjectRawDataList>& type) {
  type.Member("RawDataArray", &ObjectRawDataList::RawDataArray);
}

}  // namespace Story
