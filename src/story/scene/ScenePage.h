#pragma once

#include "story/core/files/MainStoryResource.h"
#include "story/scene/SceneIntro.h"
#include "story/scene/SceneView.h"

namespace Story {

// The entry to the page on which a scene is repaired. Its node has the SceneView too.
class ScenePage : public Engine::Component {
 public:
  // Builds the page and begins. False when the scene cannot be built: its files are deleted, the player is on the way
  // home, and nothing is left to be done.
  bool SetParams(const MainStoryResource::Ptr& resource);
  bool IsHaveVideo() const { return _isHaveVideo; }  // an introduction plays first
  void OnClose();

  void OnCreated() override;
  static void Describe(Engine::TypeBuilder<ScenePage>& type) { type.Members<&ScenePage::_intro>(); }

 private:
  bool Build(const MainStoryResource::Ptr& resource);
  void DropFiles() const;
  void OnDidAppear();
  void OnBackClicked();
  void Leave();
  SceneView& View() const;

  Engine::Ref<SceneIntro> _intro;
  SceneData::Ptr _sceneData;
  bool _isHaveVideo = false;
};

}  // namespace Story
