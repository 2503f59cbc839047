#pragma once

#include <filesystem>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Value.h"
#include "makers/levels/BoardJob.h"
#include "makers/levels/LevelWriter.h"

namespace LevelMaker {

// Makes the boards of a plan and the tables that list them.
class Maker {
 public:
  // folder: of the plan, its drawings and the win rates.
  Maker(const std::filesystem::path& folder, const std::filesystem::path& assets);

  // Makes the boards whose recipe has changed, but for those that somebody has edited. Each is written as soon as it is
  // there, so that a run may be stopped at any time and the next one goes on.
  void Make(int processes);

 private:
  void List(int level);
  bool IsMade(const BoardJob& job) const;
  std::string Make(const BoardJob& job) const;
  void Take(const BoardJob& job, const Engine::Value& answer);
  GameCore::LevelSaveData MakeBoard(const BoardJob& job, int attempt) const;

  const LevelPlan _plan;
  const std::filesystem::path _winRates;
  const LevelWriter _writer;
  std::vector<BoardJob> _jobs;
  std::vector<std::string> _templateIds;
  std::vector<std::string> _levelIds;
  std::vector<Player::ConfigLevelListRawMeta> _rows;
  std::map<std::string, PlayedBoard> _played;  // by level id
};

}  // namespace LevelMaker
