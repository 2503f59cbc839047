#pragma once

#include "engine/motion/Animator.h"
#include "engine/text/TextView.h"
#include "story/entry/SceneCard.h"
#include "story/scene/bubbles/GuideHandAnim.h"
#include "uikit/image/CacheImage.h"
#include "uikit/list/ViewHolder.h"

namespace Story {

class SceneListBaseItem : public UiKit::ViewHolder {
 public:
  float GetSize(const Engine::Value&) override { return Rect()->Size().Y; }
};

// There will be more scenes.
class SceneListComingSoonItem : public SceneListBaseItem {
 public:
  static void Describe(Engine::TypeBuilder<SceneListComingSoonItem>&) {}
};

// A scene: finished, to be repaired, or locked. One that was unlocked just now plays that once, and a hand points at
// it.
class SceneListItem : public SceneListBaseItem {
 public:
  void SetMeta(SceneData::Ptr scene, Engine::Action enterSceneCallback);

  void OnCreated() override;
  void OnDisabled() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<SceneListItem>& type);

 private:
  enum class State { Finished, Open, Unlocking, Locked };

  State GetState() const;
  void UpdateUI();
  void ShowPicture(bool isFinished, bool isGrey);
  std::string GetLockText() const;

  void OnClick();
  void OnEnterSceneBtnClick();
  void OnLockedSceneBtnClick();
  void EnterScene();
  void ShowTimeOutToast();

  void OnListDidAppearCallBack();
  void OnScrollValueChanged() { _guideHand->StopAnim(); }
  // Called by the clip of the unlocking.
  void OnAnimationEventStart();
  void OnAnimationEventEnd();
  void BlockClick();
  void UnblockClick();

  Engine::Ref<SceneCard> _card;
  Engine::Ref<Engine::Node> _finishedGo;
  Engine::Ref<Engine::TextView> _completeText;
  Engine::Ref<Engine::Node> _viewBtn;  // plays it again
  Engine::Ref<Engine::Node> _openGo;
  Engine::Ref<Engine::TextView> _titleText;
  Engine::Ref<Engine::Node> _lockedGo;
  Engine::Ref<Engine::Node> _mask;  // over the picture, with a lock
  Engine::Ref<UiKit::CacheImage> _cacheImage;
  Engine::Ref<Engine::Animator> _animator;
  Engine::Ref<GuideHandAnim> _guideHand;

  SceneData::Ptr _sceneData;
  Engine::Action _enterSceneCallback;
  Engine::Material::Ptr _greyMaterial = Engine::Material::Make(Engine::Effect::Grey);
  bool _isClickBlocked = false;
};

}  // namespace Story
