#pragma once

#include <thread>

#include "engine/script/Script.h"
#include "story/core/files/PreloadManager.h"
#include "story/scene/SceneFixture.h"

// The home page and the ways from there into the story.
class EntryFixture : public SceneFixture {
 protected:
  using PreloadManager = Story::PreloadManager;

  static void SetPosterSeen(const std::string& occasion, bool isSeen) {
    App::IPrefsApi::Current().SetInt("MainStorySceneGuidePopup_HasShow_" + occasion, isSeen);
  }
  static void ComeHome() {
    Engine::Node* page = Engine::SceneLoader::Find("HomeScene")->FindRoot("HomeView");
    page->SetActive(false);
    page->SetActive(true);
  }

  // Files are fetched and decoded on other threads meanwhile.
  static bool Await(const std::function<bool()>& condition) {
    for (int i = 0; i < 3000 && !condition(); ++i) {
      std::this_thread::sleep_for(std::chrono::milliseconds(3));
      Run(0.01);
    }
    return condition();
  }
  static bool Await(const char* thing) {
    return Await([thing] { return IsThere(thing); });
  }
  static std::string Play(const std::string& script) { return Engine::Script(script).Play(); }

  // The current scene is decoded already.
  static void Preload(int scene) { PreloadManager::Instance().SetCurrentSceneResources(Decoded({.Scene = scene})); }

  // Counts how a step of the home page ends.
  struct Ends : Engine::Tracked {
    int Finished = 0;
    int Aborted = 0;
    Engine::Action Finish = Bind(this, [this] { ++Finished; });
    Engine::Action Abort = Bind(this, [this] { ++Aborted; });
  };
};
