#pragma once

#include <string>

#include "engine/base/OrderedMap.h"
#include "framework/popup/PopupManager.h"

namespace App {

// The view template of every popup of the game, from resources/popups.json.
class PopupTemplatePathProvider : public Framework::ITemplatePathProvider {
 public:
  PopupTemplatePathProvider();

  void Register(const std::string& popupClass, std::string address) { _paths.Set(popupClass, std::move(address)); }
  std::string GetTemplatePath(const std::string& popupClass) override;

 private:
  Engine::OrderedMap<std::string, std::string> _paths;
};

}  // namespace App
