/*
 * Plays a scene's opening video over its page. TrySetVideo checks that there is one to play, lays
 * it over the page and starts preparing it; PlayStartVideo gives it the action to run afterwards
 * and starts it. Playing and preparing may finish in either order. The end, a failure and the skip
 * button all lead to FinishVideo, which lets that action run once and fades the video out.
 */
#include "story/scene/SceneIntro.h"

#include "engine/draw/GroupAlpha.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/core/files/StoryVideo.h"
#include "uikit/helpers/GOEnhance.h"
#include "uikit/input/MgrInput.h"
#include "uikit/screen/_Global.h"

namespace Story {

using Engine::Bind;
using Engine::CanvasBox;
using Engine::Node;
using Engine::Tween;
using Engine::Vec2;
using Foundation::CoroutineUtil;
using UiKit::MgrInput;

namespace {
constexpr float SkipFadeSeconds = 0.5f;
}

bool SceneIntro::TrySetVideo() {
  const DataManager& data = DataManager::Instance();
  // The refusals come before anything is changed, so after false the node is as it was.
  if (!data.IsCurrentSceneNeedShowVideo()) return false;
  const std::string& file = data.GetCurrentScene()->Video.Path;
  if (!StoryVideo::HasPlayable(file)) return false;
  Node* video = Owner();
  // Taken before the node moves up one level, because the video's size goes by the page it lay in,
  // not by its new parent.
  _page = video->Parent()->Get<CanvasBox>();
  AdapterVideo();
  video->SetParent(video->Parent()->Parent());
  video->Get<CanvasBox>()->NoticeParent();
  video->SetActive(true);
  MgrInput::Get(video)->onClick = Bind(this, &SceneIntro::ShowSkipButton);
  MgrInput::Get(_skipImage->Owner())->onClick = Bind(this, &SceneIntro::FinishVideo);
  // The handlers are in place before Prepare, so an early answer is not missed.
  _videoPlayer->PrepareCompleted.Add(Bind(this, &SceneIntro::OnVideoPrepared));
  _videoPlayer->Ended.Add(Bind(this, &SceneIntro::FinishVideo));
  _videoPlayer->Failed.Add(Bind(this, &SceneIntro::FinishVideo));
  _videoPlayer->Prepare(StoryVideo::PlayablePath(file));
  return true;
}

// The window has got another shape.
void SceneIntro::OnLateUpdate() {
  // Until TrySetVideo has accepted a video there is no page to compare with.
  if (_page && _page->Size() != _pageSize) AdapterVideo();
}

// It covers the page, as the scene does, and is 9:16.
void SceneIntro::AdapterVideo() {
  constexpr float Shape = 0.5625f;
  constexpr float Margin = 60;
  const Vec2 page = _pageSize = _page->Size();
  // Takes the larger fit, so no edge of the page stays bare. A page of 1080 x 2400 gives 1350 x
  // 2400, one of 1440 x 1920 gives 1440 x 2560.
  const Vec2 size = Shape * page.Y < page.X ? Vec2{page.X, page.X / Shape} : Vec2{Shape * page.Y, page.Y};
  Owner()->Get<CanvasBox>()->SetSize(size);
  // What sticks out on each side: 135 to the left and right in the first case, so the button moves
  // in by 135 + 60 to stay on the page.
  const Vec2 hidden = (size - page) / 2;
  _skipImage->Owner()->Get<CanvasBox>()->SetAnchoredPosition(
      {-hidden.X - Margin, -hidden.Y - Margin - UiKit::_Global::SafeTop()});
}

void SceneIntro::OnVideoPrepared() {
  MainStoryLog::Log("RGVideo: prepareCompleted");
  _firstFarmImg->SetTexture(_videoPlayer->Picture());
  _firstFarmImg->SetColor({1, 1, 1, 1});  // black until now
  // The action is set if PlayStartVideo came before the video was ready, and then it starts now.
  // Otherwise the picture waits for that call.
  if (_videoEnded) _videoPlayer->Play();
}

void SceneIntro::PlayStartVideo(Engine::Action callBack) {
  // Noted at the start, so a video that is skipped counts as shown too.
  DataManager::Instance().SetVideoShown();
  MainStoryLog::Log("RGVideo: Play");
  // Stored before Play, since OnVideoPrepared and FinishVideo both go by it.
  _videoEnded = std::move(callBack);
  _videoPlayer->Play();
}

// --- The way past it

void SceneIntro::ShowSkipButton() {
  auto& alpha = *_skipImage->Owner()->Get<Engine::GroupAlpha>();
  Tween::KillAll(alpha);  // it may be on its way out
  _skipImage->Owner()->SetActive(true);
  Tween::Fade(alpha, 1, SkipFadeSeconds);
  CoroutineUtil::DispatchAfter(2.5f, Bind(this, &SceneIntro::HideSkipButton));
}

void SceneIntro::HideSkipButton() {
  // The delayed call can come when the image is already gone.
  if (!_skipImage) return;
  Node* button = _skipImage->Owner();
  Tween::Fade(*button->Get<Engine::GroupAlpha>(), 0, SkipFadeSeconds).OnComplete(Bind(button, [button] {
    button->SetActive(false);
  }));
}

// At its end, when it cannot be played, and when the player skips it: whichever comes first.
void SceneIntro::FinishVideo() {
  // Taking the action out makes later calls return below, for instance when the video ends just
  // after a skip.
  const Engine::Action ended = std::exchange(_videoEnded, nullptr);
  if (!ended) return;
  EndVideo();
  // Runs at once, while the video still fades for a second, so the scene goes on beneath it.
  ended();
}

void SceneIntro::EndVideo() {
  Node* video = Owner();
  _videoPlayer->Stop();
  UiKit::GOEnhance::SetClickAble(video, false);  // the first bubbles can be tapped while it fades
  // Bound to the node itself, which is destroyed when the fade is complete.
  Tween::Fade(*video->Get<Engine::GroupAlpha>(), 0, 1).OnComplete(Bind(video, &Node::Destroy));
}

void SceneIntro::Describe(Engine::TypeBuilder<SceneIntro>& type) {
  using T = SceneIntro;
  type.Members<&T::_videoPlayer, &T::_firstFarmImg, &T::_skipImage>();
}

}  // namespace Story
