/*
 * Lets a test run the story's data on tables, settings, preferences, events and log lines that it
 * can fill and read directly. The fixture's constructor installs these objects as the current
 * ones, and Launch drops the managers and loads the data again from them. Preferences and the
 * player's tree survive a Launch, which is how a test plays a restart. The objects are installed
 * by address, so the run has to end before they are destroyed.
 */
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "kit/story/MainStoryRepository.h"
#include "player/PlayerFixture.h"
#include "player/config/ConfigStoryActionRawMeta.h"
#include "player/config/ConfigStorySceneRawMeta.h"
#include "story/core/DataManager.h"
#include "story/core/StarDataControl.h"
#include "story/core/files/PreDownloadManager.h"
#include "story/core/files/PreloadManager.h"
#include "support/HttpServer.h"

// Tables and settings of a test.
struct StoryTables : App::IConfigProvider {
  // GetRawMetas hands out the addresses of these elements. A later Add may move them, so fill both
  // lists before Launch.
  std::vector<Player::ConfigStorySceneRawMeta> Scenes;
  std::vector<Player::ConfigStoryActionRawMeta> Actions;
  std::map<std::string, int> Settings;

  // prices: of its items. Items are numbered from 10 times the scene's id.
  void Add(int scene, int order, const std::vector<int>& prices) {
    Player::ConfigStorySceneRawMeta row;
    row.Id = scene;
    row.Order = order;
    // Port 1 of this machine normally has no listener, so a download that the test did not arrange
    // for fails at once.
    row.SceneResourceUrl = "http://127.0.0.1:1/story";
    Scenes.push_back(row);
    for (size_t i = 0; i < prices.size(); ++i) {
      Player::ConfigStoryActionRawMeta action;
      // The first item gets 1, not 0: Add(101, 1, {1, 2}) makes 1011 and 1012. An eleventh item
      // would be 1021 and collide with the first of scene 102, so keep to ten.
      action.Id = scene * 10 + static_cast<int>(i) + 1;
      action.Scene = scene;
      action.Order = static_cast<int>(i) + 1;
      action.StarCount = prices[i];
      Actions.push_back(action);
    }
  }

  using IConfigProvider::GetRawMetas;
  Rows GetRawMetas(const Remote::RowType& type) override {
    Rows rows;
    // Row types are told apart by address. Any type other than the scene's is answered with the
    // action rows, so this suits callers that ask for these two.
    if (&type == &Remote::RowType::Of<Player::ConfigStorySceneRawMeta>()) {
      for (const auto& row : Scenes) rows.push_back(&row);
    } else {
      for (const auto& row : Actions) rows.push_back(&row);
    }
    return rows;
  }
  int ClientGameConfigIntValue(const std::string& key, int otherwise) override {
    const auto found = Settings.find(key);
    return found == Settings.end() ? otherwise : found->second;
  }
  bool ClientGameConfigBoolValue(const std::string& key, bool otherwise) override {
    // A missing key brings the default back as 1 or 0, so it survives the comparison.
    return ClientGameConfigIntValue(key, otherwise) != 0;
  }
};

struct StoryPrefs : App::IPrefsApi {
  std::map<std::string, std::string> Texts;
  // Called once while the old value is still stored and once with the new one, so a test can look
  // in at either moment. It is never empty by default, so SetString need not check.
  std::function<void()> AroundWriting = [] {};  // before and after

  void SetString(const std::string& key, const std::string& value) override {
    AroundWriting();
    Texts[key] = value;
    AroundWriting();
  }
  std::string GetString(const std::string& key, const std::string& otherwise) override {
    return Texts.contains(key) ? Texts[key] : otherwise;
  }
  // Goes through SetString, so the hook runs for numbers too. GetInt parses the text again and
  // throws if it is not a number.
  void SetInt(const std::string& key, int value) override { SetString(key, std::to_string(value)); }
  int GetInt(const std::string& key, int otherwise) override {
    return Texts.contains(key) ? std::stoi(Texts[key]) : otherwise;
  }
};

struct StoryEvents : App::IEventApi {
  // Looking up a key creates it, so raising or unsubscribing an unknown one finds an empty event.
  std::map<std::string, Engine::Event<>> Listeners;

  using IEventApi::Subscribe;
  using IEventApi::UnSubscribe;
  void Subscribe(const std::string& key, const Engine::Action& action) override { Listeners[key].Add(action); }
  void UnSubscribe(const std::string& key, const Engine::Action& action) override { Listeners[key].Remove(action); }
  void Raise(const std::string& key) override { Listeners[key](); }
};

struct StoryLines : App::ILogger {
  std::vector<std::string> Fatal;   // the messages
  std::vector<std::string> Causes;  // what was thrown
  void LogFatal(const std::string& message, const std::exception_ptr& exception) override {
    Fatal.push_back(message);
    // Lines logged without an exception add no cause, so the two lists need not match index by
    // index.
    if (exception) Causes.push_back(Engine::Log::MessageOf(exception));
  }
};

// The story's data with small host objects of its own. Only the player's tree is the game's.
class StoryFixture : public PlayerFixture {
 protected:
  struct Game : App::DefaultMainStoryProvider {
    // Read anew at each call, so a test can change the level through _game during a run.
    int Level = 100;
    int GetCurLeveIndex() override { return Level; }
  };

  StoryFixture() {
    App::IConfigProvider::SetCurrent(&Tables);
    App::IPrefsApi::SetCurrent(&Prefs);
    App::IEventApi::SetCurrent(&Events);
    App::ILogger::SetCurrent(&Lines);
    for (const char* key : {"story_scene_bg_release_url", "story_scene_bg_debug_url"}) {
      // Begins with a comma, so the row is the key followed by five columns with the same address,
      // and whichever of them is read leads to the test's server. The rows go in before StartGame.
      const std::string address = "," + Server.Address("/backgrounds");
      AddRow("config_client_game", key + address + address + address + address + address);
    }
    StartGame();
  }
  // The managers are static and would outlive the tables and preferences below, so they are reset
  // before the members are destroyed.
  ~StoryFixture() override { EndRun(); }

  // A new run of the game with all that was stored.
  void Launch() {
    EndRun();
    Data().Init(_game);
  }
  static void EndRun() {
    Story::DataManager::Reset();
    Story::PreDownloadManager::Reset();
    Story::PreloadManager::Reset();
  }

  static Story::DataManager& Data() { return Story::DataManager::Instance(); }
  // Dereferences the result, so the id must be in the tables that Launch loaded.
  static Story::SceneData& Scene(int id) { return *Data().GetSceneMetaBySceneID(id); }
  // 0 stands for no current scene.
  static int CurrentId() { return Data().GetCurrentScene() ? Data().GetCurrentScene()->Id() : 0; }
  static std::string Progress() { return Root().story.progress; }
  void SetStars(int count) { Prefs.SetInt("rescue_game_sp_star", count); }

  // Which items are repaired: "101:110 102:000".
  static std::string Repaired() {
    std::string text;
    for (const auto& scene : Data().SceneMetas()) {
      // The space goes before every scene but the first. In "101:110" the first two items are
      // finished and the third is not.
      text += (text.empty() ? "" : " ") + std::to_string(scene->Id()) + ":";
      for (const auto& action : scene->components) text += action.IsFinish() ? '1' : '0';
    }
    return text;
  }

  TestSupport::HttpServer Server;
  StoryTables Tables;
  StoryPrefs Prefs;
  StoryEvents Events;
  StoryLines Lines;
  std::shared_ptr<Game> _game = std::make_shared<Game>();
};
