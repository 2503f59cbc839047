#pragma once

#include <filesystem>
#include <set>
#include <string>
#include <vector>

#include "engine/base/Value.h"

namespace App {

// Compares the names that join sources, templates and tables, and lists what one side asks for and the other does not
// have: named actions, settings, texts, sounds, popups, triggers, pictures, products and their looks, assets, live
// events, steps of the home page, items of the story.
class JointCheck {
 public:
  // project: the folder with src and assets.
  static std::vector<std::string> Run(const std::filesystem::path& project);

 private:
  using Names = std::set<std::string>;

  explicit JointCheck(const std::filesystem::path& project);
  void CheckSources();
  void CheckTables();
  void CheckLinks();
  void CheckOffers();
  void CheckRewards();
  void CheckPopups();
  void CheckScenes();
  void CheckNames(const Engine::Value& description, const std::string& file);  // in a template, and all below
  template <class Model>
  void CheckModels(const Engine::Value& models, const std::string& file);
  std::vector<std::string> Cells(const std::string& table, const std::string& column) const;
  Names DistinctCells(const std::string& table, const std::string& column) const;
  Names Keys(const std::string& table);  // those given twice are mistakes
  void Expect(bool isThere, const std::string& where, const std::string& what, const std::string& name);

  std::filesystem::path _project;
  std::vector<std::string> _mistakes;
  Engine::Value _popups;
  Names _texts;
  Names _sounds;
  Names _assets;
  Names _steps;  // of the home page
  Names _tiles;
};

}  // namespace App
