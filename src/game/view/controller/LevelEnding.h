#pragma once

#include <memory>

#include "engine/base/Routine.h"
#include "engine/base/Tracked.h"
#include "game/core/service/PartStatus.h"
#include "game/view/api/IEndingLevel.h"
#include "player/AssetEnum.h"

namespace GameCore {
struct LevelInfo;
}

namespace GameView {

struct QuitLevelPopupParam;

// Leads the player from the end of a level to what comes next. A level is won and its coins are shown; or the bar is
// full and is emptied for coins or an advert; or it is lost, and played anew or left. Adverts, the home screen, the
// story and the events have their say here.
class LevelEnding : public Engine::Tracked {
 public:
  explicit LevelEnding(IEndingLevel& level) : _level(level) {}
  ~LevelEnding() override { _steps.Stop(); }

  void Begin(GameCore::PartStatus status);  // the last part has ended; shows the result a moment later, once
  void ShowResult(GameCore::PartStatus status);
  void Win();        // the level is won and saved, whatever becomes of the game now
  void GiveUp();     // the level is lost, unless it is won already
  void AskToQuit();  // the way out of a running level
  // The same when the player closes the game. To close it again is to agree.
  void AskToClose(bool& isHeld);
  void PlayAnew();  // leaves for the player's current level, or a trial again, without the home screen in between
  void LeaveFor(const GameCore::LevelInfo& level);
  void Leave();  // to the home screen

  bool IsBegun() const { return _isBegun; }  // a revive takes it back
  void SetBegun(bool isBegun) { _isBegun = isBegun; }

 private:
  void Run(Engine::Routine steps);  // in place of those that run now
  Engine::Routine End(GameCore::PartStatus status);
  Engine::Routine Result(GameCore::PartStatus status);
  Engine::Routine ShowWin();
  Engine::Routine OfferRevive();
  Engine::Routine Lose(bool wasClose);

  void AskToQuit(void (LevelEnding::*quit)());
  void CloseGame();
  bool IsDecided() const { return _wonLevel > 0 || _isLost; }
  void SaveWin();
  void SaveLoss();
  static bool Pay(Player::AssetEnum revive);
  void Revive(Player::AssetEnum revive);
  bool CloseLevel();  // false when that has happened before

  IEndingLevel& _level;
  Engine::RoutineHandle _steps;
  std::shared_ptr<QuitLevelPopupParam> _quitQuestion;  // while it is open
  bool _isBegun = false;
  int _wonLevel = 0;  // its number; 0: it is not won
  int _wonCoins = 0;  // that its tiles have dropped
  bool _isLost = false;
  bool _isLeft = false;
  int _reviveNumber = 0;  // bought with coins: each makes the next one dearer
};

}  // namespace GameView
