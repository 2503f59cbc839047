/*
 * Checks sound clips and sources, first without an opened device and at the end with SDL's dummy
 * driver. The clips come from files that the tests write into the temporary folder. Without a
 * device a source follows game time, so FrameLoop steps alone decide where it is. With a device
 * the tests count SDL_mixer channels, playing and paused, to see which sources share one. The
 * device test has to stay last because it opens the device for the whole process.
 */
#include <SDL_mixer.h>
#include <gtest/gtest.h>

#include <atomic>
#include <cmath>
#include <fstream>
#include <thread>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/ThreadPool.h"
#include "engine/device/AppEvents.h"
#include "engine/scene/Node.h"
#include "engine/sound/SoundSource.h"

namespace Engine {
namespace {

// One second of a tone.
std::filesystem::path WriteTone() {
  const auto path = std::filesystem::path(testing::TempDir()) / "tone.wav";
  constexpr uint32_t Rate = 8000;
  std::ofstream file(path, std::ios::binary);
  // Writes the lowest byte first, as WAV files require.
  const auto number = [&](uint32_t value, int bytes) {
    for (int i = 0; i < bytes; ++i) file.put(static_cast<char>(value >> (8 * i)));
  };
  file << "RIFF";
  // The size that follows "RIFF" leaves out the first 8 bytes: 4 for "WAVE", 24 for the format
  // chunk and 8 for the data header make 36, plus 16000 bytes of samples.
  number(36 + Rate * 2, 4);
  file << "WAVEfmt ";
  // In order: chunk length 16, plain PCM, one channel, samples per second, bytes per second, bytes
  // per sample, bits per sample.
  number(16, 4), number(1, 2), number(1, 2), number(Rate, 4), number(Rate * 2, 4), number(2, 2), number(16, 2);
  file << "data";
  number(Rate * 2, 4);
  // Goes through int because converting a negative floating-point value straight to an unsigned
  // type is undefined. The two low bytes then hold the signed sample.
  for (uint32_t i = 0; i < Rate; ++i) number(static_cast<uint32_t>(static_cast<int>(9000 * std::sin(i * 0.3))), 2);
  return path;
}

TEST(SoundSource, FollowsGameTimeWithoutADevice) {
  const SoundClip::Ptr clip = SoundClip::FromFile(WriteTone());
  ASSERT_TRUE(clip);
  EXPECT_EQ(clip->Name(), "tone");
  EXPECT_NEAR(clip->Length(), 1, 0.01);

  Node* node = Node::Create("sounds");
  auto* source = node->AddComponent<SoundSource>();
  source->SetClip(clip);
  source->Play();
  FrameLoop::Instance().Step(0.5);
  EXPECT_TRUE(source->IsPlaying());
  // With game time at a standstill, 5 seconds must not use up the clip. The scale is global, so it
  // is set back at once.
  GameTime::SetScale(0);
  FrameLoop::Instance().Step(5);
  GameTime::SetScale(1);
  EXPECT_TRUE(source->IsPlaying());
  source->Pause();
  FrameLoop::Instance().Step(5);
  EXPECT_FALSE(source->IsPlaying());
  EXPECT_FLOAT_EQ(source->Position(), 0.5f);
  source->Resume();
  EXPECT_TRUE(source->IsPlaying());
  // 0.5 + 0.6 is past the end of the one-second clip, so the source stops by itself.
  FrameLoop::Instance().Step(0.6);
  EXPECT_FALSE(source->IsPlaying());

  source->IsLooping = true;
  source->Play();
  FrameLoop::Instance().Step(2.25);
  EXPECT_TRUE(source->IsPlaying());
  // Two whole rounds are taken off: 2.25 leaves 0.25.
  EXPECT_NEAR(source->Position(), 0.25, 0.01);
  source->Stop();
  EXPECT_EQ(source->Position(), 0);
  node->DestroyNow();
}

// Frames of silence, 10.4 seconds.
std::filesystem::path WriteMp3() {
  const auto path = std::filesystem::path(testing::TempDir()) / "silence.mp3";
  std::string frame(417, '\0');
  frame.replace(0, 3, "\xFF\xFB\x90");
  std::ofstream file(path, std::ios::binary);
  // An MP3 frame of this kind holds 1152 samples, and 400 × 1152 / 44100 is about 10.45 seconds.
  for (int i = 0; i < 400; ++i) file << frame;
  return path;
}

TEST(SoundClip, DamagedOrMissingFilesGiveNone) {
  const auto path = std::filesystem::path(testing::TempDir()) / "damaged.mp3";
  // The temporary stream closes at the end of this statement, so the text is on disk before it is
  // read.
  std::ofstream(path) << "this is no sound";
  EXPECT_FALSE(SoundClip::FromFile(path));
  EXPECT_FALSE(SoundClip::FromFile("missing.mp3"));
}

TEST(SoundClip, AnMp3IsReadWhileTheMixerIsBusy) {
  const SoundClip::Ptr clip = SoundClip::FromFile(WriteMp3());
  ASSERT_TRUE(clip);
  // Static because the callback must be a plain function pointer and cannot capture anything.
  static std::atomic<bool> hasBegun = false, isBusy = true;
  const auto wait = [] { std::this_thread::sleep_for(std::chrono::milliseconds(1)); };
  Mix_SetPostMix(
      [](void*, uint8_t*, int) {
        // Reports that it has begun, then keeps the audio thread inside the mixer until the test
        // lets go.
        for (hasBegun = true; isBusy;) std::this_thread::yield();
      },
      nullptr);
  while (!hasBegun) wait();
  SoundClip::Samples samples;
  clip->WithSamples([&samples](const SoundClip::Samples& read) { samples = read; });
  // The samples may arrive on another thread's schedule or with a frame, so this both waits and
  // steps, with a limit on the rounds.
  for (int i = 0; i < 5000 && !samples; ++i) wait(), FrameLoop::Instance().Step(0);
  // Let go before the callback is removed, which has to wait for the running one, and before the
  // assertion, which may leave the test.
  isBusy = false;
  Mix_SetPostMix(nullptr, nullptr);
  ASSERT_TRUE(samples);
  EXPECT_NEAR(static_cast<double>(samples->size()) / 4 / 44100, clip->Length(), 0.05);
}

// Last in this file: from here on there is a device, if only one that nobody hears.
TEST(SoundDevice, SameOneShotSoundsOnceInAFrame) {
  // SDL reads the variable when audio starts, so it must be set before Open.
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  ASSERT_TRUE(SoundDevice::Instance().Open());
  const SoundClip::Ptr clip = SoundClip::FromFile(WriteTone());
  Node* node = Node::Create("sounds");
  std::vector<SoundSource*> sources;
  for (int i = 0; i < 3; ++i) {
    sources.push_back(node->AddComponent<SoundSource>());
    sources.back()->SetClip(clip);
    sources.back()->Play();
  }
  // Work in the pool is finished first, so that the count of channels does not depend on timing.
  ThreadPool::Finish();
  FrameLoop::Instance().Step(0.01);
  EXPECT_EQ(Mix_Playing(-1), 1);
  sources[0]->Stop();
  EXPECT_EQ(Mix_Playing(-1), 1) << "the others still sound";
  FrameLoop::Instance().Step(0.1);
  // A frame later the same clip no longer joins the channel already sounding but gets one of its
  // own. Moving its position afterwards must not take up a third.
  sources[0]->Play();
  EXPECT_EQ(Mix_Playing(-1), 2);
  sources[0]->SetPosition(0.5f);
  EXPECT_EQ(Mix_Playing(-1), 2);

  const auto paused = [] {
    int count = 0;
    // Asking for -1 channels changes nothing and returns how many there are.
    for (int channel = 0; channel < Mix_AllocateChannels(-1); ++channel) count += Mix_Paused(channel);
    return count;
  };
  sources[1]->Pause();
  SoundDevice::Instance().SetPaused(true);
  sources[2]->Play();
  EXPECT_EQ(paused(), 3) << "those that start meanwhile too";
  AppEvents::Instance().SetVisible(false);
  // The device pause and the hidden app are separate reasons for silence, and sound returns only
  // when both are gone. Source 1, paused by itself, then remains as the only one.
  SoundDevice::Instance().SetPaused(false);
  EXPECT_EQ(paused(), 3) << "nothing sounds from the background";
  AppEvents::Instance().SetVisible(true);
  EXPECT_EQ(paused(), 1) << "what was paused before stays so";
  node->DestroyNow();
  FrameLoop::Instance().Step(0);
  EXPECT_EQ(Mix_Playing(-1), 0);
}

}  // namespace
}  // namespace Engine
