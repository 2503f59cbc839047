#pragma once

#include "engine/base/Delegate.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/SpriteView.h"
#include "engine/video/VideoPlayer.h"

namespace Story {

// The film that introduces a scene. It plays once over the page; a tap on it shows the way past it.
class SceneIntro : public Engine::Component {
 public:
  bool TrySetVideo();  // false when none is due, or it cannot be had
  void PlayStartVideo(Engine::Action callBack);
  void EndVideo();

  void OnLateUpdate() override;
  static void Describe(Engine::TypeBuilder<SceneIntro>& type);

 private:
  void AdapterVideo();
  void ShowSkipButton();
  void HideSkipButton();
  void OnVideoPrepared();
  void FinishVideo();

  Engine::Ref<Engine::VideoPlayer> _videoPlayer;
  Engine::Ref<Engine::SpriteView> _firstFarmImg;  // shows it
  Engine::Ref<Engine::SpriteView> _skipImage;

  Engine::Ref<Engine::CanvasBox> _page;  // that it covers
  Engine::Vec2 _pageSize;
  Engine::Action _videoEnded;
};

}  // namespace Story
