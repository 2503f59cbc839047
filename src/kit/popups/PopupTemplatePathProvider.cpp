/*
 * Loads the table that maps popup classes to template addresses once, at construction, and answers
 * lookups from memory.
 */
#include "kit/popups/PopupTemplatePathProvider.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Json.h"

namespace App {

PopupTemplatePathProvider::PopupTemplatePathProvider() {
  const auto table = Engine::Resources::Text("popups");
  // Without the table no popup could be found, so construction fails here rather than at the first
  // popup.
  if (!table) throw std::runtime_error("the table of popups is missing");
  const Engine::Value addresses = Engine::Json::Parse(*table);
  for (const auto& [popupClass, address] : addresses.AsObject()) {
    Register(popupClass, address.AsText());
  }
}

std::string PopupTemplatePathProvider::GetTemplatePath(const std::string& popupClass) {
  const std::string* path = _paths.Find(popupClass);
  // An unknown class throws instead of yielding an empty path.
  if (!path) throw std::out_of_range("no view template for the popup " + popupClass);
  return *path;
}

}  // namespace App
