#pragma once

#include <filesystem>
#include <string>
#include <string_view>
#include <vector>

namespace App {

// What the sources ask the rest of the project for by name.
class SourceWords {
 public:
  struct Word {
    std::string Call;  // with what stands before it: "Player::Ferrule::DoAction"; "text" for the number of a text
    std::string Name;
    std::string File;
  };

  // In all sources below the folder: the literal that a call begins with, as in DoAction("use_prop", …), the class in
  // Push<GuidePopup>(…), and the numbers of texts.
  static std::vector<Word> Read(const std::filesystem::path& folder);

 private:
  void TakeArguments();
  void TakePopups();
  void TakeTexts();

  std::string _source;
  std::string _file;
  std::vector<Word> _words;
};

}  // namespace App
