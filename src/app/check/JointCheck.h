#pragma once

#include <filesystem>
#include <set>
#include <string>
#include <vector>

#include "app/check/Findings.h"
#include "app/check/SourceWords.h"
#include "app/check/TableFiles.h"
#include "engine/base/Value.h"

namespace App {

// Compares the names that join sources, templates and tables, and lists what one side asks for and the other does not
// have: named actions, settings, texts, sounds, popups, triggers, pictures, assets, steps of the home page.
class JointCheck {
 public:
  // project: the folder with src and assets.
  static std::vector<std::string> Run(const std::filesystem::path& project);

 private:
  using Names = std::set<std::string>;

  explicit JointCheck(const std::filesystem::path& project);
  // Null where the file is damaged, which is a mistake of its own and hides no other.
  Engine::Value Read(const std::filesystem::path& folder, const std::string& file);
  std::vector<std::pair<std::string, Engine::Value>> ReadAll(const std::filesystem::path& folder);  // by file name
  void CheckSources();
  void CheckSetting(const std::string& side, const SourceWords::Word& asked);  // side: "client" or "server"
  void CheckPopups();
  void CheckTips();
  void CheckNames(const Engine::Value& description, const std::string& file);  // in a template, and all below
  void CheckText(const Engine::Value& description, const std::string& file);
  template <class Model>
  void CheckModels(const Engine::Value& models, const std::string& file);

  std::filesystem::path _project;
  TableFiles _tables;
  Findings _findings;
  Engine::Value _popups;
  Names _texts;
  Names _sounds;
  Names _assets;
  Names _steps;  // of the home page
  Names _tiles;
};

}  // namespace App
