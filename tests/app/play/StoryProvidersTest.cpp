// What the story asks of the game reaches the game's own services.

#include <functional>

#include "PlayFixture.h"
#include "app/story/VelmoraMainStoryProvider.h"
#include "engine/script/Script.h"
#include "engine/sound/Haptics.h"
#include "engine/sound/SoundSource.h"
#include "foundation/settings/QVPreferences.h"
#include "framework/audio/AudioPlayer.h"
#include "game/core/level/LevelManager.h"
#include "kit/story/MainStoryRepository.h"
#include "player/config/ClientConfig.h"
#include "player/config/ConfigClientAudioRawMeta.h"
#include "support/FaultRecorder.h"
#include "uikit/events/QVEvent.h"

using App::ClickSource;
using App::MainStoryRepository;
using Engine::Haptics;
using Foundation::QVPreferences;

namespace {

// What has been heard and felt since it was asked last.
std::string Heard() {
  // Gives the names of the clips first and the numbers of the pulses after them, as in
  // "button_click 4 ". Asking also clears: clips are stopped and pulses forgotten, so each answer
  // covers only what came since the last one.
  std::string heard;
  for (auto* source : Framework::AudioPlayer::Instance()->Owner()->GetAll<Engine::SoundSource>()) {
    // The music runs on by itself and would turn up in every answer, so it is neither named nor
    // stopped.
    if (!source->IsPlaying() || source->Clip()->Name() == "coreplay_bgm") continue;
    heard += source->Clip()->Name() + " ";
    source->Stop();
  }
  for (const auto& pulse : Haptics::Instance().Played()) heard += std::to_string(pulse.Preset) + " ";
  Haptics::Instance().Forget();
  return heard;
}

}  // namespace

TEST_F(PlayTest, TheStoryReachesTheServicesOfTheGame) {
  auto& config = MainStoryRepository::ConfigProvider();
  auto& prefs = MainStoryRepository::PrefsApi();
  auto& events = MainStoryRepository::EventApi();
  auto& core = MainStoryRepository::CoreProvider();
  App::VelmoraMainStoryProvider game;
  std::string told;
  // The three handlers are named variables because UnSubscribe is later given the same object that
  // Subscribe was given.
  const Engine::Action onEvent = [&] { told += "raised "; };
  const Engine::Delegate<void(bool)> onFlag = [&](bool flag) { told += flag ? "yes " : "no "; };
  const Engine::Delegate<void(std::string)> onText = [&](const std::string& text) { told += text; };
  // Clears what was told, acts and returns a copy, so each case holds its own text although all of
  // them share one variable.
  const auto tell = [&](const std::function<void()>& act) {
    told.clear();
    act();
    return told;
  };
  // Throws away sounds and pulses of earlier tests, which would otherwise be counted with the
  // first click.
  Heard();

  struct Case {
    const char* Asked;
    std::string Is, Expected;
  };
  // All cases are worked out, from top to bottom, before the first is compared. Their order
  // matters: "no event" takes away the handler that "an event" has subscribed, and each call of
  // Heard leaves nothing for the next. In the pairs with a comma the left side acts first, then
  // the right side gives the value.
  for (const Case& c : {
           // The fallback is 1, so a 5 can only have come from the configuration. The next case
           // goes the other way, with a key that has no entry.
           Case{"a setting", std::to_string(config.ClientGameConfigIntValue("level_pre_download_count", 1)), "5"},
           Case{"no setting", config.ClientGameConfigStringValue("nothing", "otherwise"), "otherwise"},
           Case{"rows", std::to_string(config.GetRawMetas<Player::ConfigClientAudioRawMeta>().size()),
                std::to_string(Player::ClientConfig::GetRawMetas<Player::ConfigClientAudioRawMeta>().size())},
           Case{"a number that is kept", (prefs.SetInt("story", 7), std::to_string(QVPreferences::GetInt("story"))),
                "7"},
           Case{"a text that is kept", (QVPreferences::SetString("scene", "b"), prefs.GetString("scene", "")), "b"},
           Case{"an event", tell([&] { events.Subscribe("A", onEvent), UiKit::QVEvent::Raise("A"); }), "raised "},
           Case{"its own event", tell([&] { events.Raise("A"); }), "raised "},
           Case{"no event", tell([&] { events.UnSubscribe("A", onEvent), events.Raise("A"); }), ""},
           Case{"a flag", tell([&] { events.Subscribe("B", onFlag), UiKit::QVEvent::Raise("B", true); }), "yes "},
           Case{"a text with it",
                tell([&] { events.Subscribe("C", onText), UiKit::QVEvent::Raise("C", std::string("hello")); }),
                "hello"},
           Case{"no text", tell([&] {
                  // The handler from the case before is still subscribed until here. If it were
                  // not removed, "hello" would be told again.
                  events.UnSubscribe("C", onText);
                  UiKit::QVEvent::Raise("C", std::string("hello"));
                }),
                ""},
           Case{"a click on the entrance", (core.PlayClickEffect(ClickSource::Entrance), Heard()), "button_click02 4 "},
           Case{"another click", (core.PlayClickEffect(ClickSource::SceneBack), Heard()), "button_click 4 "},
           Case{"a strong pulse", (core.PlayVibration(true), Heard()), "7 "},
           Case{"a text", core.GetTextWithId(103001, ""), "Buy"},
           Case{"the level", std::to_string(game.GetCurLeveIndex()),
                std::to_string(GameCore::LevelManager::Instance().GetCurrentLevelIndex())},
       }) {
    EXPECT_EQ(c.Is, c.Expected) << c.Asked;
  }

  // The mask is the game's own and outlives this test. It has to be taken off again, since
  // ExpectSameOnScreen in other tests expects that none is shown.
  core.ShowClickMask(true);
  EXPECT_TRUE(Framework::FullScreenClickMask::Instance()->IsShown());
  core.ShowClickMask(false);
  game.Toast("A short message");
  EXPECT_EQ(Engine::Script("expect \"A short message\"").Play(), "");
  game.HideToast();

  // Created just before the two calls. The list is compared as a whole, so the plain message must
  // leave no entry and the fatal one exactly one.
  TestSupport::FaultRecorder log;
  MainStoryRepository::Logger().Log("nobody wants to know");
  MainStoryRepository::Logger().LogFatal("no scene", nullptr);
  EXPECT_EQ(log.Faults(), std::vector<std::string>{"MainStory - no scene||P1"});
}
