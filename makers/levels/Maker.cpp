/*
 * Turns a plan into board jobs, and these into boards and tables. The constructor lists the
 * levels, which fills rows, jobs and ids side by side, and then loads the results of earlier runs.
 * Make drops the jobs that need no work and hands the rest to worker processes. A worker answers
 * just with the number of its successful attempt and the variants; Take, in the calling process,
 * builds the same board again from that number and writes the files.
 */
#include "makers/levels/Maker.h"

#include <algorithm>
#include <iostream>

#include "engine/base/Json.h"
#include "makers/levels/LayoutMaker.h"
#include "makers/levels/VariantChooser.h"
#include "makers/levels/Workshop.h"

namespace LevelMaker {

using Engine::Value;
using GameCore::LevelSaveData;

namespace {

constexpr int AttemptsInRound = 50;  // before less will do
constexpr int Rounds = 10;

// Pads to four digits: "L", 7 and "a" give "L0007a". The minimum keeps the subtraction from
// wrapping around for longer numbers, which stay whole.
std::string Numbered(const char* letter, int number, const std::string& rest = "") {
  const std::string digits = std::to_string(number);
  return letter + std::string(4 - std::min<size_t>(4, digits.size()), '0') + digits + rest;
}

// The limits can swallow a part of the move: a lowest rate of 20 moved by -15 ends at 10, not 5.
LevelPlan::Difficulty Moved(LevelPlan::Difficulty difficulty, int kinds, int wins) {
  difficulty.Kinds = std::max(3, difficulty.Kinds + kinds);
  difficulty.Lowest = std::clamp(difficulty.Lowest + wins, 10, 90);
  difficulty.Highest = std::clamp(difficulty.Highest + wins, 50, 100);
  return difficulty;
}

}  // namespace

Maker::Maker(const std::filesystem::path& folder, const std::filesystem::path& assets)
    : _plan(folder), _winRates(folder / "winrates.csv"), _writer(assets) {
  // Levels must be listed from 1 upwards without a gap, as Make finds the row of a level at its
  // number less one.
  for (int level = 1; level <= _plan.Levels(); ++level) List(level);
  for (PlayedBoard& board : LevelWriter::ReadWinRates(_winRates)) _played[board.LevelId] = std::move(board);
}

void Maker::Make(int processes) {
  // Only the jobs go. The template and level ids stay in their lists, so that what is kept from
  // earlier runs is still in the tables that Take writes.
  std::erase_if(_jobs, [&](const BoardJob& job) { return _writer.IsEdited(job.TemplateId) || IsMade(job); });
  std::vector<Player::ConfigLevelListRawMeta> changed;
  for (const BoardJob& job : _jobs) changed.push_back(_rows[job.Level - 1]);
  if (!changed.empty()) _writer.WriteLevelTable(changed);
  // The first function runs in a forked process, where changes to this object would be lost to the
  // caller; so the answer travels as text. Both find a job by its index, so the list must not
  // change from here on.
  DoInProcesses(
      static_cast<int>(_jobs.size()), processes, [&](int i) { return Make(_jobs[i]); },
      [&](int i, const std::string& answer) { Take(_jobs[i], Engine::Json::Parse(answer)); });
  std::cout << "Made " << _jobs.size() << " of " << _templateIds.size() << " boards\n";
}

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
    // Only levels of several boards get letters: two boards at level 12 are L0012a and L0012b,
    // joined in the row as "L0012a|L0012b".
    const std::string levelId = Numbered("L", level, boards.size() == 1 ? "" : std::string(1, 'a' + part));
    const char* const join = part == 0 ? "" : "|";
    row.LevelId += join + levelId;
    // Templates are numbered through all levels. A board put in early in the plan shifts the
    // numbers behind it, and IsMade then no longer accepts the old results of those boards.
    BoardJob job{level, Numbered("t", static_cast<int>(_jobs.size()) + 1), boards[part], {{levelId, difficulty}}};
    if (isAdjusted) {
      // A player who spent little lately gets the harder one, one who spent much the easier. What is announced as hard
      // has no harder one, which would outdo the super hard levels.
      const bool hasHarder = row.Type == Player::LevelType::Normal;
      if (hasHarder) job.Levels.emplace_back(levelId + "h", Moved(difficulty, 1, -15));
      job.Levels.emplace_back(levelId + "e", Moved(difficulty, -2, 10));
      // Each of the three lists gets an entry for each part, as LevelId does; without a harder one
      // the plain level stands in.
      row.DDALevelId1 += join + levelId + (hasHarder ? "h" : "");
      row.DDALevelId2 += join + levelId;
      row.DDALevelId3 += join + levelId + "e";
    }
    for (const auto& [id, wanted] : job.Levels) _levelIds.push_back(id);
    _templateIds.push_back(job.TemplateId);
    _jobs.push_back(std::move(job));
  }
  _rows.push_back(std::move(row));
}

