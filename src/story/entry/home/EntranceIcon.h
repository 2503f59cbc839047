#pragma once

#include "engine/draw/GroupAlpha.h"
#include "engine/motion/Animator.h"
#include "engine/text/TextView.h"
#include "home/bars/StarView.h"
#include "story/entry/home/IconDecoder.h"

namespace Story {

// The story's icon on the home page: a picture of the scene that the player is heading for, and his stars. It comes
// alive when they are enough for a repair.
class EntranceIcon : public Engine::Component {
 public:
  static EntranceIcon* Current() { return _current.Get(); }  // null: the home page has none
  static bool EntranceIconEnabled();

  void Init();     // once, before it is shown
  void TryShow();  // each time that the home page comes back
  void FlyStarAnimation(const Engine::Action& finishCb) { _starView->FlyStarAnimation(finishCb); }

  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<EntranceIcon>& type);

 private:
  void UpdateIcon();
  void ShowIcon();
  void UpdateIconAniState(const SceneData& scene);
  void PlayIconAni(const SceneData& scene);
  void StopIconAni();
  Engine::Routine HideTipsLater();
  void SetSkipShowTipsOnce() { _isSkipShowTipsOnce = true; }
  void DownLoadIconSuccessCallback();
  void OnButtonClick();

  Engine::Ref<Engine::GroupAlpha> _canvasGroup;
  Engine::Ref<Engine::Node> _bg;  // holds the picture
  Engine::Ref<Engine::Node> _button;
  Engine::Ref<Engine::Node> _redPointGo;
  Engine::Ref<Engine::Animator> _helpAnimator;
  Engine::Ref<Engine::Animator> _tipsAnimator;
  Engine::Ref<Engine::TextView> _tipsText;
  Engine::Ref<Home::StarView> _starView;

  IconDecoder _iconDecoder;
  Bundle::Ptr _shownIcon;
  Engine::Ref<Engine::Node> _curLoadedView;  // a copy of its template
  Engine::RoutineHandle _hidingTips;
  bool _isSkipShowTipsOnce = false;

  static inline Engine::Ref<EntranceIcon> _current;
};

}  // namespace Story
