#pragma once

#include "story/entry/PicturePopup.h"
#include "story/entry/SceneListPopupParam.h"
#include "story/entry/list/SceneListAdapter.h"
#include "uikit/list/ScrollRectFaster.h"

namespace Story {

// The list of all scenes, open at the current one.
class SceneListPopup : public PicturePopup<SceneListPopupParam> {
 public:
  // Events, raised through App::IEventApi.
  static constexpr const char* OnDidAppearCallback = "SceneListPopup_OnDidAppearCallback";
  static constexpr const char* OnScrollValueChange = "SceneListPopup_OnScrollValueChange";

  // Opens by itself after a scene was finished. abortOther instead of finishedAction: the player has entered a scene.
  static void ShowPopup(const Engine::Action& finishedAction, const Engine::Action& abortOther);

  // The current scene was unlocked since the list opened last: its card shows that.
  static inline bool IsUnlockScene = false;

  void OnLateUpdate() override { LeaveOutSlice(); }  // the window may have got another shape
  static void Describe(Engine::TypeBuilder<SceneListPopup>& type);

 protected:
  void OnInit() override;
  void WillAppear() override;
  void DidAppear() override;
  void DidDisappear() override { IsUnlockScene = false; }

 private:
  void LeaveOutSlice();
  void OnCloseBtnClick();
  void OnScrollValueChanged();

  Engine::Ref<UiKit::ScrollRectFaster> _scroll;
  Engine::Ref<Engine::Node> _closeBtn;
  Engine::Vec2 _page;     // that the panel is fitted to
  Engine::Vec2 _leftOut;  // of its height
};

}  // namespace Story
