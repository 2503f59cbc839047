/*
 * Reads the table of settings once, on construction, and answers lookups from memory. The first
 * cell of a line is the key, the second its value, which Read gives a type; further cells are
 * ignored.
 */
#include "makers/levels/ShippedSettings.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"

namespace LevelMaker {

namespace Invariant = Engine::Invariant;

namespace {

// As those who ask for it want it: a switch, a number, several, or a text.
Engine::Value Read(const std::string& text) {
  if (text == "T" || text == "F") return text == "T";
  Engine::Value::List numbers;
  for (const std::string& part : Invariant::Split(text, '|')) {
    const auto number = Invariant::ToInt(part);
    // One part that is no number makes the whole a text: "5|6" becomes a list, "5|x" stays as it
    // is.
    if (!number) return text;
    numbers.emplace_back(*number);
  }
  return numbers.size() == 1 ? numbers[0] : Engine::Value(numbers);
}

}  // namespace

ShippedSettings::ShippedSettings(const std::filesystem::path& assets) {
  const auto text = Engine::Files::ReadText(assets / "tables/config_client_game.csv");
  if (!text) throw std::runtime_error("there are no shipped settings in " + assets.string());
  for (const std::string& line : Invariant::Split(*text, '\n')) {
    const auto cells = Invariant::Split(line, ',');
    // Lines without a value are passed over, so that their keys count as unknown and
    // GetConfigValue answers nothing for them.
    if (cells.size() > 1 && !cells[1].empty()) _values.Set(cells[0], Read(cells[1]));
  }
}

std::optional<Engine::Value> ShippedSettings::GetConfigValue(std::string_view key) {
  const Engine::Value* value = _values.Find(key);
  return value ? std::optional(*value) : std::nullopt;
}

}  // namespace LevelMaker
