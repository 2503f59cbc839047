/*
 * Checks how scenes replace, join and leave each other, and which hooks and events that causes.
 * Each test starts with the scene Home loaded and the Probe list emptied; both registered scenes
 * consist of two root nodes with a Probe. Load acts at once, while LoadLater and UnloadLater need
 * frames to get on.
 */
#include <gmock/gmock.h>

#include "Probe.h"
#include "engine/base/FrameLoop.h"
#include "engine/scene/SceneLoader.h"

using namespace Engine;
using testing::ElementsAre;

namespace {

class SceneLoaderTest : public testing::Test {
 protected:
  SceneLoaderTest() {
    for (const char* name : {"Home", "Level"}) {
      SceneLoader::Register(name, [name] {
        Node::Create(name + std::string("A"))->AddComponent<Probe>();
        Node::Create(name + std::string("B"))->AddComponent<Probe>();
      });
    }
    SceneLoader::Load("Home");
    Frame();
    Probe::Take();
  }
  ~SceneLoaderTest() override {
    SceneLoader::Register("Empty", [] {});
    // Loading an empty scene alone takes the nodes of the test with it, since SceneLoader itself
    // outlives the fixture.
    SceneLoader::Load("Empty");
    Frame();
  }
  static void Frame() { FrameLoop::Instance().Step(0.1); }
  static std::vector<std::string> Names() {
    std::vector<std::string> names;
    for (const Scene* scene : SceneLoader::Loaded()) names.push_back(scene->Name());
    return names;
  }
};

TEST_F(SceneLoaderTest, ASceneLoadsAloneAndKeptNodesStay) {
  Node* kept = Node::Create("Kept");
  kept->Keep();
  const Ref<Node> old = SceneLoader::Active()->FindRoot("HomeA");
  const Scene* level = SceneLoader::Load("Level");
  // The old scene goes root by root, each disabled and then destroyed. The new one is created
  // completely before any of it is enabled.
  EXPECT_THAT(Probe::Take(), ElementsAre("disabled HomeA", "destroyed HomeA", "disabled HomeB", "destroyed HomeB",
                                         "created LevelA", "created LevelB", "enabled LevelA", "enabled LevelB"));
  EXPECT_FALSE(old);
  EXPECT_THAT(Names(), ElementsAre("Level"));
  EXPECT_EQ(SceneLoader::Active(), level);
  EXPECT_TRUE(kept->ActiveInTree());
  kept->DestroyNow();
  EXPECT_EQ(SceneLoader::Load("Nowhere"), nullptr);
}

TEST_F(SceneLoaderTest, AHeldLoadWaitsAndUnloadsComeFirst) {
  SceneLoader::Load("Level", SceneMode::OnTop);
  std::vector<std::string> told;
  const auto loaded = Bind(SceneLoader::Kept(), [&](Scene& scene, SceneMode) { told.push_back("in " + scene.Name()); });
  const auto unloaded = Bind(SceneLoader::Kept(), [&](const std::string& name) { told.push_back("out " + name); });
  SceneLoader::WasLoaded().Add(loaded);
  SceneLoader::WasUnloaded().Add(unloaded);

  // Leaving and opening again in one step.
  const auto unload = SceneLoader::UnloadLater("Level");
  const auto load = SceneLoader::LoadLater("Level", SceneMode::OnTop);
  // A held load stops at 0.9 and does not show its scene, but the unload asked for before it goes
  // ahead.
  load->SetHeld(true);
  EXPECT_THAT(Names(), ElementsAre("Home", "Level"));
  for (int i = 0; i < 3; ++i) Frame();
  EXPECT_TRUE(unload->IsDone());
  EXPECT_FLOAT_EQ(load->Progress(), 0.9f);
  EXPECT_THAT(Names(), ElementsAre("Home"));

  load->SetHeld(false);
  Frame();
  EXPECT_TRUE(load->IsDone());
  EXPECT_THAT(Names(), ElementsAre("Home", "Level"));
  // A scene loaded on top does not become the active one.
  EXPECT_EQ(SceneLoader::Active()->Name(), "Home");
  EXPECT_THAT(told, ElementsAre("out Level", "in Level"));
  // Both listeners write into a local list, so they must be gone before it is.
  SceneLoader::WasLoaded().Remove(loaded);
  SceneLoader::WasUnloaded().Remove(unloaded);
}

TEST_F(SceneLoaderTest, AHookMayLoadAnotherScene) {
  Probe* probe = SceneLoader::Active()->FindRoot("HomeA")->Get<Probe>();
  probe->Then = [](const std::string& hook) {
    // This destroys the very component whose update is running. The probes of Level have no Then,
    // so the second frame loads nothing more.
    if (hook == "update") SceneLoader::Load("Level");
  };
  Frame();
  Frame();
  EXPECT_THAT(Names(), ElementsAre("Level"));
}

}  // namespace
