#pragma once

#include <gtest/gtest.h>

#include "engine/asset/Catalogue.h"
#include "engine/base/Clock.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Json.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Things.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/popup/PopupManager.h"
#include "kit/story/MainStoryRepository.h"
#include "player/config/ConfigStoryActionRawMeta.h"
#include "story/core/DataManager.h"
#include "story/core/StarDataControl.h"
#include "story/entry/LoadHelper.h"
#include "story/entry/MainStorySceneActions.h"
#include "support/WholeGame.h"

// The page of a scene in the whole game, with small pictures, on a clock that goes with the frames.
class SceneFixture : public testing::Test {
 protected:
  using Node = Engine::Node;
  using DataManager = Story::DataManager;

  // The game's scenes, each with four items that cost 1, 1, 2 and 2 stars. Some of the settings are the test's own,
  // too.
  struct Settings : App::IConfigProvider {
    App::IConfigProvider* Game = &App::IConfigProvider::Current();
    std::map<std::string, int> Own;
    std::vector<Player::ConfigStoryActionRawMeta> Items;  // none: those of the game

    Settings() {
      for (const auto* scene : Game->GetRawMetas<Player::ConfigStorySceneRawMeta>()) {
        for (int number = 1; number <= 4; ++number) {
          Player::ConfigStoryActionRawMeta& item = Items.emplace_back();
          item.Id = scene->Id * 10 + number;
          item.Scene = scene->Id;
          item.Order = number;
          item.StarCount = number <= 2 ? 1 : 2;
          item.TextId = scene->Title;
        }
      }
    }

    bool ClientGameConfigBoolValue(const std::string& key, bool otherwise) override {
      return Own.contains(key) ? Own[key] != 0 : Game->ClientGameConfigBoolValue(key, otherwise);
    }
    int ClientGameConfigIntValue(const std::string& key, int otherwise) override {
      return Own.contains(key) ? Own[key] : Game->ClientGameConfigIntValue(key, otherwise);
    }
    std::string ClientGameConfigStringValue(const std::string& key, const std::string& otherwise) override {
      return Game->ClientGameConfigStringValue(key, otherwise);
    }
    using IConfigProvider::GetRawMetas;
    Rows GetRawMetas(const Remote::RowType& type) override {
      if (Items.empty() || &type != &Remote::RowType::Of<Player::ConfigStoryActionRawMeta>()) {
        return Game->GetRawMetas(type);
      }
      Rows rows;
      for (const auto& item : Items) rows.push_back(&item);
      return rows;
    }
  };

  static void SetUpTestSuite() {
    if (_game) return;
    Engine::Clock::SetCurrent(&Clock);
    Engine::FrameLoop::Instance().At(Engine::FramePhase::Input).Add([] {
      Clock.Milliseconds += std::lround(Engine::GameTime::RealDelta() * 1000);
    });
    _game = new TestSupport::WholeGame;  // for all suites of the program
    _game->Start();
    std::atexit([] { delete _game; });
  }

  SceneFixture() {
    App::IConfigProvider::SetCurrent(&Config);
    Config.Own["story_video_switch"] = 0;  // the films that ship arrive at some moment
    Data().LoadData();
  }
  ~SceneFixture() override {
    EndVisit();
    App::IConfigProvider::SetCurrent(Config.Game);
  }

  // Back home, where nothing is left of the scene or of what the page shows by itself.
  static void EndVisit() {
    Story::MainStorySceneActions::BackToHomeSceneFromMainStory();
    for (int i = 0; i < 3; ++i) {
      Framework::PopupManager::Instance().PopAll();
      Run(1.5);
    }
    EXPECT_FALSE(IsBlocked());
  }

  // So many items of the scene are repaired, and the scenes before it are finished.
  static void SetRepaired(int sceneId, int count) {
    for (const auto& scene : Data().SceneMetas()) {
      int left = scene->Id() < sceneId ? scene->ActionCount() : scene->Id() == sceneId ? count : 0;
      for (Story::SceneActionData& item : scene->components) left-- > 0 ? item.FinishComponent() : item.SetUnfinish();
    }
    Data().SaveProgress();
    Data().LoadData();
  }
  static void SetFinished(int sceneId) { SetRepaired(sceneId, Data().GetSceneMetaBySceneID(sceneId)->ActionCount()); }
  static void SetStars(int count) {
    Story::StarDataControl::UpdateStarCount(count - Story::StarDataControl::GetStarCount());
  }

