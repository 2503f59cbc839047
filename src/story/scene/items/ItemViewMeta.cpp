/*
 * Reads the dash-separated name of a template object into prefix, item number, kind and, when
 * present, a flag and the number of an item to be drawn with. SceneItems filters names by
 * IsValidIdName before it constructs one.
 */
#include "story/scene/items/ItemViewMeta.h"

#include <charconv>
#include <stdexcept>
#include <vector>

namespace Story {

namespace {

std::vector<std::string> Split(std::string_view name) {
  std::vector<std::string> parts;
  for (size_t end = 0; end != std::string_view::npos; name.remove_prefix(end + 1)) {
    end = name.find('-');
    parts.emplace_back(name.substr(0, end));
    if (end == std::string_view::npos) break;
  }
  return parts;
}

int NumberOf(const std::string& text, const std::string& name) {
  int number = 0;
  const char* end = text.data() + text.size();
  const auto read = std::from_chars(text.data(), end, number);
  // The whole part must be digits with at most a leading minus: "3x" and an empty part both throw.
  if (read.ec != std::errc() || read.ptr != end) throw std::invalid_argument("No number in item name = " + name);
  return number;
}

}  // namespace

ItemViewMeta::ItemViewMeta(const std::string& name, Engine::Node* node) : _targetObject(node) {
  const std::vector<std::string> parts = Split(name);
  if (parts.size() < 3) throw std::invalid_argument("Invalid Item name = " + name);
  _prefix = parts[0];
  _itemId = NumberOf(parts[1], name);
  _suffix = parts[2];
  if (parts.size() > 3) _flag = parts[3];
  if (parts.size() > 4) _orderBindId = NumberOf(parts[4], name);
  // Built from the parsed number rather than its text, so "b-03-tex" also yields "b3".
  _simpleId = _prefix + std::to_string(_itemId);
}

// A coarse filter on the first letter and a dash; the parts themselves are checked by the
// constructor, which throws.
bool ItemViewMeta::IsValidIdName(std::string_view name) {
  return name.find('-') != std::string_view::npos &&
         (name.starts_with(IDPrefixBefore) || name.starts_with(IDPrefixAfter) || name.starts_with(IDPrefixPerson));
}

}  // namespace Story
