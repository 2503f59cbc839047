/*
 * Covers what the player hears and feels: sounds, music and haptics, together with the stored
 * switches that turn them on and off. The switches start as on; the tests flip them through their
 * manager and watch what the audio player and the haptics device then do. Clips are written to a
 * package folder, and playback moves on by the length of the frames stepped, so positions and ends
 * can be checked without waiting.
 */
#include <gtest/gtest.h>

#include <fstream>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/sound/Haptics.h"
#include "foundation/settings/QVPreferences.h"
#include "framework/audio/AudioManager.h"
#include "framework/audio/AudioPlayer.h"
#include "framework/settings/ApplicationSwitchManager.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"
#include "framework/vibration/VibrationViews.h"
#include "support/TestFolder.h"

namespace Framework {
namespace {

void Step(double seconds) { Engine::FrameLoop::Instance().Step(seconds); }

constexpr const char* Sound = ApplicationSwitchConst::SoundKey;
constexpr const char* Music = ApplicationSwitchConst::MusicKey;
constexpr const char* Vibration = ApplicationSwitchConst::VibrationKey;

struct Switches : IApplicationSwitchsProvider {
  IApplicationSwitchsProvider::Switches ProvideSwitches() override {
    return {{Sound, {Sound, true}}, {Music, {Music, true}}, {Vibration, {Vibration, true}}};
  }
};

class FeedbackTest : public testing::Test {
 protected:
  void SetUp() override {
    // Drops values read for an earlier test before the switches are set up again.
    Foundation::QVPreferences::Reset();
    ApplicationSwitchManager::Instance().Init(Provided);
  }
  void TearDown() override {
    AudioManager::Reset();
    VibrationManager::Reset();
    Foundation::QVPreferences::Reset();
  }

  TestSupport::TestFolder Folder;
  Switches Provided;
  ApplicationSwitchManager& Manager = ApplicationSwitchManager::Instance();
};

class AudioTest : public FeedbackTest {
 protected:
  void SetUp() override {
    FeedbackTest::SetUp();
    // Half a second of silence.
    std::string wave("RIFF\x64\x1f\0\0WAVEfmt \x10\0\0\0\1\0\1\0\x40\x1f\0\0\x80\x3e\0\0\2\0\x10\0data\x40\x1f\0\0",
                     44);
    // The header above is given with its length of 44, as it holds zero bytes and a plain literal
    // would end at the first.
    wave += std::string(8000, '\0');
    Engine::Files::WriteSafely(Folder / "package/sounds/tock.mp3", wave);
    Engine::Files::WriteSafely(Folder / "package/sounds/song.mp3", wave);
    Engine::Folders::SetPackage(Folder / "package");
    // The entry lost names a clip that has no file, for the loading test.
    AudioManager::Instance().Init(true, Sound, 1, true, Music, 0.5f,
                                  {{"click", "tock"}, {"bgm", "song"}, {"lost", "lost"}});
    Tock = Engine::SoundClip::Named("tock");
    Song = Engine::SoundClip::Named("song");
    ASSERT_TRUE(Tock && Song);
  }
  void TearDown() override {
    // The fixture does not reset the audio player, so whatever still sounds is stopped here.
    AudioPlayer::Instance()->StopAllBgm();
    AudioPlayer::Instance()->StopAudio(Tock);
    FeedbackTest::TearDown();
  }

  // How often the music has begun anew shows in its position.
  static Engine::SoundSource* MusicSource() {
    for (auto* source : AudioPlayer::Instance()->Owner()->GetAll<Engine::SoundSource>()) {
      // Music is told from sounds by its looping.
      if (source->IsPlaying() && source->IsLooping) return source;
    }
    return nullptr;
  }

