#pragma once

#include "game/core/service/IReviveViewService.h"

namespace GameCore {

class GameManager;

// Brings a lost part back into play through a prop.
class ReviveService : public IReviveViewService {
 public:
  explicit ReviveService(GameManager& game) : _game(game) {}
  ReviveResult TryRevive(Player::AssetEnum prop) override;
  int GetReviveCount() const override { return _reviveCount; }

 private:
  GameManager& _game;
  int _reviveCount = 0;
};

}  // namespace GameCore
