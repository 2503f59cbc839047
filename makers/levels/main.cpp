#include <algorithm>
#include <iostream>
#include <map>
#include <thread>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "foundation/data/Crypto.h"
#include "makers/levels/LayoutMaker.h"
#include "makers/levels/LevelWriter.h"
#include "makers/levels/ShippedSettings.h"
#include "makers/levels/Workshop.h"
#include "player/config/ClientConfig.h"

namespace fs = std::filesystem;
using namespace LevelMaker;
using Engine::Value;
using GameCore::LevelSaveData;

namespace {

// One part of a level: a board, and the ids under which it is listed, each with its own difficulty.
struct Job {
  std::string TemplateId;
  Recipe Board;
  std::vector<std::pair<std::string, LevelPlan::Difficulty>> Levels;

  uint32_t Number() const { return std::stoul(TemplateId.substr(1)); }

  // The recipe for people, and a code that changes with everything that the board is made from.
  std::string Mark() const {
    std::string all = Board.ToText();
    for (const std::string& row : Board.Outline.Rows) all += "\n" + row;
    for (const auto& [levelId, difficulty] : Levels) {
      for (int number : {difficulty.Kinds, difficulty.Lowest, difficulty.Highest}) all += " " + std::to_string(number);
    }
    return Board.ToText() + " " + Foundation::Crypto::Md5(all).substr(0, 8);
  }
};

std::string Numbered(const char* letter, int number, const std::string& rest = "") {
  const std::string digits = std::to_string(number);
  return letter + std::string(4 - std::min<size_t>(4, digits.size()), '0') + digits + rest;
}

LevelPlan::Difficulty Moved(LevelPlan::Difficulty difficulty, int kinds, int wins) {
  difficulty.Kinds = std::max(3, difficulty.Kinds + kinds);
  difficulty.Lowest = std::clamp(difficulty.Lowest + wins, 10, 90);
  difficulty.Highest = std::clamp(difficulty.Highest + wins, 50, 100);
  return difficulty;
}

class Maker {
 public:
  Maker(const fs::path& folder, const fs::path& assets)
      : _plan(folder), _winRates(folder / "winrates.csv"), _writer(assets) {
    for (int level = 1; level <= _plan.Levels(); ++level) List(level);
    for (PlayedBoard& board : LevelWriter::ReadWinRates(_winRates)) _played[board.LevelId] = std::move(board);
  }

  // Makes the boards whose recipe has changed, but for those that somebody has edited. Each is written as soon as it is
  // there, so that a run may be stopped at any time and the next one goes on.
  void Make(int processes) {
    std::erase_if(_jobs, [&](const Job& job) { return _writer.IsEdited(job.TemplateId) || IsMade(job); });
    _writer.WriteLevelTable(_rows);
    DoInProcesses(
        static_cast<int>(_jobs.size()), processes, [&](int i) { return Make(_jobs[i]); },
        [&](int i, const std::string& answer) { Take(_jobs[i], Engine::Json::Parse(answer)); });
    std::cout << "Made " << _jobs.size() << " of " << _templateIds.size() << " boards\n";
  }

 private:
  static constexpr int Round = 50;  // attempts, before less will do
  static constexpr int Rounds = 10;

  void List(int level);
  bool IsMade(const Job& job) const;
  std::string Make(const Job& job) const;
  void Take(const Job& job, const Value& answer);
  LevelSaveData MakeBoard(const Job& job, int attempt) const;

