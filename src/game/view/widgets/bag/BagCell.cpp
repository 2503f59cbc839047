/*
 * Starts the two effects of a slot after a delay. Either may be absent from the template, and the
 * call then does nothing.
 */
#include "game/view/widgets/bag/BagCell.h"

namespace GameView {

void BagCell::PlayExplodeParticle(float delay) {
  if (!_explodeParticle) return;
  // Set before Play, so that this run already waits.
  _explodeParticle->StartDelay = delay;
  _explodeParticle->Play();
}

void BagCell::PlayFlowerCollectAni(float delay) {
  if (!_flowerCollectAni) return;
  _flowerCollectAni->delay = delay;
  StartRoutine(_flowerCollectAni->Play());
}

void BagCell::Describe(Engine::TypeBuilder<BagCell>& type) {
  type.Members<&BagCell::_explodeParticle, &BagCell::_flowerCollectAni>();
}

}  // namespace GameView
