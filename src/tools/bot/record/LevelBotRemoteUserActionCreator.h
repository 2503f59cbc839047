#pragma once

#include <string>
#include <vector>

#include "tools/bot/strategy/IUserActionCreator.h"

namespace Tools {

// Repeats the steps of a player from LevelBotConfig::ServerHistory(), written as GameCore::UserActionRecorder does:
// "3#1A5|2#5" is a tap on the tile 165 after 3 seconds and a magnet after 2 more. Throws when the text is of another
// kind.
class LevelBotRemoteUserActionCreator : public IUserActionCreator {
 public:
  LevelBotRemoteUserActionCreator();
  std::optional<UserActionModel> CreateUserAction() override;
  bool IsPropNext() const override;

 private:
  struct RemoteUserModel {
    GameCore::UserActionType UserActionType;
    std::vector<int> TileNums;
  };

  void ParsePlayerHistory(const std::string& history);
  void ParseSingleStep(const std::string& text);

  std::vector<RemoteUserModel> _remoteUserActionModels;
  size_t _curStep = 0;
};

}  // namespace Tools
