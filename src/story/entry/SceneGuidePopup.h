#pragma once

#include "engine/text/TextView.h"
#include "story/entry/PicturePopup.h"
#include "story/entry/SceneCard.h"
#include "story/entry/SceneGuidePopupParam.h"
#include "story/scene/bubbles/GuideHandAnim.h"
#include "uikit/image/CacheImage.h"

namespace Story {

// The poster that invites into the current scene: once after the installation, and once for each scene when the stars
// are enough for all that is left to repair.
class SceneGuidePopup : public PicturePopup<SceneGuidePopupParam> {
 public:
  // abortOther instead of finishedAction: the player has left for the scene.
  static void ShowPopup(const Engine::Action& finishedAction, const Engine::Action& abortOther);

  // Whether it was shown, on the first and on the second occasion.
  static bool HasShowWhenColdStart();
  static bool HasShowForScene(const SceneData& scene);

  static void Describe(Engine::TypeBuilder<SceneGuidePopup>& type);

 protected:
  void OnInit() override;
  void DidAppear() override;

 private:
  static std::string GetKey(const SceneData& scene);
  static bool TakeOccasion();

  void OnCloseBtnClick();
  void OnEnterSceneBtnClick();
  void EnterScene();

  Engine::Ref<SceneCard> _card;
  Engine::Ref<Engine::TextView> _title;
  Engine::Ref<UiKit::CacheImage> _picture;
  Engine::Ref<GuideHandAnim> _guideHand;
  Engine::Ref<Engine::Node> _closeBtn;
};

}  // namespace Story
