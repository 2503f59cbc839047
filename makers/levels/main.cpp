/*
 * Reads the command line, sets up the folder and the settings that the levels are made with, then
 * hands the plan's folder to the maker. Bad usage returns 2 and a caught exception 1.
 */
#include <algorithm>
#include <iostream>
#include <thread>

#include "engine/base/Files.h"
#include "makers/levels/Maker.h"
#include "makers/levels/ShippedSettings.h"
#include "player/config/ClientConfig.h"

// Makes the levels of the plan in FOLDER.
int main(int count, char** arguments) {
  if (count != 3 && count != 4) {
    std::cerr << "make_levels FOLDER ASSETS-FOLDER [PROCESSES]\n";
    return 2;
  }
  try {
    const int processes = count == 4 ? std::stoi(arguments[3]) : static_cast<int>(std::thread::hardware_concurrency());
    Engine::Folders::SetPackage(arguments[2]);  // the catalogues are read from there
    LevelMaker::ShippedSettings settings(arguments[2]);
    Player::ClientConfig::RegisterGameConfigInterceptor(&settings);
    // hardware_concurrency may answer 0 when the number of cores is unknown, so the count is
    // raised to at least 1.
    LevelMaker::Maker(arguments[1], arguments[2]).Make(std::max(1, processes));
  } catch (const std::exception& error) {
    std::cerr << "make_levels: " << error.what() << '\n';
    return 1;
  }
}
