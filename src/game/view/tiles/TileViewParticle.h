#pragma once

#include "engine/base/Delegate.h"
#include "framework/pool/RecyclableMono.h"

namespace GameView {

enum class TileViewParticleEnum {
  Split = 0,
  Sand = 1,
  Ice = 2,
  Grass = 3,
  GoldenTile = 4,
  MagicTileShow = 5,
  Ladybird = 6,
  Firework = 7,
  Petals = 8,
  Confetti = 9
};

const Engine::EnumNames<TileViewParticleEnum>& NamesOf(TileViewParticleEnum);

// The bursts on tiles, each a child of the template with its kind's name. One of them plays at a time; then the object
// goes back to its pool.
class TileViewParticle : public Framework::RecyclableMono {
 public:
  // toState: of a golden tile. finished comes before the return to the pool. Throws for a kind that is none.
  void Play(TileViewParticleEnum particle, int toState, Engine::Action finished);

  Framework::RecyclablePoolName GetPoolId() const override {
    return Framework::RecyclablePoolName::TileViewParticlePool;
  }
  void OnRecyclableRecycled() override;
  static void Describe(Engine::TypeBuilder<TileViewParticle>&) {}
};

}  // namespace GameView
