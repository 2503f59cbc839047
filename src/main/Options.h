#pragma once

#include <filesystem>
#include <optional>
#include <string>
#include <vector>

#include "engine/base/Vec2.h"

namespace Main {

// What the command line asks for.
struct Options {
  bool IsOffScreen = false;
  bool IsHelp = false;               // only tells which words there are
  bool IsCheck = false;              // only lists mistakes in templates, and names that sources and tables do not share
  std::optional<Engine::Vec2> Size;  // of the window or picture, in pixels
  bool IsGallery = false;            // shows the framework's widgets
  bool IsEditor = false;             // opens the level editor
  bool IsBatch = false;              // the level bot plays what assets/Editor/AutoBot/autobot.csv lists
  bool IsDebug = false;              // shows the developers' tools above every scene
  bool IsConfig = false;             // opens the panel that shows and changes the configuration
  std::optional<int> Notification;   // opens the game as a tap on the planned notification of that id
  std::string Script;                // a file of steps; see engine/script/Script.h
  std::filesystem::path Pictures = "saved";  // where its pictures go

  static constexpr const char* Help =
      "velmora [--check] [--editor] [--batch] [--gallery] [--config] [--debug] [--offscreen] [--size WIDTHxHEIGHT] "
      "[--script FILE] [--pictures FOLDER] [--notification ID]\n";

  // Throws with a message for the player when it does not understand a word.
  static Options Read(const std::vector<std::string>& words);
};

}  // namespace Main
