/*
 * Writes the made boards and the tables that list them, and keeps what level designers have
 * changed. The constructor notes which board files carry another version than LayoutMaker's, so it
 * has to run before boards are written over them. The tables are read before they are replaced:
 * rows that are not ours are carried over, and ours are renewed. Win rates go to a file of their
 * own, which can be read back into the same boards and variants.
 */
#include "makers/levels/LevelWriter.h"

#include <algorithm>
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

// Cells are joined without quoting, so none may contain a comma or a line break; otherwise the
// columns shift for ReadOtherRows and ReadWinRates.
std::string Line(const std::vector<std::string>& cells) { return Engine::Invariant::Join(cells, ",") + "\n"; }

// Names, types and a remark, as every table begins.
std::string Head(const std::vector<std::string>& names, const std::vector<std::string>& types, std::string remark) {
  // The remark fills the first cell and the commas make the others empty: four names give three
  // commas. The remark itself must be free of commas to keep the row as wide as the table.
  return Line(names) + Line(types) + remark + std::string(names.size() - 1, ',') + "\n";
}

// Must equal the number of lines that Head writes, since reading skips so many and WriteLevelTable
// subtracts them to count levels.
constexpr int HeadLines = 3;
constexpr const char* MadeHere = "made";  // in the column "Des"

using Cells = std::vector<std::string>;

// The order has to match the column names in WriteLevelTable and the positions in Renewed.
Cells CellsOf(const Player::ConfigLevelListRawMeta& level) {
  return {std::to_string(level.LevelIndex),
          level.LevelId,
          level.DDALevelId1,
          level.DDALevelId2,
          level.DDALevelId3,
          level.DDAMatrix,
          std::to_string(static_cast<int>(level.Dda)),
          std::to_string(static_cast<int>(level.Type)),
          std::to_string(level.LevelCoin),
          std::to_string(level.RewardCoinMultiple)};
}

// The plan's row in place of an old one, which keeps its number, and its coins unless the level is announced otherwise.
Cells Renewed(const Cells& old, Cells made) {
  constexpr int Number = 0, Type = 7, Coins = 8;
  made[Number] = old[Number];
  // Copies both coin columns, 8 and 9, from the old row. With another type the old coins would
  // belong to the wrong kind of level, so the made ones stay. Both rows must be equally long,
  // which the caller checks.
  if (old[Type] == made[Type]) std::copy(old.begin() + Coins, old.end(), made.begin() + Coins);
  return made;
}

}  // namespace

LevelWriter::LevelWriter(std::filesystem::path assets) : _assets(std::move(assets)) {
  const auto folder = _assets / "resources" / DataPersistHelper::GetLevelDataFolderName();
  if (!std::filesystem::is_directory(folder)) return;
  for (const auto& file : std::filesystem::directory_iterator(folder)) {
    if (file.path().extension() != ".bytes") continue;
    const auto board = GameCore::LevelSaveData::Decode(Engine::Files::ReadText(file).value_or(""));
    // A board without a template id is noted under an empty one.
    if (board.Version != LayoutMaker::Version) _edited.insert(board.TemplateId.value_or(""));
  }
}

// The board must have its TemplateId, which names the file. Reading back compares the whole board,
// so a member lost in encoding is noticed at once; the new file is already in place when this
// throws.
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
  std::map<std::string, std::string> rows;
  const std::string text = Engine::Invariant::Replace(Engine::Files::ReadText(table).value_or(""), "\r", "");
  const auto lines = Engine::Invariant::Split(text, '\n');
  for (size_t i = HeadLines; i < lines.size(); ++i) {
    const auto cells = Engine::Invariant::Split(lines[i], ',');
    if (cells.size() < 3) continue;
    // Keyed by level id, so of two rows with the same id the later one is kept. A missing table
    // gives no rows at all.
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
  // Has to happen before the table is written, as the rows come from the same file.
  auto others = ReadOtherRows(file);
  for (const PlayedBoard& board : boards) {
    std::vector<std::string> cells{board.LevelId, MadeHere, board.TemplateId, "0"};
    for (const Variant& variant : board.Variants) cells.push_back(variant.Text);
    // extract takes the row out of the map, so a designer's row replaces the made one here and is
    // not repeated below. What remains belongs to levels outside this list and follows in order of
    // id.
    const auto other = others.extract(board.LevelId);
    table += other ? other.mapped() : Line(cells);
  }
  for (const auto& [levelId, row] : others) table += row;
  Write(file, table);
}

void LevelWriter::WriteLevelTable(const std::vector<Player::ConfigLevelListRawMeta>& levels) const {
  const std::filesystem::path file = _assets / "tables/config_level_list.csv";
  const std::string head = Head({"LevelIndex", "LevelId", "DDALevelId1", "DDALevelId2", "DDALevelId3", "DDAMatrix",
                                 "DDAType", "LevelType", "LevelCoin", "RewardCoinMultiple"},
                                {"int", "string", "string", "string", "string", "string", "int", "int", "int", "int"},
                                "the levels in playing order");
  const std::string text = Engine::Invariant::Replace(Engine::Files::ReadText(file).value_or(head), "\r", "");
  auto rows = Engine::Invariant::Split(text, '\n');
  // Blank lines, such as the one after the last line break, would spoil the row count that decides
  // below whether a level is new.
  std::erase(rows, "");
  const auto others = ReadOtherRows(_assets / "tables/config_level.csv");
  for (const auto& level : levels) {
    const Cells made = CellsOf(level);
    const std::string number = level.LevelId.substr(0, 5);  // "L0060", also of "L0060a|L0060b"
    const auto isMade = [&](const std::string& levelId) {
      return levelId.starts_with(number) && !others.contains(levelId);
    };
    // Rows are found by their level ids and not by position, so a row that was moved is renewed
    // where it now lies. For "L0060" a row with "L0060a|L0060b" matches, but not if either id has
    // a row of a designer's or belongs to another level.
    for (std::string& row : rows) {
      const Cells old = Engine::Invariant::Split(row, ',');
      if (old.size() != made.size() || !std::ranges::all_of(Engine::Invariant::Split(old[1], '|'), isMade)) continue;
      row = Engine::Invariant::Join(Renewed(old, made), ",");
    }
    // With 60 levels in the table, index 60 adds nothing and index 61 adds a row. The levels must
    // therefore come in ascending order. A designer's row at that place already counts, so no
    // second one is added.
    if (level.LevelIndex > std::ssize(rows) - HeadLines) rows.push_back(Engine::Invariant::Join(made, ","));
  }
  Write(file, Engine::Invariant::Join(rows, "\n") + "\n");
}

// Each variant cell holds the rate, a blank and the text, such as "87 " and then the variant.
// ReadWinRates takes it apart at the first blank, so the two have to change together.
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
      // stoi stops at the blank and gives the rate; the text is whatever follows the blank,
      // further blanks included. A cell that does not begin with a number makes stoi throw.
      board.Variants.push_back({cells[k].substr(blank + 1), std::stoi(cells[k])});
    }
  }
  return boards;
}

}  // namespace LevelMaker
