#pragma once

#include "engine/draw/SpriteView.h"
#include "story/scene/items/SceneItems.h"

namespace Story {

class SceneView;

// What follows the last repair of a scene, or comes at once in a finished one: its picture is restored before the
// player's eyes, the characters cheer, and the last popup opens.
class SceneFinish : public Engine::Component {
 public:
  void ShowAllFinishRewardBox();  // the beginning; once

  void OnStart() override;
  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<SceneFinish>& type) { type.Members<&SceneFinish::_fadeBgImage>(); }

 private:
  static constexpr float FadeInSeconds = 0.3f;
  static constexpr float FadeOutSeconds = 0.3f;
  static constexpr float BgFadeInSeconds = 1;
  static constexpr float ShowRepairedIntervalSeconds = 0.3f;
  static constexpr float ShowFinishAniWaitSeconds = 1;

  SceneView& View() const;
  SceneItems& Items() const;

  void ShowAllFinishAnime();
  void PlayFinishAnim();
  Engine::Routine ReplayStory();
  void HideAllObjects();
  void PlayMainRoleHappy();
  void PlayMainRoleFinishAni();
  void OnFinishAniCompleted();
  void ShowFinishPopup(float delayTime);
  void OpenFinishPopup();

  Engine::Ref<Engine::SpriteView> _fadeBgImage;  // black, over everything
  bool _isShowAllFinishRewardBox = false;
};

}  // namespace Story
