/*
 * Puts a video over the scene page and hands control back once it is over. TrySetVideo sizes the
 * player, wires its events and starts preparing; PlayStartVideo then stores the callback and
 * plays. The end, a failure or a tap on the skip button leads to FinishVideo, which runs that
 * callback once. _videoEnded is the shared state: while it is set, the video has been asked to
 * play and has not finished.
 */
#include <cmath>

#include "engine/draw/GroupAlpha.h"
#include "engine/scene/Node.h"
#include "foundation/threading/CoroutineUtil.h"
#include "story/core/DataManager.h"
#include "story/core/MainStoryLog.h"
#include "story/core/files/StoryVideo.h"
#include "story/scene/SceneView.h"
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

bool SceneView::TrySetVideo() {
  const std::string& file = _scene->Video.Path;
  if (!DataManager::Instance().IsCurrentSceneNeedShowVideo() || !StoryVideo::HasPlayable(file)) return false;
  AdapterVideo();
  Node* video = videoPlayer->Owner();
  video->SetParent(Owner()->Parent());
  video->Get<CanvasBox>()->NoticeParent();
  video->SetActive(true);
  MgrInput::Get(video)->onClick = Bind(this, [this](Node*) { ShowSkipButton(); });
  MgrInput::Get(skipImage->Owner())->onClick = Bind(this, [this](Node*) { FinishVideo(); });
  videoPlayer->PrepareCompleted.Add(Bind(this, &SceneView::OnVideoPrepared));
  videoPlayer->Ended.Add(Bind(this, &SceneView::FinishVideo));
  videoPlayer->Failed.Add(Bind(this, &SceneView::FinishVideo));
  videoPlayer->Prepare(StoryVideo::PlayablePath(file));
  return true;
}

// It covers the page, as the scene does, and is 9:16.
void SceneView::AdapterVideo() {
  constexpr float Shape = 0.5625f;
  constexpr float Margin = 60;
  const Vec2 page = Owner()->Get<CanvasBox>()->Size();
  // The larger fit is taken, so no edge of the page stays bare. A page of 1000 x 2000 gets 1125 x
  // 2000, since 0.5625 * 2000 is above 1000; hidden.X is then 62.5, and the button moves in by
  // 62.5 + 60 = 122.5.
  const Vec2 size = Shape * page.Y < page.X ? Vec2{page.X, page.X / Shape} : Vec2{Shape * page.Y, page.Y};
  videoPlayer->Owner()->Get<CanvasBox>()->SetSize(size);
  const Vec2 hidden = (size - page) / 2;
  skipImage->Owner()->Get<CanvasBox>()->SetAnchoredPosition(
      {-hidden.X - Margin, -hidden.Y - Margin - UiKit::_Global::SafeTop()});
}

void SceneView::OnVideoPrepared() {
  MainStoryLog::Log("RGVideo: prepareCompleted");
  firstFarmImg->SetTexture(videoPlayer->Picture());
  firstFarmImg->SetColor({1, 1, 1, 1});  // black until now
  // PlayStartVideo may have come before the preparation was done; otherwise the first picture
  // waits for it.
  if (_videoEnded) videoPlayer->Play();
}

void SceneView::PlayStartVideo(Engine::Action callBack) {
  DataManager::Instance().SetVideoShown();
  MainStoryLog::Log("RGVideo: Play");
  _videoEnded = std::move(callBack);
  videoPlayer->Play();
}

// --- The way past it

void SceneView::ShowSkipButton() {
  auto& alpha = *skipImage->Owner()->Get<Engine::GroupAlpha>();
  Tween::KillAll(alpha);  // it may be on its way out
  skipImage->Owner()->SetActive(true);
  Tween::Fade(alpha, 1, SkipFadeSeconds);
  CoroutineUtil::DispatchAfter(2.5f, Bind(this, &SceneView::HideSkipButton));
}

void SceneView::HideSkipButton() {
  // The delayed call can come after the button is gone.
  if (!skipImage) return;
  Node* button = skipImage->Owner();
  Tween::Fade(*button->Get<Engine::GroupAlpha>(), 0, SkipFadeSeconds).OnComplete(Bind(button, [button] {
    button->SetActive(false);
  }));
}

// At its end, when it cannot be played, and when the player skips it: whichever comes first.
void SceneView::FinishVideo() {
  // Emptied before EndVideo and the callback run, so a further event or a second tap on skip does
  // nothing.
  const Engine::Action ended = std::exchange(_videoEnded, nullptr);
  if (!ended) return;
  EndVideo();
  ended();
}

void SceneView::EndVideo() {
  Node* video = videoPlayer->Owner();
  // Active before the fade starts, so that the scene is what it uncovers.
  _sceneImage->Owner()->SetActive(true);
  videoPlayer->Stop();
  UiKit::GOEnhance::SetClickAble(video, false);  // the first bubbles can be tapped while it fades
  Tween::Fade(*video->Get<Engine::GroupAlpha>(), 0, 1).OnComplete(Bind(video, &Node::Destroy));
}

}  // namespace Story
