/*
 * Adds up collected tiles, weighted by a multiplier that the event gives for the level's type.
 * Reset clears the sum and loads the multiplier, so it must come before the first tiles of a
 * level. The event is looked up anew each time and may be null.
 */
#include "game/view/widgets/top/CorePlayTiles.h"

#include "game/core/GameManager.h"
#include "player/Request.h"
#include "player/events/ISystemResourceRemain.h"

namespace GameView {

namespace {
Player::ISystemResourceRemain* Collector() {
  return Player::Request::TryGetSystem<Player::ISystemResourceRemain>(Player::ActivityType::BountyTreasure);
}
}  // namespace

void CorePlayTiles::OnTilesCollected(int count) {
  if (!IsShowing) return;
  // With a multiplier of 2, a match of 3 tiles takes the sum from 4 to 10.
  _tiles += count * _multiplier;
  SetTilesNumber();
}

bool CorePlayTiles::CanShow() {
  Player::ISystemResourceRemain* event = Collector();
  return event && event->CanCollect() && event->HasOpenTasks();
}

void CorePlayTiles::Reset() {
  _tiles = 0;
  SetTilesNumber();
  const auto levelType = GameCore::GameManager::Instance().GetLevelInfo().LevelType;
  Player::ISystemResourceRemain* event = Collector();
  _multiplier = event ? event->GetTileMultiplier(static_cast<int>(levelType)) : 1;
}

void CorePlayTiles::SetTilesNumber() {
  if (_tilesNumber) _tilesNumber->SetText("x" + std::to_string(_tiles));
  // No shake at zero, so a reset changes the text quietly.
  if (_animator && _tiles != 0) _animator->SetTrigger("TriggerShake");
}

void CorePlayTiles::Describe(Engine::TypeBuilder<CorePlayTiles>& type) {
  type.Members<&CorePlayTiles::_tilesNumber, &CorePlayTiles::_animator>();
}

}  // namespace GameView
