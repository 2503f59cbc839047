#pragma once

#include <vector>

#include "engine/scene/Component.h"
#include "story/scene/effects/EffectsParams.h"
#include "story/scene/effects/IEventObserver.h"

namespace Story {

// Plays sounds at the scene's events. `ItemLive` counts once: the first time that it comes while the object is visible.
// The game cannot tell whether a sound still plays: let only those of `Start` and `ItemLive` loop.
class AudioTrigger : public Engine::Component, public IEventObserver {
 public:
  void OnEvent(SceneEvent sceneEvent, int itemId) override;

  void OnDisabled() override;
  void OnDestroyed() override { StopAll(); }
  static void Describe(Engine::TypeBuilder<AudioTrigger>& type);

 private:
  void StopAll();

  std::vector<AudioParams> targetAudio;
  bool _itemLiveTriggerd = false;
};

}  // namespace Story
