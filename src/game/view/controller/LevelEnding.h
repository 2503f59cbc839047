#pragma once

#include "engine/base/Tracked.h"
#include "game/core/service/PartStatus.h"
#include "game/view/api/IEndingLevel.h"
#include "player/AssetEnum.h"

namespace GameView {

// Leads the player from the end of a level to what comes next. A level is won and its coins are shown; or the bar is
// full and is emptied for coins or an advert; or it is lost, and played anew or left. Adverts, the home screen, the
// story and the events have their say here.
class LevelEnding : public Engine::Tracked {
 public:
  explicit LevelEnding(IEndingLevel& level) : _level(level) {}

  void Begin(GameCore::PartStatus status);  // the last part has ended; shows the result a moment later, once
  void ShowResult(GameCore::PartStatus status);
  void GiveUp();     // the level is lost, whatever its state
  void AskToQuit();  // the way out of a running level
  void PlayAnew();   // leaves for the player's current level, without the home screen in between
  void Leave();      // to the home screen

  bool IsBegun() const { return _isBegun; }  // a revive takes it back
  void SetBegun(bool isBegun) { _isBegun = isBegun; }
  bool IsRecorded() const { return _isRecorded; }

 private:
  void Record(const Engine::Action& save);
  void Win();
  void PushPassPopup();
  void OfferRevive();
  void Revive(Player::AssetEnum revive);
  void ShowFailedPopup();
  void TryAgainOrLeave(bool isAgain);
  void OfferLives();
  bool CloseLevel();  // false when that has happened before

  IEndingLevel& _level;
  bool _isBegun = false;
  bool _isRecorded = false;  // a level is won or lost once
  bool _isLeft = false;
  int _reviveNumber = 0;    // bought with coins: each makes the next one dearer
  Engine::Action _saveWin;  // does nothing once it is saved
};

}  // namespace GameView
