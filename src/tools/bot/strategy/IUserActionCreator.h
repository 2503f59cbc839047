#pragma once

#include <optional>

#include "game/core/board/TileList.h"
#include "game/core/report/UserActionType.h"

namespace Tools {

// One step to make.
struct UserActionModel {
  GameCore::UserActionType UserActionType = GameCore::UserActionType::Unknown;
  GameCore::TileList TargetTiles;  // of a tap: the tapped tile first
};

// Says what the bot does next.
class IUserActionCreator {
 public:
  virtual ~IUserActionCreator() = default;
  virtual std::optional<UserActionModel> CreateUserAction() = 0;  // nothing: the run ends here
  // Whether a recorded player took a prop next. That also goes on when the bar is full: then it was a revive.
  virtual bool IsPropNext() const { return false; }
};

}  // namespace Tools
