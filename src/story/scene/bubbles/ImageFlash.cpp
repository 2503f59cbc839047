/*
 * Fades the glow up and down in an endless loop of 1.333 seconds until StopAnim kills it and hides
 * the node.
 */
#include "story/scene/bubbles/ImageFlash.h"

#include "engine/motion/Sequence.h"
#include "engine/scene/Node.h"

namespace Story {

using Engine::Tween;

void ImageFlash::PlayAnim() {
  if (!_bgLight) return;
  _bgLight->Owner()->SetActive(true);
  ShowBgLight();
}

void ImageFlash::ShowBgLight() {
  // A repeated PlayAnim would otherwise leave two endless loops fading one sprite.
  _sequence.Kill();
  Engine::Sequence sequence;
  sequence.Append(Tween::Fade(*_bgLight, 1, 0.667f)).Append(Tween::Fade(*_bgLight, 0, 0.666f));
  _sequence = sequence.Loops(Engine::TweenRun::Endless);
}

void ImageFlash::StopAnim() {
  _sequence.Kill();
  if (_bgLight) _bgLight->Owner()->SetActive(false);
}

}  // namespace Story
