/*
 * Builds the files of scene 101 from tiny generated pictures and short JSON texts. Bundle writes
 * entries to a temporary zip, reads it back and passes the bytes to Scramble; the video is
 * scrambled too, while the JSON and the single picture stay plain. Files is filled when a pack is
 * made, so a test can alter its own pack without touching another.
 */
#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "engine/base/Files.h"
#include "engine/draw/Pixels.h"
#include "remote/config/ZipWriter.h"
#include "support/TestFolder.h"
#include "uikit/helpers/PaintUtils.h"

// The files of a small scene with one item, by their names on the server.
struct ScenePack {
  using Entries = std::vector<std::pair<std::string, std::string>>;

  static std::string Picture() { return Engine::PictureFile::WritePng(Engine::Pixels::Filled(8, 8, 0x336699FF)); }

  // XORs with one byte that depends on the scene, so a second pass with the same scene gives the
  // bytes back.
  static std::string Scramble(std::string bytes, int scene) {
    const uint8_t key = UiKit::PaintUtils::GetHashByte(std::to_string(scene));
    for (char& byte : bytes) byte = static_cast<char>(byte ^ key);
    return bytes;
  }
  static std::string Bundle(int scene, const Entries& entries) {
    // The process id keeps tests that run side by side from writing the same archive.
    const std::string path = std::filesystem::temp_directory_path() / ("bundle" + std::to_string(getpid()));
    Remote::ZipWriter archive(path);
    for (const auto& [name, content] : entries) archive.Add(name, content);
    archive.Close();
    const std::string bytes = Engine::Files::ReadText(path).value();
    std::filesystem::remove(path);
    return Scramble(bytes, scene);
  }
  static Entries Pictures() {
    return {{"a0.png", Picture()}, {"b0.png", Picture()}, {"a1.png", Picture()}, {"b1.png", Picture()}};
  }
  static Entries View() {
    return {{"sign.png", Picture()}, {"101.json", R"({"children": {"Sign": {"SpriteView": "101_scene_a/sign"}}})"}};
  }

  // Layers a1 and b1 match pictures in 101_a; redlight1 and p1 have none there.
  std::map<std::string, std::string> Files{
      {"101_a", Bundle(101, Pictures())},
      {"101_scene_a", Bundle(101, View())},
      {"101_entrance_a", Bundle(101, View())},
      {"101_pdata.json", R"({"RawDataArray": [{"layer": "b1", "width": 8, "height": 8, "x": 5, "y": 6},)"
                         R"({"layer": "a1", "width": 8, "height": 8, "x": 5, "y": 6},)"
                         R"({"layer": "redlight1", "width": 8, "height": 8, "x": 5, "y": 6},)"
                         R"({"layer": "p1", "width": 0, "height": 0, "x": 9, "y": 9}]})"},
      {"101_after.png", Picture()},
      {"101_opv.mp4", Scramble("a video", 101)}};
};
