#pragma once

#include "foundation/pattern/Singleton.h"
#include "story/core/SceneData.h"
#include "story/entry/SceneLoadingHandle.h"

namespace Story {

// The way from the home page into the current scene, behind a curtain. A scene that is decoded already needs none.
class CurtainEntry : public Foundation::Singleton<CurtainEntry>, public Engine::Tracked {
 public:
  // What a tap on the story's icon or button does: it opens the list of scenes, or enters the current one. False when
  // there is nothing more to play.
  static bool OnEntranceTapped();

  void TryToShowStoryScene(const SceneData::Ptr& scene);

 private:
  static bool LoadingAndDecode();

  void OnCurtainUp();
  SceneLoadingHandle OnOpening();
  void OnLoadProgress(float progress);
  void OnFinished(bool isOpen);
  void OverTime();
  void LoadingPopupClosed();

  bool _isCurtainOpen = false;
  bool _needShowNoNetWorkPopUp = false;  // the scene cannot be entered; told when the curtain has gone
};

}  // namespace Story
