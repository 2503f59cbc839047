#pragma once

#include <filesystem>
#include <map>
#include <set>
#include <string>
#include <vector>

#include "game/core/board/LevelSaveData.h"
#include "makers/levels/VariantChooser.h"
#include "player/config/ConfigLevelListRawMeta.h"

namespace LevelMaker {

// A row of the board table, with what the automatic player said of it.
struct PlayedBoard {
  std::string LevelId;
  std::string TemplateId;
  std::string Recipe;  // what it was made from
  std::vector<Variant> Variants;
};

// Writes what the game reads: level files, their list and the two level tables.
class LevelWriter {
 public:
  explicit LevelWriter(std::filesystem::path assets);

  // Whether somebody has saved that board in the level editor. It stays then, with its rows.
  bool IsEdited(const std::string& templateId) const { return _edited.contains(templateId); }

  // Throws unless the file reads back as the same board.
  void WriteBoard(const GameCore::LevelSaveData& board) const;
  void WriteTemplateList(const std::vector<std::string>& templateIds) const;
  // Rows that were saved in the level editor stay.
  void WriteBoardTable(const std::vector<PlayedBoard>& boards) const;
  // Renews the rows of these levels, and adds those that are missing at the end. All else that people have written into
  // the playing order stays: other levels, and coins.
  void WriteLevelTable(const std::vector<Player::ConfigLevelListRawMeta>& levels) const;
  // What was made, and how often the automatic player won each variant.
  static void WriteWinRates(const std::vector<PlayedBoard>& boards, const std::filesystem::path& file);
  static std::vector<PlayedBoard> ReadWinRates(const std::filesystem::path& file);

 private:
  std::map<std::string, std::string> ReadOtherRows(const std::filesystem::path& table) const;

  std::filesystem::path _assets;
  std::set<std::string> _edited;  // template ids
};

}  // namespace LevelMaker
