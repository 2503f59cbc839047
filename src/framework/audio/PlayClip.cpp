/*
 * Starts a clip and times its end by the clip's length, without asking the channel.
 */
#include "framework/audio/PlayClip.h"

#include "foundation/threading/CoroutineUtil.h"

namespace Framework {

namespace {
Engine::Routine WaitForEnd(float seconds, Engine::Action ended) {
  co_await Engine::Seconds(seconds);
  co_await Engine::NextFrame();
  ended();
}
}  // namespace

Engine::RoutineHandle PlayClip(Engine::SoundSource* channel, const Engine::SoundClip::Ptr& clip, float volume,
                               bool isLooping, Engine::Action ended) {
  // Without a channel the wait below still runs, so the end is reported all the same.
  if (channel) {
    channel->SetClip(clip);
    channel->SetVolume(volume);
    channel->IsLooping = isLooping;
    channel->Play();
  }
  // A looping clip has no end to wait for: `ended` is dropped and the handle is empty.
  if (isLooping) return {};
  return Foundation::CoroutineUtil::StartCoroutine(WaitForEnd(clip->Length(), std::move(ended)));
}

}  // namespace Framework
