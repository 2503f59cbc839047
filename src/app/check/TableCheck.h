#pragma once

#include <filesystem>

#include "app/check/Findings.h"
#include "app/check/TableFiles.h"

namespace App {

// Finds what the tables of the project ask for and neither another table nor the assets have: texts, files, rewards,
// products and their looks, live events, items of the story.
class TableCheck {
 public:
  // project: the folder with the assets.
  static void Run(const std::filesystem::path& project, Findings& findings);

 private:
  TableCheck(const std::filesystem::path& project, Findings& findings);
  void CheckKeys();
  void CheckTexts();
  void CheckFiles();
  void CheckLinks();
  void CheckOffers();
  void CheckRewards();
  void CheckScenes();

  std::filesystem::path _assets;
  TableFiles _tables;
  Findings& _findings;
};

}  // namespace App
