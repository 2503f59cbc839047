#pragma once

#include <string>
#include <vector>

#include "tools/bot/record/UserActionMeta.h"
#include "tools/bot/strategy/IUserActionCreator.h"

namespace Tools {

// Repeats a recorded run of the running variant: the one whose number the setting "KeyAutoRunBotReplayRepeatCount"
// holds.
class LevelBotHistoricUserActionCreator : public IUserActionCreator {
 public:
  LevelBotHistoricUserActionCreator();
  std::optional<UserActionModel> CreateUserAction() override;
  bool IsPropNext() const override;

 private:
  void LoadUserActionMetaFromDatabase();

  std::string _levelDupId;
  int _repeatCount;
  std::vector<UserActionMeta> _userActionMetas;
  size_t _curStep = 0;
};

}  // namespace Tools
