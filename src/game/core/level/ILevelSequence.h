#pragma once

#include "engine/base/Provided.h"

namespace GameCore {

// What a running level knows of its place in the sequence. LevelManager sets itself at launch; until then the player
// is at the profile's level and nothing else is known.
class ILevelSequence : public Engine::Provided<const ILevelSequence> {
 public:
  virtual int GetCurrentLevelIndex() const;  // from 1
  virtual bool IsTestLevel() const { return false; }
  virtual int GetPlayCount() const { return 0; }
  virtual int GetRecentAverageCost() const { return 0; }  // of the last exam levels
};

}  // namespace GameCore
