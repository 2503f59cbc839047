#pragma once

#include <vector>

#include "engine/sound/SoundClip.h"
#include "story/core/files/MainStoryResource.h"
#include "story/scene/SceneEvent.h"
#include "story/scene/bubbles/InteractionArea.h"
#include "story/scene/items/SceneItems.h"
#include "story/scene/top/ActionProgressBar.h"
#include "story/scene/top/BackButton.h"
#include "story/scene/top/StarView.h"

namespace Story {

class IEventObserver;

// The play on the page of a scene: bubbles, repairs, progress. Its node has the SceneItems and the SceneFinish too.
// Items are numbered from 0.
class SceneView : public Engine::Component {
 public:
  void Init(const MainStoryResource::Ptr& resource);  // throws when the scene cannot be built
  void SetBackAction(Engine::Action action) { _backButton->SetBtnClickListener(std::move(action)); }
  void StartPlay();

  void PlayGuide();           // bubbles for the next items
  void PlayGuide(int index);  // from this one on
  void ShowClickHints(int startIndex);
  void PlayFixing(int index);
  void RefreshProgress();
  void OnRefreshProgressComplete();

  void FireEvent(SceneEvent sceneEvent, int itemIndex = 0);
  void SetSkeletonGraphicFreeze(bool isFreeze) { Items().Effects().SetSkeletonGraphicFreeze(isFreeze); }

  const SceneData::Ptr& Scene() const { return _resource->Input(); }
  Engine::SpriteView& SceneImage() const { return *_sceneImage; }
  void ChangeBgTexture(float fadeTime);  // the broken scene becomes the restored one

  void OnStart() override;
  void OnLateUpdate() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<SceneView>& type);

 private:
  SceneItems& Items() const;

  void TakeTopViews();
  void CloneScene();
  void FitScene();

  void OnItemClick(int index);
  Engine::Routine RefreshProgressLater();
  void PlayMainRoleHappy();

  // Set in the page's template.
  Engine::Ref<Engine::CanvasBox> _floatBg;        // lies on the scene's picture and has its scale
  Engine::Ref<InteractionArea> _interactionArea;  // copied for each item with a bubble
  Engine::SoundClip::Ptr _putItemAudioClip;       // of a repair

  Engine::Ref<BackButton> _backButton;
  Engine::Ref<ActionProgressBar> _progressBar;
  Engine::Ref<StarView> _starView;

  MainStoryResource::Ptr _resource;
  Engine::Ref<Engine::SpriteView> _sceneImage;  // the copied template, with the scene's picture
  Engine::Vec2 _canvas;                         // that it is fitted to
  float _sceneScale = 1;
  InteractionArea::Family _interactionAreas;
  std::vector<IEventObserver*> _eventObservers;  // below the scene's picture
  bool _isEnableClick = false;                   // the next repair still has to react to its tap
};

}  // namespace Story
