#pragma once

#include "framework/component/ParticleViews.h"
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

// The bursts on tiles. One of them plays at a time; then the object goes back to its pool.
class TileViewParticle : public Framework::RecyclableMono {
 public:
  // toState: of a golden tile. finished comes before the return to the pool. Throws for a kind that is none.
  void Play(TileViewParticleEnum particle, int toState, Engine::Action finished);

  Framework::RecyclablePoolName GetPoolId() const override {
    return Framework::RecyclablePoolName::TileViewParticlePool;
  }
  void OnRecyclableRecycled() override;
  static void Describe(Engine::TypeBuilder<TileViewParticle>& type);

 private:
  Engine::Ref<Framework::ParticleView>& ViewOf(TileViewParticleEnum particle);

  Engine::Ref<Framework::ParticleView> _splitParticleView;
  Engine::Ref<Framework::ParticleView> _sandParticleView;
  Engine::Ref<Framework::ParticleView> _iceParticleView;
  Engine::Ref<Framework::ParticleView> _grassParticleView;
  Engine::Ref<Framework::ParticleView> _magicTileShowParticleView;
  Engine::Ref<Framework::ParticleView> _ladybirdParticleView;
  Engine::Ref<Framework::ParticleView> _fireworkParticleView;
  Engine::Ref<Framework::ParticleView> _petalsParticleView;
  Engine::Ref<Framework::ParticleView> _confettiParticleView;
  Engine::Ref<Framework::StateParticleView> _goldenTileParticleView;
};

}  // namespace GameView
