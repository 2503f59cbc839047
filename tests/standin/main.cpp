// stand_in_server TABLES SETTINGS [ASSIGNMENT]
// Plays the game's servers at the addresses of the sample settings until it is stopped, and prints every request as a
// line of JSON. TABLES is the folder that make_tables wrote for a server, SETTINGS the game's build settings,
// ASSIGNMENT a file of combinations to give to every player.
#include <chrono>
#include <iostream>
#include <thread>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "standin/StandInServer.h"

using namespace Engine;

int main(int count, char** arguments) {
  if (count < 3) {
    std::cerr << "stand_in_server TABLES SETTINGS [ASSIGNMENT]\n";
    return 2;
  }
  try {
    const Value settings = Json::Parse(Files::ReadText(arguments[2]).value());
    const std::string assignment = count > 3 ? Files::ReadText(arguments[3]).value() : "";
    const TestSupport::StandInServer server(
        {arguments[1], settings["AB_Secret"].AsText(), settings["ES_Secret"].AsText(), assignment, 8099,
         settings["AdEventKey"].AsText()},
        [](const Value& request) { std::cout << Json::Write(request) << std::endl; });
    std::cerr << "Serving at " << server.Address() << "\n";
    for (;;) std::this_thread::sleep_for(std::chrono::hours(1));
  } catch (const std::exception& error) {
    std::cerr << error.what() << "\n";
    return 1;
  }
}
