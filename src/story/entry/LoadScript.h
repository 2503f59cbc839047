#pragma once

#include "engine/draw/CanvasBox.h"
#include "engine/motion/Tween.h"
#include "story/entry/SceneEntry.h"

namespace Story {

// The bar that shows how far the way into a scene is. It is there only meanwhile.
class LoadScript : public Engine::Component {
 public:
  using Finished = Engine::Delegate<void(bool isOpen)>;

  // When the bar is switched off before the scene is being loaded, the entry ends and nothing more is heard of it.
  void StartLoading(const SceneData::Ptr& scene, const Finished& finishedCallback);

  void OnDisabled() override;
  static void Describe(Engine::TypeBuilder<LoadScript>& type) { type.Members<&LoadScript::_progress>(); }

 private:
  static constexpr Engine::Vec2 DefaultProgressValue{386, 35};  // the full bar

  void OnFakeProgressUpdated(int progressNum);
  void OnProgressUpdate(int progressNum);
  void UpdateProgressSize(float sizeX);
  SceneLoadingHandle OnOpening();

  Engine::Ref<Engine::CanvasBox> _progress;  // grows with it
  Engine::Tween _growing;
  bool _isRgSceneLoading = false;  // it can still be stopped
};

}  // namespace Story