  const LevelPlan _plan;
  const fs::path _winRates;
  const LevelWriter _writer;
  std::vector<Job> _jobs;
  std::vector<std::string> _templateIds;
  std::vector<std::string> _levelIds;
  std::vector<Player::ConfigLevelListRawMeta> _rows;
  std::map<std::string, PlayedBoard> _played;  // by level id
};

void Maker::List(int level) {
  const auto difficulty = _plan.DifficultyOf(level);
  Player::ConfigLevelListRawMeta row;
  row.LevelIndex = level;
  row.Dda = _plan.DDATypeOf(level);
  row.Type = _plan.TypeOf(level);
  row.LevelCoin = 20 * (1 + static_cast<int>(row.Type));
  row.RewardCoinMultiple = 2;
  const bool isAdjusted = row.Dda == Player::DDAType::DDA;
  if (isAdjusted) row.DDAMatrix = "30|120";
  const auto& boards = _plan.BoardsOf(level);
  for (size_t part = 0; part < boards.size(); ++part) {
    const std::string levelId = Numbered("L", level, boards.size() == 1 ? "" : std::string(1, 'a' + part));
    const char* const join = part == 0 ? "" : "|";
    row.LevelId += join + levelId;
    Job job{Numbered("t", static_cast<int>(_jobs.size()) + 1), boards[part], {{levelId, difficulty}}};
    if (isAdjusted) {
      // A player who spent little lately gets the harder one, one who spent much the easier.
      job.Levels.emplace_back(levelId + "h", Moved(difficulty, 1, -15));
      job.Levels.emplace_back(levelId + "e", Moved(difficulty, -2, 10));
      row.DDALevelId1 += join + levelId + "h";
      row.DDALevelId2 += join + levelId;
      row.DDALevelId3 += join + levelId + "e";
    }
    for (const auto& [id, wanted] : job.Levels) _levelIds.push_back(id);
    _templateIds.push_back(job.TemplateId);
    _jobs.push_back(std::move(job));
  }
  _rows.push_back(std::move(row));
}

bool Maker::IsMade(const Job& job) const {
  const std::string mark = job.Mark();
  return std::ranges::all_of(job.Levels, [&](const auto& level) {
    const auto played = _played.find(level.first);
    return played != _played.end() && played->second.TemplateId == job.TemplateId && played->second.Recipe == mark;
  });
}

// Each attempt gives another board. Where none is as hard as wanted, smaller ones may be.
LevelSaveData Maker::MakeBoard(const Job& job, int attempt) const {
  Recipe recipe = job.Board;
  recipe.Tiles -= attempt % Round / 5 * 3;
  return LayoutMaker(_plan.Layerings(), job.Number() * 1000 + attempt).Make(recipe, job.TemplateId);
}

// Boards are tried until one has enough variants of every wanted difficulty. Where a whole round of them has none, the
// next one takes somewhat easier and harder ones, too. Answers which board, and its variants.
std::string Maker::Make(const Job& job) const {
  for (int attempt = 0; attempt < Rounds * Round; ++attempt) {
    const auto board = MakeBoard(job, attempt);
    VariantChooser chooser(board, job.Number() * 1000 + attempt);
    Value levels;
    for (auto [levelId, difficulty] : job.Levels) {
      difficulty.Lowest -= attempt / Round * 5;
      difficulty.Highest += attempt / Round * 5;
      Value variants;
      for (const Variant& variant : chooser.Choose(difficulty))
        variants.Append(Value::List{variant.Text, variant.WinRate});
      if (variants.Count() == 0) break;
      levels.Append(variants);
    }
    if (levels.Count() == job.Levels.size()) return Engine::Json::Write(Value::List{attempt, levels});
  }
  throw std::runtime_error("no board of the wanted difficulty for " + job.TemplateId + ", " + job.Board.ToText());
}

void Maker::Take(const Job& job, const Value& answer) {
  for (size_t i = 0; i < job.Levels.size(); ++i) {
    const std::string& levelId = job.Levels[i].first;
    PlayedBoard board{levelId, job.TemplateId, job.Mark(), {}};
    for (const Value& variant : answer[1][i].AsList())
      board.Variants.push_back({variant[0].AsText(), variant[1].AsInt()});
    _played[levelId] = std::move(board);
  }
  std::vector<PlayedBoard> played;
  for (const std::string& levelId : _levelIds) {
    if (const auto found = _played.find(levelId); found != _played.end()) played.push_back(found->second);
  }
  _writer.WriteBoard(MakeBoard(job, answer[0].AsInt()));
  _writer.WriteTemplateList(_templateIds);
  _writer.WriteBoardTable(played);
  LevelWriter::WriteWinRates(played, _winRates);
}

}  // namespace

// Makes the levels of the plan in FOLDER.
int main(int count, char** arguments) {
  if (count != 3 && count != 4) {
    std::cerr << "make_levels FOLDER ASSETS-FOLDER [PROCESSES]\n";
    return 2;
  }
  try {
    const int processes = count == 4 ? std::stoi(arguments[3]) : static_cast<int>(std::thread::hardware_concurrency());
    Engine::Folders::SetPackage(arguments[2]);  // the catalogues are read from there
    ShippedSettings settings(arguments[2]);
    Player::ClientConfig::RegisterGameConfigInterceptor(&settings);
    Maker(arguments[1], arguments[2]).Make(std::max(1, processes));
  } catch (const std::exception& error) {
    std::cerr << "make_levels: " << error.what() << '\n';
    return 1;
  }
}
