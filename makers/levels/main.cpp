#include <iostream>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "makers/levels/LayoutMaker.h"
#include "makers/levels/LevelWriter.h"
#include "makers/levels/ShippedSettings.h"
#include "makers/levels/Workshop.h"

namespace fs = std::filesystem;
using namespace LevelMaker;
using Engine::Value;

namespace {

// One part of a level: a board, and the ids under which it is listed, each with its own difficulty.
struct Job {
  std::string TemplateId;
  Recipe Board;
  std::vector<std::pair<std::string, LevelPlan::Difficulty>> Levels;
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

// Boards are tried until one has enough variants of every wanted difficulty.
std::string Make(const Job& job, const LevelWriter& writer) {
  for (uint32_t attempt = 0; attempt < 50; ++attempt) {
    const uint32_t seed = std::stoul(job.TemplateId.substr(1)) * 1000 + attempt;
    const auto board = LayoutMaker(seed).Make(job.Board, job.TemplateId);
    VariantChooser chooser(board, seed);
    Value levels;
    for (const auto& [levelId, difficulty] : job.Levels) {
      Value variants;
      for (const Variant& variant : chooser.Choose(difficulty))
        variants.Append(Value::List{variant.Text, variant.WinRate});
      if (variants.Count() == 0) break;
      levels.Append(variants);
    }
    if (levels.Count() < job.Levels.size()) continue;
    writer.WriteBoard(board);
    return Engine::Json::Write(levels);
  }
  throw std::runtime_error("no board of the wanted difficulty for " + job.TemplateId);
}

void MakeLevels(const LevelPlan& plan, const fs::path& assets, const fs::path& winRates) {
  std::vector<Job> jobs;
  std::vector<Player::ConfigLevelListRawMeta> rows;
  for (int level = 1; level <= plan.Levels(); ++level) {
    const auto difficulty = plan.DifficultyOf(level);
    Player::ConfigLevelListRawMeta row;
    row.LevelIndex = level;
    row.Dda = plan.DDATypeOf(level);
    row.Type = plan.TypeOf(level);
    row.LevelCoin = 20 * (1 + static_cast<int>(row.Type));
    row.RewardCoinMultiple = 2;
    const bool isAdjusted = row.Dda == Player::DDAType::DDA;
    if (isAdjusted) row.DDAMatrix = "30|120";
    const auto boards = plan.BoardsOf(level);
    for (size_t part = 0; part < boards.size(); ++part) {
      const std::string levelId = Numbered("L", level, boards.size() == 1 ? "" : std::string(1, 'a' + part));
      const char* const join = part == 0 ? "" : "|";
      row.LevelId += join + levelId;
      Job job{Numbered("t", static_cast<int>(jobs.size()) + 1), boards[part], {{levelId, difficulty}}};
      if (isAdjusted) {
        // A player who spent little lately gets the harder one, one who spent much the easier.
        job.Levels.emplace_back(levelId + "h", Moved(difficulty, 1, -15));
        job.Levels.emplace_back(levelId + "e", Moved(difficulty, -2, 10));
        row.DDALevelId1 += join + levelId + "h";
        row.DDALevelId2 += join + levelId;
        row.DDALevelId3 += join + levelId + "e";
      }
      jobs.push_back(std::move(job));
    }
    rows.push_back(std::move(row));
  }

  const LevelWriter writer(assets);
  const auto answers = DoInProcesses(static_cast<int>(jobs.size()), [&](int i) { return Make(jobs[i], writer); });

  std::vector<std::string> templateIds;
  std::vector<PlayedBoard> played;
  for (size_t i = 0; i < jobs.size(); ++i) {
    templateIds.push_back(jobs[i].TemplateId);
    const Value levels = Engine::Json::Parse(answers[i]);
    for (size_t k = 0; k < jobs[i].Levels.size(); ++k) {
      PlayedBoard board{jobs[i].Levels[k].first, jobs[i].TemplateId, {}};
      for (const Value& variant : levels[k].AsList())
        board.Variants.push_back({variant[0].AsText(), variant[1].AsInt()});
      played.push_back(std::move(board));
    }
  }
  writer.WriteTemplateList(templateIds);
  writer.WriteBoardTable(played);
  writer.WriteLevelTable(rows);
  LevelWriter::WriteWinRates(played, winRates);
  std::cout << "Made " << rows.size() << " levels from " << jobs.size() << " boards\n";
}

}  // namespace

// Makes all levels of the plan anew.
int main(int count, char** arguments) {
  if (count != 4) {
    std::cerr << "make_levels PLAN ASSETS-FOLDER WIN-RATES-FILE\n";
    return 2;
  }
  try {
    const auto plan = Engine::Files::ReadText(arguments[1]);
    if (!plan) throw std::runtime_error("there is no plan " + std::string(arguments[1]));
    Engine::Folders::SetPackage(arguments[2]);  // the catalogues are read from there
    ShippedSettings settings(arguments[2]);
    GameCore::HostConfig::SetCurrent(&settings);
    MakeLevels(LevelPlan(*plan), arguments[2], arguments[3]);
  } catch (const std::exception& error) {
    std::cerr << "make_levels: " << error.what() << '\n';
    return 1;
  }
}