  Engine::SoundClip::Ptr Tock;
  Engine::SoundClip::Ptr Song;
};

TEST_F(AudioTest, LoadsWhatItCanAndReportsOnce) {
  int reports = 0;
  // Neither unknown, which has no entry, nor lost, which has no file, holds up the report. It
  // comes once, in the next frame; for what is loaded already, or an empty list, it comes within
  // the call.
  AudioManager::Instance().LoadAudioResources({"click", "unknown", "lost"}, [&] { ++reports; });
  EXPECT_EQ(reports, 0);
  Step(0);
  EXPECT_EQ(reports, 1);
  AudioManager::Instance().LoadAudioResources({"click"}, [&] { ++reports; });
  AudioManager::Instance().LoadAudioResources({}, [&] { ++reports; });
  EXPECT_EQ(reports, 3);
  AudioManager::Instance().PlayWithKey("click");
  EXPECT_TRUE(AudioPlayer::Instance()->IsPlayAudio(Tock));
}

TEST_F(AudioTest, AFifthCopyEndsTheOldest) {
  AudioPlayer& player = *AudioPlayer::Instance();
  std::vector<int32_t> tokens;
  // Four copies may sound at a time, so the fifth takes the place of tokens[0].
  for (int i = 0; i < 5; ++i) tokens.push_back(player.PlayAudio(Tock, true, 1));
  EXPECT_EQ(tokens[4], tokens[0] + 4);
  for (int i = 1; i < 5; ++i) {
    EXPECT_TRUE(player.IsPlayAudio(Tock)) << i;
    player.StopAudio(tokens[0]);  // it has ended, whatever its channel plays now
    player.StopAudio(tokens[static_cast<size_t>(i)]);
  }
  EXPECT_FALSE(player.IsPlayAudio(Tock));
  EXPECT_EQ(player.PlayAudio(nullptr, false, 1), AudioPlayer::AudioPlayerNotPlayed);

  player.PlayAudio(Tock, false, 1);
  Step(0.4);
  EXPECT_TRUE(player.IsPlayAudio(Tock));
  Step(0.2);
  // 0.6 s are past the end of the half-second clip; a further short frame lets the player notice.
  Step(0.01);
  EXPECT_FALSE(player.IsPlayAudio(Tock));
  EXPECT_EQ(AudioPlayer::NextToken(0), 1);
  // Tokens return to 0 after 2147483646, before the 32-bit range runs out.
  EXPECT_EQ(AudioPlayer::NextToken(2147483646), 0);
}

TEST_F(AudioTest, FollowsThePlayersSwitches) {
  Manager.SetSwitch(Music, false);
  // The switch is off, so the music is remembered but silent. Turning it on starts it, as the
  // position of 0.2 s after one frame shows.
  AudioManager::Instance().LoadBGM("bgm", nullptr);
  Step(0);
  EXPECT_FALSE(MusicSource());
  Manager.SetSwitch(Music, true);
  Step(0.2);
  ASSERT_TRUE(MusicSource());
  EXPECT_FLOAT_EQ(MusicSource()->Volume(), 0.5f);
  EXPECT_NEAR(MusicSource()->Position(), 0.2f, 0.01f);
  // Holds the volume at 1 for half a second, then fades to 0 over one second.
  AudioManager::Instance().AudioGradientChange("bgm", 1, 0, 1, 0.5f, nullptr);
  Step(0.5);
  EXPECT_FLOAT_EQ(MusicSource()->Volume(), 1);
  Step(1);
  EXPECT_FLOAT_EQ(MusicSource()->Volume(), 0);

  AudioManager::Instance().LoadAudioResources({"click"}, nullptr);
  Step(0);
  AudioManager::Instance().PlayWithKey("click");
  // Turning sounds off blocks new ones and lets running ones finish, while music, further down,
  // stops at once.
  Manager.SetSwitch(Sound, false);
  EXPECT_TRUE(AudioPlayer::Instance()->IsPlayAudio(Tock)) << "what sounds goes on";
  AudioPlayer::Instance()->StopAudio(Tock);
  AudioManager::Instance().PlayWithKey("click");
  EXPECT_FALSE(AudioPlayer::Instance()->IsPlayAudio(Tock));
  Manager.SetSwitch(Music, false);
  EXPECT_FALSE(MusicSource());
}

TEST_F(FeedbackTest, SwitchesAreKept) {
  EXPECT_TRUE(Manager.IsSwitchOn(Sound));
  EXPECT_FALSE(Manager.IsSwitchOn("unknown"));
  Manager.SetSwitch(Sound, false);
  Manager.SetSwitch("unknown", true);
  EXPECT_FALSE(Foundation::QVPreferences::HasKey("unknown"));
  // Just the preferences are dropped, so the off state must come from the file.
  Foundation::QVPreferences::Reset();
  EXPECT_FALSE(Manager.IsSwitchOn(Sound));
  // A stored 2 counts as off.
  Foundation::QVPreferences::SetInt(Sound, 2);
  EXPECT_FALSE(Manager.IsSwitchOn(Sound));
}

TEST_F(FeedbackTest, HapticsPlayWhileTheyAreOn) {
  using Pulse = Engine::Haptics::Pulse;
  auto& device = Engine::Haptics::Instance();
  // The device is shared and may remember pulses of earlier tests.
  device.Forget();
  VibrationManager& manager = VibrationManager::Instance();
  manager.PlayVibration(VibrationPresetType::Success);
  manager.Init(true, Vibration, VibrationPresetType::LightImpact, VibrationPresetType::RigidImpact);
  manager.PlayVibration(VibrationPresetType::MidStrongAndCrisp);
  // Asked for with a delay of 1 s, by which time the switch is off; the pulse still comes.
  manager.PlayVibration(VibrationPresetType::Warning, 1);
  UiVibration().CallHaptic(VibrationPresetType::Selection);
  Manager.SetSwitch(Vibration, false);
  manager.PlayVibration(VibrationPresetType::Success);
  // Neither the call before Init nor the one after the switch went off has left a pulse, and the
  // warning is still waiting.
  EXPECT_EQ(device.Played(), (std::deque<Pulse>{{-1, 0.85f, 0.05f}, {-1, 0.45f, 0.95f}, {7, 0, 0}}));
  Step(1.1);
  EXPECT_EQ(device.Played().back(), (Pulse{2, 0, 0})) << "asked for while they were on";
}

}  // namespace
}  // namespace Framework
