#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "engine/sound/SoundClip.h"
#include "engine/video/VideoPlayer.h"
#include "story/core/files/MainStoryResource.h"
#include "story/scene/SceneEvent.h"
#include "story/scene/bubbles/InteractionArea.h"
#include "story/scene/items/ItemOrder.h"
#include "story/scene/top/ActionProgressBar.h"
#include "story/scene/top/BackButton.h"
#include "story/scene/top/StarView.h"

namespace Story {

class IEventObserver;

// Everything on the page of a scene, from its building to its end. Items are numbered from 0.
//   SceneView.cpp          play: bubbles, repairs, progress
//   SceneViewBuilding.cpp  the scene's template and its pictures become one tree
//   SceneViewItems.cpp     which of them are visible, and how a repaired item pops in
//   SceneViewFinish.cpp    what happens after the last repair
//   SceneViewVideo.cpp     the introduction
class SceneView : public Engine::Component {
 public:
  using Characters = std::vector<Engine::Ref<Engine::Animator>>;

  void Init(const MainStoryResource::Ptr& resource);  // throws when the scene cannot be built
  void SetBackAction(Engine::Action action) { _backButton->SetBtnClickListener(std::move(action)); }
  void StartPlay(const SceneData::Ptr& sceneData);

  void PlayGuide();           // bubbles for the next items
  void PlayGuide(int index);  // from this one on
  void ShowClickHints(int startIndex);
  void PlayFixing(int index);
  void RefreshProgress();
  void OnRefreshProgressComplete();

  void FireEvent(SceneEvent sceneEvent, int itemIndex = 0);
  void SetSkeletonGraphicFreeze(bool isFreeze);

  // --- The end
  void ShowAllFinishRewardBox();
  void ShowAllFinishAnime();

  // --- The introduction
  bool TrySetVideo();  // false when none is due, or it cannot be had
  void PlayStartVideo(Engine::Action callBack);
  void EndVideo();

  void OnStart() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<SceneView>& type);

 private:
  static constexpr float FadeInSeconds = 0.3f;
  static constexpr float FadeOutSeconds = 0.3f;
  static constexpr float BgFadeInSeconds = 1;
  static constexpr float ShowRepairedIntervalSeconds = 0.3f;
  static constexpr float RepairedScaleUpSeconds = 0.3f;
  static constexpr float RepairedScaleDownSeconds = 0.2f;
  static constexpr float ShowFinishAniWaitSeconds = 1;

  // --- Building
  void TakeTopViews();
  void CloneScene(const MainStoryResource& resource);
  void ScanItems(Engine::Node* node);
  void TakeItem(Engine::Node* node);
  void FitScene(const MainStoryResource& resource);
  void MakeLayerImages(const MainStoryResource& resource);
  void MakeGlow(const MainStoryResource& resource, const ObjectRawData& layer);
  void MakeItem(const MainStoryResource& resource, const ObjectRawData& layer, bool isBefore);
  void AddPressZoom(Engine::SpriteView& image, int index);
  Engine::SpriteView* NewItemImage(const MainStoryResource& resource, const ObjectRawData& layer);
  ItemOrder& GetItemOrder(int itemId);
  void OrderItems();
  void GroupItems(const ItemOrder& order);

  // --- Items
  static std::string BeforeName(int index) { return "b" + std::to_string(index + 1); }
  static std::string AfterName(int index) { return "a" + std::to_string(index + 1); }
  void RefreshItemEffects(const std::string& name, bool isShown);
  void ShowUnMappingEffects(bool isShown);
  void PlayItemReplaceAnim(int index);
  void ShowRepairedItem(int index);
  void PlayRepairParticles(Engine::Vec2 at);
  Engine::Routine PlayFlyToProgressAnim(int index);

  // --- Play
  void OnItemClick(int index);
  Engine::Routine RefreshProgressLater();
  void LoopIdle(Engine::Animator& character);
  void CheerOnce(Engine::Animator& character);

  // --- The end
  void PlayFinishAnim();
  Engine::Routine ReplayStory();
  void HideAllObjects();
  void ChangeBgTexture(float fadeTime);
  void PlayMainRoleHappy(bool finished);
  void PlayMainRoleFinishAni();
  void PlayFinishClip(Engine::Animator& character, Engine::Action completed);
  void OnFinishAniCompleted();
  void ShowFinishPopup(float delayTime);
  void OpenFinishPopup();

  // --- The introduction
  void AdapterVideo();
  void ShowSkipButton();
  void HideSkipButton();
  void OnVideoPrepared();
  void FinishVideo();

  // Set in the page's template.
  Engine::Ref<Engine::CanvasBox> floatBg;          // lies on the scene's picture and has its scale
  Engine::Ref<InteractionArea> interactionArea;    // copied for each item with a bubble
  Engine::Ref<Engine::Particles> itemReplacement;  // copied for each repaired item
  Engine::SoundClip::Ptr putItemAudioClip;         // of a repair
  Engine::Ref<Engine::VideoPlayer> videoPlayer;    // on the introduction's own object
  Engine::Ref<Engine::SpriteView> firstFarmImg;    // shows it
  Engine::Ref<Engine::SpriteView> skipImage;
  Engine::Ref<Engine::SpriteView> fadeBgImage;  // black, over everything

  Engine::Ref<BackButton> _backButton;
  Engine::Ref<ActionProgressBar> _progressBar;
  Engine::Ref<StarView> _starView;

  MainStoryResource::Ptr _resource;
  SceneData::Ptr _scene;
  Engine::Ref<Engine::SpriteView> _sceneImage;  // the copied template, with the scene's picture
  Engine::Ref<Engine::Node> _itemRoot;          // copied for each picture of an item

  Characters _mainRole;                                             // those that belong to no item
  std::map<std::string, Engine::Ref<Engine::SpriteView>> _itemMap;  // by layer: "b3"
  std::map<std::string, Characters> _itemSkeleton;                  // by the layer that they go with
  std::map<std::string, Engine::Ref<Engine::Particles>> _itemParticle;
  std::map<int, Engine::Ref<Engine::Animator>> _replacedSkeleton;  // in place of the broken item's picture
  std::map<int, Engine::Ref<Engine::SpriteView>> _highlightArray;  // glows
  InteractionArea::Family _interactionAreas;
  std::vector<ItemViewMeta> _itemViews;
  std::map<int, ItemOrder> _itemOrderCaches;     // by the item's number
  std::vector<IEventObserver*> _eventObservers;  // below the scene's picture

  bool _isEnableClick = false;             // the next repair still has to react to its tap
  bool _isShowAllFinishRewardBox = false;  // the end has begun
  Engine::Action _videoEnded;
};

}  // namespace Story
