// The small components of a scene's template.

#include "SceneFixture.h"
#include "engine/asset/Catalogue.h"
#include "engine/motion/Animator.h"
#include "story/scene/effects/IEventObserver.h"
#include "story/scene/items/ItemViewMeta.h"

using Story::SceneEvent;

// Builds single components from JSON templates, sends them events or lets time run, and compares
// what they played with an expected text. Core takes the place of the game's provider and writes
// down the sounds in their order. Take returns that text and empties it, so a check covers just
// what happened since the one before. The last test needs no sounds: it reads item names directly.
class EffectsTest : public SceneFixture {
 protected:
  struct Sounds : App::ICoreProvider {
    App::ICoreProvider* Game = &App::ICoreProvider::Current();
    // Game is initialised before this body runs, so it holds the former provider, which the
    // destructor puts back.
    Sounds() { SetCurrent(this); }
    ~Sounds() override { SetCurrent(Game); }
    void PlaySound(const Engine::SoundClip::Ptr& clip, bool isLooping, float volume) override {
      // A looping clip at volume 0.4 becomes "scene_repair* 40; ". Rounding keeps float errors out
      // of the percentage.
      Heard += clip->Name() + (isLooping ? "* " : " ") + std::to_string(std::lround(volume * 100)) + "; ";
    }
    void StopSound(const Engine::SoundClip::Ptr& clip) override { Heard += "no " + clip->Name() + "; "; }
    std::string Heard;
  };

  Node* Make(const char* text) {
    Node* source = Engine::Catalogue::ReadTemplate(text, "effects");
    Node* copy = source->Copy();
    source->DestroyNow();
    return copy;
  }
  std::string Take() { return std::exchange(Core.Heard, ""); }

  // As a member of the derived class it is destroyed before the base's destructor runs, so
  // EndVisit works with the game's provider again.
  Sounds Core;
};

TEST_F(EffectsTest, SoundsPlayAtTheirEventsAndWhenTheItemIsThere) {
  Node* node = Make(R"({"AudioTrigger": {"targetAudio": [
    {"PlayOnEvent": "ItemLive", "target": "Audio/scene_repair", "volumePercent": 40, "Loop": true},
    {"PlayOnEvent": "PeopleHappy", "target": "Audio/scene_complete"},
    {"PlayOnEvent": "PeopleHappy", "target": "Audio/scene_repair", "Times": 0}]}})");
  auto* observer = node->Get<Story::IEventObserver>();
  node->SetActive(false);
  observer->OnEvent(SceneEvent::ItemLive, 0);
  // An inactive node lets the event pass without a sound.
  EXPECT_EQ(Take(), "");
  node->SetActive(true);
  for (int i = 0; i < 2; ++i) observer->OnEvent(SceneEvent::ItemLive, 0);
  // The event came twice, but the loop is started once.
  EXPECT_EQ(Take(), "scene_repair* 40; ");
  observer->OnEvent(SceneEvent::PeopleHappy, 0);
  EXPECT_EQ(Take(), "scene_complete 100; ");
  node->SetActive(false);
  // Switching the node off stops all three entries in the order of the list, even the one whose
  // Times of 0 kept it silent.
  EXPECT_EQ(Take(), "no scene_repair; no scene_complete; no scene_repair; ");
  node->DestroyNow();
}

TEST_F(EffectsTest, ACharactersEventsBecomeSoundsAsOftenAsTheyMay) {
  Node* node = Make(R"({
    "CutOut": {"Rig": {
      "parts": [{"name": "body", "parent": null, "pivot": [0, 0], "x": 0, "y": 0, "width": 9, "height": 9, "order": 0}],
      "animations": {"jump": {"seconds": 1, "loop": true, "events": [[0.5, "land"]],
                              "tracks": {"body": {"rotation": [[0, 0], [1, 9]]}}}}}},
    "SpineAudioPlayer": {"targetAudio": [
      {"target": "Audio/scene_repair", "LimitCount": 2, "eventName": "land"},
      {"target": "Audio/scene_complete", "eventName": "start"}]}})");
  // The loop of one second passes "land" at 0.5, 1.5, 2.5 and 3.5, four times, and LimitCount lets
  // two through. The animation has no "start" event, so the second sound is not heard.
  Run(3.8);
  EXPECT_EQ(Take(), "scene_repair 100; scene_repair 100; ");
  node->DestroyNow();
}

TEST_F(EffectsTest, ItemNamesTellWhatTheyAre) {
  using Story::ItemViewMeta;
  for (const char* name : {"tree", "x-1-tex"}) EXPECT_FALSE(ItemViewMeta::IsValidIdName(name));
  for (const char* name : {"b-3", "b-x-spine", "b-3-spine-l-x", "p-1a-spine"}) {
    // These fail for a missing type, a number that is none, an order that is none, and a number
    // with a letter behind it.
    EXPECT_THROW(ItemViewMeta(name, nullptr), std::invalid_argument) << name;
  }
  const ItemViewMeta low("b-3-spine-l-2", nullptr);
  EXPECT_TRUE(low.IsBefore() && low.IsSpine() && low.IsBottomItem());
  // The first two parts are joined without the dash, and the number after "l" is the order:
  // "b-3-spine-l-2" gives b3 and 2.
  EXPECT_EQ(low.SimpleId() + " " + std::to_string(low.OrderBindId()), "b3 2");
  EXPECT_TRUE(ItemViewMeta("b-999-particle", nullptr).UnMappingEffects());
  EXPECT_TRUE(ItemViewMeta("person-1-spine", nullptr).IsRole());
}