// All levels of a job share one board, so a single one that is missing or was made from another
// recipe has the whole job done again.
bool Maker::IsMade(const BoardJob& job) const {
  const std::string mark = job.Mark();
  return std::ranges::all_of(job.Levels, [&](const auto& level) {
    const auto played = _played.find(level.first);
    return played != _played.end() && played->second.TemplateId == job.TemplateId && played->second.Recipe == mark;
  });
}

// Each attempt gives another board. Where none is as hard as wanted, smaller ones may be.
LevelSaveData Maker::MakeBoard(const BoardJob& job, int attempt) const {
  Recipe recipe = job.Board;
  // Three tiles fewer after every five attempts: 0 to 4 keep the full number, 45 to 49 lack 27.
  // The next round starts with the full number again.
  recipe.Tiles -= attempt % AttemptsInRound / 5 * 3;
  // The seed depends on nothing but job and attempt, which is what lets Take repeat the board. The
  // factor leaves room for the 500 attempts of a job before the seeds of the next number begin.
  return LayoutMaker(_plan.Layerings(), job.Number() * 1000 + attempt).Make(recipe, job.TemplateId);
}

// Boards are tried until one has enough variants of every wanted difficulty. Where a whole round of them has none, the
// next one takes somewhat easier and harder ones, too. Answers which board, and its variants.
std::string Maker::Make(const BoardJob& job) const {
  for (int attempt = 0; attempt < Rounds * AttemptsInRound; ++attempt) {
    const auto board = MakeBoard(job, attempt);
    VariantChooser chooser(board, job.Number() * 1000 + attempt, _plan.Flowers());
    Value levels;
    for (auto [levelId, difficulty] : job.Levels) {
      // This changes a copy, so each attempt widens the wanted range itself: attempt 120 is in
      // round 2 and allows 10 points more on either side.
      difficulty.Lowest -= attempt / AttemptsInRound * 5;
      difficulty.Highest += attempt / AttemptsInRound * 5;
      Value variants;
      for (const Variant& variant : chooser.Choose(difficulty)) {
        variants.Append(Value::List{variant.Text, variant.WinRate});
      }
      // One level without variants spoils the board for all; the count below then falls short and
      // the next attempt follows.
      if (variants.Count() == 0) break;
      levels.Append(variants);
    }
    if (levels.Count() == job.Levels.size()) return Engine::Json::Write(Value::List{attempt, levels});
  }
  throw std::runtime_error("no board of the wanted difficulty for " + job.TemplateId + ", " + job.Board.ToText());
}

// The answer holds the attempt first, then a list of variants for each level, in the order of the
// job's levels.
void Maker::Take(const BoardJob& job, const Value& answer) {
  for (size_t i = 0; i < job.Levels.size(); ++i) {
    const std::string& levelId = job.Levels[i].first;
    PlayedBoard board{levelId, job.TemplateId, job.Mark(), {}};
    for (const Value& variant : answer[1][i].AsList()) {
      board.Variants.push_back({variant[0].AsText(), variant[1].AsInt()});
    }
    _played[levelId] = std::move(board);
  }
  // Collected in the order of the plan. Levels not made yet are left out, and so are old results
  // whose level is no longer in the plan.
  std::vector<PlayedBoard> played;
  for (const std::string& levelId : _levelIds) {
    if (const auto found = _played.find(levelId); found != _played.end()) played.push_back(found->second);
  }
  // The win rates come last because IsMade goes by them: a run that is stopped before that does
  // this job again.
  _writer.WriteBoard(MakeBoard(job, answer[0].AsInt()));
  _writer.WriteTemplateList(_templateIds);
  _writer.WriteBoardTable(played);
  LevelWriter::WriteWinRates(played, _winRates);
}

}  // namespace LevelMaker
