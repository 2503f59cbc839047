/*
 * Fetches a pooled burst for the effects, places and scales it, and starts it; the burst recycles
 * itself at its end.
 */
#include "game/view/tiles/TileViewParticleHelper.h"

#include "game/view/tiles/EffectLayer.h"

namespace GameView {

void TileViewParticleHelper::PlayTileViewParticle(GameViewService& service, float scale, Engine::Vec2 position,
                                                  TileViewParticleEnum particle, int toState) {
  auto* burst = FetchEffect<TileViewParticle>(service, Framework::RecyclablePoolName::TileViewParticlePool);
  // Without a burst the effect is simply left out.
  if (!burst) return;
  burst->Owner()->SetWorldPosition(position);
  burst->Owner()->SetLocalScale(scale);
  burst->Play(particle, toState, {});
}

}  // namespace GameView
