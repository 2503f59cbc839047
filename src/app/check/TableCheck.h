#pragma once

#include <filesystem>
#include <set>
#include <string>

#include "app/check/Findings.h"
#include "app/check/TableFiles.h"

namespace App {

// Finds what the tables of the project ask for and neither another table nor the assets have: texts, files, boards,
// rewards, products and their looks, live events, items of the story. Also what the game would pass over in silence:
// rows given twice, languages that it does not know, days and numbers that cannot be read.
class TableCheck {
 public:
  // project: the folder with the assets.
  static void Run(const std::filesystem::path& project, Findings& findings);

 private:
  TableCheck(const std::filesystem::path& project, Findings& findings);
  void CheckKeys();
  void CheckLanguages();
  void CheckTexts();
  void CheckFiles();
  void CheckLinks();
  void CheckLists();
  void CheckOffers();
  void CheckDates();
  std::set<std::string> UsableAssets() const;
  void CheckRewards();
  void CheckLevels();
  void CheckScenes();

  std::filesystem::path _assets;
  TableFiles _tables;
  Findings& _findings;
};

}  // namespace App