  // The view template of a scene with a character that can be finished with.
  static constexpr const char* WithCharacter = R"({
    "CanvasBox": {}, "SpriteView": {},
    "children": {
      "Item": {"CanvasBox": {}, "SpriteView": {}},
      "p-1-spine": {"CutOut": {"Rig": {
        "parts": [{"name": "body", "parent": null, "pivot": [0, 0], "x": 0, "y": 0, "width": 9, "height": 9, "order": 0}],
        "animations": {
          "dongzuo1": {"seconds": 1, "loop": true, "tracks": {"body": {"rotation": [[0, 0], [1, 9]]}}},
          "dongzuo2": {"seconds": 1, "tracks": {"body": {"rotation": [[0, 0], [1, 9]]}}},
          "dongzuo3": {"seconds": 2, "tracks": {"body": {"rotation": [[0, 0], [2, 9]]}}}}}}}
    }})";

  struct Pack {
    int Scene = 101;
    std::string View = WithCharacter;
    std::string LeftOut = "";                 // a layer without a picture
    std::map<int, Engine::Rect> Places = {};  // of items by their number, in the scene's picture
  };

  // Loads the story's scene and shows the page. False when it could not be built.
  static bool Open(const Pack& pack) { return Show(Decoded(pack)); }
  static Story::MainStoryResource::Ptr Decoded(const Pack& pack) {
    const auto scene = Data().GetSceneMetaBySceneID(pack.Scene);
    Engine::Value::List layers;
    Engine::OrderedMap<std::string, Engine::Texture::Ptr> pictures;
    const auto picture = Engine::Texture::FromPixels(Engine::Pixels::Filled(8, 8, 0x336699FF));
    for (const char* name : {"a0", "b0"}) pictures[name] = picture;
    for (int number = 1; number <= scene->ActionCount(); ++number) {
      const Engine::Rect usual{500.0f + 100 * number, 300.0f * number, 200, 200};
      const Engine::Rect place = pack.Places.contains(number) ? pack.Places.at(number) : usual;
      for (const std::string kind : {"b", "a", "redlight", "p"}) {
        const std::string name = kind + std::to_string(number);
        layers.push_back(Engine::Value::Object{
            {"layer", name}, {"width", place.Width}, {"height", place.Height}, {"x", place.X}, {"y", place.Y}});
        if (name != pack.LeftOut) pictures[name] = picture;
      }
    }
    Engine::Files::WriteSafely(scene->Json.Path,
                               Engine::Json::Write(Engine::Value::Object{{"RawDataArray", std::move(layers)}}));
    const auto resource = std::make_shared<Story::MainStoryResource>(scene);
    resource->ReadLayout();
    const auto bundle = [] { return std::make_shared<Story::Bundle>(); };
    const auto cutOuts = bundle(), view = bundle();
    cutOuts->Pictures = Engine::Atlas::FromPictures("test", pictures);
    view->Template = Engine::Catalogue::ReadTemplate(pack.View, "test");
    resource->SetPictures(cutOuts);
    resource->SetView(view);
    return resource;
  }
  static bool Show(const Story::MainStoryResource::Ptr& resource) {
    Story::LoadHelper::GotoScene(resource);
    Run(0.05);
    return Story::MainStorySceneActions::IsOpen();
  }

  // A text of the tables, as steps name it.
  static std::string Quoted(int textId) {
    return '"' + App::MainStoryRepository::CoreProvider().GetTextWithId(textId, "") + '"';
  }
  static void Run(double seconds) { Engine::FrameLoop::Instance().StepFor(seconds); }
  static DataManager& Data() { return DataManager::Instance(); }
  static bool IsBlocked() { return Framework::FullScreenClickMask::Instance()->IsShown(); }
  static std::string ActiveScene() { return Engine::SceneLoader::Active()->Name(); }
  static bool IsThere(const char* name) { return Engine::Things::Find(name) != nullptr; }

  static inline Engine::SetClock Clock{1'700'000'000'000};
  Settings Config;

 private:
  static inline TestSupport::WholeGame* _game = nullptr;
};
