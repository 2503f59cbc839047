#include "makers/levels/ShippedSettings.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"

namespace LevelMaker {

namespace Invariant = Engine::Invariant;

ShippedSettings::ShippedSettings(const std::filesystem::path& assets) {
  const auto text = Engine::Files::ReadText(assets / "tables/config_client_game.csv");
  if (!text) throw std::runtime_error("there are no shipped settings in " + assets.string());
  for (const std::string& line : Invariant::Split(*text, '\n')) {
    const auto cells = Invariant::Split(line, ',');
    if (cells.size() > 1) _values.Set(cells[0], cells[1]);
  }
}

bool ShippedSettings::Bool(std::string_view key, bool otherwise) const {
  const std::string* value = _values.Find(key);
  return value ? *value == "T" : otherwise;
}

int ShippedSettings::Int(std::string_view key, int otherwise) const {
  const std::string* value = _values.Find(key);
  return value ? Invariant::ToInt(*value).value_or(otherwise) : otherwise;
}

std::string ShippedSettings::Text(std::string_view key, const std::string& otherwise) const {
  const std::string* value = _values.Find(key);
  return value ? *value : otherwise;
}

GameCore::HostConfig::Integers ShippedSettings::Ints(std::string_view key, const Integers& otherwise) const {
  const std::string* value = _values.Find(key);
  if (!value) return otherwise;
  Integers numbers;
  for (const std::string& number : Invariant::Split(*value, '|'))
    numbers.push_back(Invariant::ToInt(number).value_or(0));
  return numbers;
}

}  // namespace LevelMaker
