#include "makers/levels/LevelWriter.h"

#include <stdexcept>

#include "engine/base/Files.h"
#include "engine/base/Invariant.h"
#include "engine/base/Json.h"
#include "game/core/level/DataPersistHelper.h"
#include "makers/levels/LayoutMaker.h"

namespace LevelMaker {

using GameCore::DataPersistHelper;

namespace {

void Write(const std::filesystem::path& file, const std::string& content) {
  if (!Engine::Files::WriteSafely(file, content)) throw std::runtime_error("cannot write " + file.string());
}

std::string Line(const std::vector<std::string>& cells) { return Engine::Invariant::Join(cells, ",") + "\n"; }

// Names, types and a remark, as every table begins.
std::string Head(const std::vector<std::string>& names, const std::vector<std::string>& types, std::string remark) {
  return Line(names) + Line(types) + remark + std::string(names.size() - 1, ',') + "\n";
}

constexpr const char* MadeHere = "made";  // in the column "Des"

}  // namespace

LevelWriter::LevelWriter(std::filesystem::path assets) : _assets(std::move(assets)) {
  const auto folder = _assets / "resources" / DataPersistHelper::GetLevelDataFolderName();
  if (!std::filesystem::is_directory(folder)) return;
  for (const auto& file : std::filesystem::directory_iterator(folder)) {
    if (file.path().extension() != ".bytes") continue;
    const auto board = GameCore::LevelSaveData::Decode(Engine::Files::ReadText(file).value_or(""));
    if (board.Version != LayoutMaker::Version) _edited.insert(board.TemplateId.value_or(""));
  }
}

void LevelWriter::WriteBoard(const GameCore::LevelSaveData& board) const {
  const auto folder = _assets / "resources" / DataPersistHelper::GetLevelDataFolderName();
  const auto file = folder / DataPersistHelper::GetFileName(*board.TemplateId);
  Write(file, board.Encode());
  if (GameCore::LevelSaveData::Decode(Engine::Files::ReadText(file).value_or("")) != board) {
    throw std::runtime_error(file.string() + " does not read back as it was written");
  }
}

void LevelWriter::WriteTemplateList(const std::vector<std::string>& templateIds) const {
  Engine::Value list;
  for (const std::string& id : templateIds) list.Append(id);
  Engine::Value all;
  all.Set("Templates", list);
  Write(_assets / "resources" / DataPersistHelper::GetLevelDataFolderName() / "AllTemplates.json",
        Engine::Json::Write(all) + "\n");
}

// Rows that a level designer has saved, or whose board one has saved, by their id. They stay, also in place of one that
// would be made.
std::map<std::string, std::string> LevelWriter::ReadOtherRows(const std::filesystem::path& table) const {
  constexpr int HeadLines = 3;
  std::map<std::string, std::string> rows;
  const std::string text = Engine::Invariant::Replace(Engine::Files::ReadText(table).value_or(""), "\r", "");
  const auto lines = Engine::Invariant::Split(text, '\n');
  for (size_t i = HeadLines; i < lines.size(); ++i) {
    const auto cells = Engine::Invariant::Split(lines[i], ',');
    if (cells.size() < 3) continue;
    if (cells[1] != MadeHere || IsEdited(cells[2])) rows[cells[0]] = lines[i] + "\n";
  }
  return rows;
}

void LevelWriter::WriteBoardTable(const std::vector<PlayedBoard>& boards) const {
  const std::filesystem::path file = _assets / "tables/config_level.csv";
  std::vector<std::string> names{"LevelId", "Des", "TemplateId", "RandomType"},
      types{"string", "string", "string", "int"};
  for (int i = 1; i <= VariantChooser::Wanted; ++i) {
    names.push_back("DupPara" + std::to_string(i));
    types.push_back("string");
  }
  std::string table = Head(names, types, "boards with their ten variants; the hardest first");
  auto others = ReadOtherRows(file);
  for (const PlayedBoard& board : boards) {
    std::vector<std::string> cells{board.LevelId, MadeHere, board.TemplateId, "0"};
    for (const Variant& variant : board.Variants) cells.push_back(variant.Text);
    const auto other = others.extract(board.LevelId);
    table += other ? other.mapped() : Line(cells);
  }
  for (const auto& [levelId, row] : others) table += row;
  Write(file, table);
}

void LevelWriter::WriteLevelTable(const std::vector<Player::ConfigLevelListRawMeta>& rows) const {
  const std::filesystem::path file = _assets / "tables/config_level_list.csv";
  const std::string old = Engine::Invariant::Replace(Engine::Files::ReadText(file).value_or(""), "\r", "");
  std::map<int, std::string> others;
  for (const std::string& line : Engine::Invariant::Split(old, '\n')) {
    const auto cells = Engine::Invariant::Split(line, ',');
    const int level = Engine::Invariant::ToInt(cells[0]).value_or(0);
    if (level <= 0 || cells.size() < 2) continue;
    const bool isPlanned = level <= std::ssize(rows) && cells[1].starts_with(rows[level - 1].LevelId.substr(0, 5));
    if (!isPlanned) others[level] = line + "\n";
  }
  std::string table = Head({"LevelIndex", "LevelId", "DDALevelId1", "DDALevelId2", "DDALevelId3", "DDAMatrix",
                            "DDAType", "LevelType", "LevelCoin", "RewardCoinMultiple"},
                           {"int", "string", "string", "string", "string", "string", "int", "int", "int", "int"},
                           "the levels in playing order");
  for (const auto& row : rows) {
    const auto other = others.extract(row.LevelIndex);
    table += other ? other.mapped()
                   : Line({std::to_string(row.LevelIndex), row.LevelId, row.DDALevelId1, row.DDALevelId2,
                           row.DDALevelId3, row.DDAMatrix, std::to_string(static_cast<int>(row.Dda)),
                           std::to_string(static_cast<int>(row.Type)), std::to_string(row.LevelCoin),
                           std::to_string(row.RewardCoinMultiple)});
  }
  for (const auto& [level, row] : others) table += row;
  Write(file, table);
}

void LevelWriter::WriteWinRates(const std::vector<PlayedBoard>& boards, const std::filesystem::path& file) {
  std::string table = "LevelId,TemplateId,Recipe,wins of the automatic player in per cent and the variant\n";
  for (const PlayedBoard& board : boards) {
    std::vector<std::string> cells{board.LevelId, board.TemplateId, board.Recipe};
    for (const Variant& variant : board.Variants) cells.push_back(std::to_string(variant.WinRate) + " " + variant.Text);
    table += Line(cells);
  }
  Write(file, table);
}

std::vector<PlayedBoard> LevelWriter::ReadWinRates(const std::filesystem::path& file) {
  std::vector<PlayedBoard> boards;
  const auto lines = Engine::Invariant::Split(Engine::Files::ReadText(file).value_or(""), '\n');
  for (size_t i = 1; i < lines.size(); ++i) {
    const auto cells = Engine::Invariant::Split(lines[i], ',');
    if (cells.size() < 3) continue;
    PlayedBoard& board = boards.emplace_back(cells[0], cells[1], cells[2]);
    for (size_t k = 3; k < cells.size(); ++k) {
      const size_t blank = cells[k].find(' ');
      board.Variants.push_back({cells[k].substr(blank + 1), std::stoi(cells[k])});
    }
  }
  return boards;
}

}  // namespace LevelMaker
