/*
 * Takes the story's scene files through their whole life: fetched from a local server or written
 * straight into the download folder, checked, decoded into a resource, held by the preload manager
 * and let go. Decoding runs beside the frame loop, so tests step frames and sleep in turn until a
 * result shows. The managers are singletons shared by the tests, so a test fills its tables and
 * settings first and then calls Launch, which starts them anew.
 */
#include <random>
#include <thread>

#include "ScenePack.h"
#include "StoryFixture.h"
#include "app/story/ConfigProvider.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/SpriteView.h"
#include "engine/template/ComponentTypes.h"
#include "foundation/download/QVDownloadManager.h"
#include "story/core/StoryEvent.h"
#include "story/core/StoryUtils.h"
#include "story/core/files/StoryVideo.h"
#include "story/entry/LoadHelper.h"

namespace Story {
namespace {

using Status = PreloadingManagerStatus;
using UiKit::ResultCode;

class StoryFilesTest : public StoryFixture {
 protected:
  StoryFilesTest() {
    // The fixture is built for each test, but a static local is initialised once per process, so
    // the components are registered a single time. The comma expression gives the call a value to
    // store.
    [[maybe_unused]] static const bool isKnown = (Engine::RegisterEngineComponents(), true);
    Tables.Add(101, 1, {1});
    // Add has given the scene an address where no server is expected, so it is replaced before any
    // Launch reads the row.
    Tables.Scenes[0].SceneResourceUrl = Server.Address("/story");
    for (const auto& [name, content] : Pack.Files) {
      Server.Answer("/story/" + name, TestSupport::HttpAnswer{.Body = content});
    }
  }
  // Runs while the server and tables of the base class are still alive. The base destructor calls
  // EndRun again, so that must stay harmless on managers already reset.
  ~StoryFilesTest() override {
    EndRun();
    Foundation::QVDownloadManager::Reset();
  }

  // As if they had been fetched.
  void Store(const std::string& name, const std::string& content) { Engine::Files::WriteSafely(At(name), content); }
  // Also repairs a folder in which an earlier round damaged or deleted files of the pack.
  void StoreAll() {
    for (const auto& [name, content] : Pack.Files) Store(name, content);
  }
  std::string At(const std::string& name) { return Folder / ("data/PictureData/mgame/" + name); }
  bool Has(const std::string& name) { return std::filesystem::exists(At(name)); }

  // Tests the condition first, so no frame passes if it holds already. There is no time limit: a
  // condition that never comes true hangs the test. The sleep gives the other threads real time,
  // while the game's clock moves by 0.001 a round.
  static void FramesUntil(const std::function<bool()>& condition) {
    while (!condition()) {
      Engine::FrameLoop::Instance().Step(0.001);
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
  }

  // Resource is null unless Code is Ok; the damage tests below hold the decoder to that.
  struct Outcome {
    ResultCode Code;
    MainStoryResource::Ptr Resource;
  };
  // The default argument is evaluated at each call, so Launch must have come before. The decoder
  // and the outcome captured by reference live on this stack, which is why the method waits here
  // for the callback. The optional tells "no answer yet" from a failure with a null resource.
  static Outcome Decode(const SceneData::Ptr& scene = Data().GetCurrentScene()) {
    std::optional<Outcome> outcome;
    GroupDecoder decoder(scene);
    decoder.FinishCallback = [&](ResultCode code, const MainStoryResource::Ptr& resource) {
      EXPECT_FALSE(outcome) << "told twice";
      outcome = {code, resource};
    };
    decoder.Start();
    FramesUntil([&] { return outcome.has_value(); });
    return *outcome;
  }

  static PreloadManager& Preload() { return PreloadManager::Instance(); }

  ScenePack Pack;
};

// TryPreloadCurrentScene is called just once, while the files are missing, and must leave the
// status alone. Reaching Loaded later therefore shows that the finished downloads start the
// decoding themselves.
TEST_F(StoryFilesTest, TheNextScenesFilesComeByThemselvesAndAreDecodedAhead) {
  Tables.Settings["story_scene_loading_type"] = 2;
  Launch();
  Preload().TryPreloadCurrentScene();
  EXPECT_EQ(Preload().Status(), Status::Default) << "its files are missing";
  PreDownloadManager::Instance().PreDownloadEntrance();
  PreDownloadManager::Instance().PreDownloadWhenColdStart();
  FramesUntil([&] { return Preload().Status() == Status::Loaded && Has("101_entrance_a") && Has("101_video.mp4"); });

  const MainStoryResource::Ptr scene = Preload().GetCurrentSceneResource();
  EXPECT_EQ(scene->GetTexture("b0")->Width(), 8);
  EXPECT_EQ(scene->ItemBefore(0).Meta->x, 5);
  EXPECT_EQ(scene->ItemHighlight(0).Texture2D, nullptr);
  EXPECT_EQ(scene->GetGuidePoint(0)->y, 9);
  EXPECT_NE(scene->PrefabRoot()->Find("Sign")->Get<Engine::SpriteView>()->GetSprite(), nullptr);
  EXPECT_TRUE(Data().IsCurrentSceneNeedShowVideo());
  // The entrance and the cold start both ask for downloads, yet the bundle may be requested only
  // once.
  EXPECT_EQ(Server.Requests("/story/101_a").size(), 1u);

  MainStoryResource::Ptr entered;
  // No frame is stepped before the check, so the callback must run inside this call and hand over
  // the very resource that was preloaded.
  LoadHelper::DecodeSceneData(Data().GetCurrentScene(), [&](ResultCode, const auto& resource) { entered = resource; });
  EXPECT_EQ(entered, scene) << "at once";
}

// Scene 101 is the current one and 102 the next. Only the next scene's home picture may be
// requested, and exactly once.
TEST_F(StoryFilesTest, TheNextScenesBackgroundsComeAhead) {
  Tables.Add(102, 2, {1});
  Tables.Scenes[0].HomeBg = "home_101";
  Tables.Scenes[1].HomeBg = "home_102";
  // Put after the Story picture folder, this name would lead one level up, to
  // data/PictureData/game_102.png. The last check makes sure that no file appears there.
  Tables.Scenes[1].GameBg = "../game_102";
  Tables.Scenes[1].SceneResourceUrl = Tables.Scenes[0].SceneResourceUrl;
  for (const char* folder : {"/backgrounds/", "/story/"}) {
    Server.Answer(folder, TestSupport::HttpAnswer{.Body = ScenePack::Picture()});
  }
  Launch();
  PreDownloadManager::Instance().DownloadNextSceneData();
  FramesUntil([&] { return std::filesystem::exists(Folder / "data/PictureData/Story/home_102.png"); });
  EXPECT_EQ(Server.Requests("/backgrounds/home_101.png").size(), 0u);
  EXPECT_EQ(Server.Requests("/backgrounds/home_102.png").size(), 1u);
  EXPECT_FALSE(std::filesystem::exists(Folder / "data/PictureData/game_102.png"));
}

TEST_F(StoryFilesTest, TheScenesThatShipAreWhole) {
  using Copy = std::filesystem::copy_options;
  // Takes the place of the test's tables and must do so before Launch, which reads the rows.
  App::ConfigProvider shipped;
  App::IConfigProvider::SetCurrent(&shipped);
  Launch();
  EXPECT_FALSE(Data().SceneMetas().empty());
  for (const SceneData::Ptr& scene : Data().SceneMetas()) {
    const auto folder = Engine::Folders::Package() / "content/story" / std::to_string(scene->Id());
    // With an empty name At gives the download folder itself. The scenes are copied into it one
    // after another.
    std::filesystem::create_directories(At(""));
    std::filesystem::copy(folder, At(""), Copy::recursive | Copy::overwrite_existing);
    const MainStoryResource::Ptr resource = Decode(scene).Resource;
    // An assertion, because the loop below dereferences the resource. The logged causes are
    // printed to tell why a scene failed.
    ASSERT_NE(resource, nullptr) << scene->Id() << ": " << testing::PrintToString(Lines.Causes);
    EXPECT_FALSE(LoadHelper::IsPointChange(*scene)) << scene->Id();
    for (int item = 0; item < scene->ActionCount(); ++item) {
      // Each item needs all three layers, and each picture must have exactly the size that the
      // layout states for it.
      for (const auto& layer : {resource->ItemBefore(item), resource->ItemAfter(item), resource->ItemHighlight(item)}) {
        ASSERT_TRUE(layer.Texture2D && layer.Meta) << scene->Id() << " " << item;
        EXPECT_EQ(layer.Texture2D->Width(), layer.Meta->width) << layer.Meta->layer;
        EXPECT_EQ(layer.Texture2D->Height(), layer.Meta->height) << layer.Meta->layer;
      }
    }
  }
  EXPECT_TRUE(Lines.Fatal.empty());
}

TEST_F(StoryFilesTest, WhatIsOfNoUseIsDeletedSoThatItIsFetchedAnew) {
  // Takes the entries by value, so erasing one leaves the caller's list whole.
  const auto without = [](ScenePack::Entries entries, size_t index) {
    entries.erase(entries.begin() + static_cast<std::ptrdiff_t>(index));
    return ScenePack::Bundle(101, entries);
  };
  const std::string& pictures = Pack.Files["101_a"];
  const std::string& layout = Pack.Files["101_pdata.json"];
  ScenePack::Entries badItem = ScenePack::Pictures();
  // Cuts the third entry to its first 40 bytes. This is the one case below that still ends in Ok:
  // a single bad item picture does not cost the scene.
  badItem[2].second.resize(40);
  ScenePack::Entries tooMany = ScenePack::Pictures();
  for (const char* name : {"c0.png", "c1.png", "c2.png"}) {
    // A PNG keeps its width and height as four big-endian bytes each from offset 16, so this
    // header claims 4096 x 4096, or 16,777,216 pixels, for each of three pictures. The length 8 is
    // given because the text contains zeros, at which a plain C string would end.
    tooMany.emplace_back(name, ScenePack::Picture().replace(16, 8, std::string("\0\0\x10\0\0\0\x10\0", 8)));
  }
  // Each row replaces one file of a good pack. The layout that is too large has 2 << 20 =
  // 2,097,152 spaces added; these leave it valid JSON, so it must be refused for its size alone.
  const struct {
    const char* Name;
    std::string File, Content;
    ResultCode Code;
  } cases[] = {
      {"an empty layout", "101_pdata.json", "", ResultCode::AceError},
      {"a cut one", "101_pdata.json", layout.substr(0, 90), ResultCode::AceError},
      {"one without layers", "101_pdata.json", R"({"RawDataArray": []})", ResultCode::AceError},
      {"one of another scene", "101_pdata.json", R"({"RawDataArray": [{"layer": "b1"}, {"layer": "b2"}]})",
       ResultCode::AceError},
      {"one that is too large", "101_pdata.json", layout + std::string(2 << 20, ' '), ResultCode::AceError},
      {"a cut bundle", "101_a", pictures.substr(0, pictures.size() - 9), ResultCode::AssetBundleError},
      {"one of another scene", "101_a", ScenePack::Bundle(102, ScenePack::Pictures()), ResultCode::AssetBundleError},
      {"one without the broken scene", "101_a", without(ScenePack::Pictures(), 1), ResultCode::AssetBundleError},
      {"one with more pixels than the memory can hold", "101_a", ScenePack::Bundle(101, tooMany),
       ResultCode::AssetBundleError},
      {"a damaged template", "101_scene_a", ScenePack::Bundle(101, {{"101.json", "{]"}}), ResultCode::AssetBundleError},
      {"a view without a template", "101_scene_a", without(ScenePack::View(), 1), ResultCode::AssetBundleError},
      {"a damaged picture of one item", "101_a", ScenePack::Bundle(101, badItem), ResultCode::Ok},
  };
  Launch();
  for (const auto& [name, file, content, code] : cases) {
    // Brings back what the case before had deleted, so that just one file is bad at a time.
    StoreAll();
    Store(file, content);
    const Outcome outcome = Decode();
    EXPECT_EQ(outcome.Code, code) << name;
    EXPECT_EQ(outcome.Resource != nullptr, code == ResultCode::Ok) << name;
    // A file that made decoding fail must be gone, since one left in place would not be fetched
    // again.
    EXPECT_EQ(Has(file), code == ResultCode::Ok) << name;
  }
}

TEST_F(StoryFilesTest, DamageOfAnyKindCrashesNothing) {
  Launch();
  // A fixed seed gives the same damage in every run, so a failure can be repeated.
  std::mt19937 random(19);
  for (int round = 0; round < 150; ++round) {
    StoreAll();
    for (const char* file : {"101_a", "101_scene_a", "101_pdata.json"}) {
      std::string content = Pack.Files[file];
      // Needs content that is not empty, for the remainder by its size. The cut below comes in one
      // of four draws and leaves between 0 and size - 1 bytes; about half of the results are
      // stored.
      for (int i = 0; i < 3; ++i) content[random() % content.size()] = static_cast<char>(random());
      if (random() % 4 == 0) content.resize(random() % content.size());
      if (random() % 2 == 0) Store(file, content);
    }
    const Outcome outcome = Decode();
    // Damage may miss anything that matters, so no particular code is expected, only that code and
    // resource agree.
    EXPECT_EQ(outcome.Resource != nullptr, outcome.Code == ResultCode::Ok);
  }
}

TEST_F(StoryFilesTest, ALatePreloadOrTimeOutTakesNoSceneAway) {
  Tables.Settings["story_scene_loading_type"] = 2;
  Launch();
  StoreAll();
  MainStoryResource::Ptr entered;
  LoadHelper::DecodeSceneData(Data().GetCurrentScene(), [&](ResultCode, const auto& resource) { entered = resource; });
  FramesUntil([&] { return entered != nullptr; });
  // Starts a second decoding of a scene that is already entered. The entered resource is then set
  // and loading stopped while that one is under way.
  Preload().TryPreloadCurrentScene();
  EXPECT_EQ(Preload().Status(), Status::Loading);
  Preload().SetCurrentSceneResources(entered);
  LoadHelper::StopLoadingAndDecoding();
  // A fixed number of frames, because the test waits for something that must not happen: a late
  // result replacing or releasing the entered scene.
  for (int i = 0; i < 100; ++i) {
    Engine::FrameLoop::Instance().Step(0.001);
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  EXPECT_EQ(Preload().GetCurrentSceneResource(), entered);
  EXPECT_TRUE(entered->Ready());
  EXPECT_EQ(Preload().Status(), Status::Loaded);
}

TEST_F(StoryFilesTest, ASceneThatNobodyHoldsIsGone) {
  Launch();
  StoreAll();
  // A weak pointer watches the scene without owning it, so the preload manager's hold is what
  // keeps it alive until the release.
  std::weak_ptr<MainStoryResource> scene;
  LoadHelper::DecodeSceneData(Data().GetCurrentScene(), [&](ResultCode, const auto& resource) {
    scene = resource;
    Preload().SetCurrentSceneResources(resource);
  });
  FramesUntil([&] { return Preload().Status() == Status::Loaded; });
  EXPECT_FALSE(scene.expired());
  Preload().ReleaseCurrentSceneResources();
  Engine::FrameLoop::Instance().Step(0.001);
  EXPECT_TRUE(scene.expired());
}

TEST_F(StoryFilesTest, TheSettingSaysHowLongASceneIsHeld) {
  // Type 0 holds a scene until it is finished, 1 lets it go on closing, and 2 holds it too but
  // goes on to Loading once it is finished.
  const struct {
    int Type;
    bool IsFinished;
    Status After;
  } cases[] = {{0, false, Status::Loaded},
               {0, true, Status::Unloaded},
               {1, false, Status::Unloaded},
               {2, false, Status::Loaded},
               {2, true, Status::Loading}};
  for (const auto& [type, isFinished, after] : cases) {
    Tables.Settings["story_scene_loading_type"] = type;
    // The player's tree outlives a Launch, so a repair made in the case before would otherwise
    // still count.
    Root().story.progress = "";
    Launch();
    StoreAll();
    const MainStoryResource::Ptr scene = Decode().Resource;
    Preload().SetCurrentSceneResources(scene);
    Data().OnSceneCreate(scene);
    // The table gives scene 101 a single item, so finishing item 0 finishes the scene.
    if (isFinished) Scene(101).FinishItem(0);
    Data().OnSceneClose();
    EXPECT_EQ(Preload().Status(), after) << type << isFinished;
    EXPECT_EQ(Preload().GetCurrentSceneResource() == scene, after == Status::Loaded) << type << isFinished;
  }
}

TEST_F(StoryFilesTest, TheVideoIsUnscrambledBesideItsCopy) {
  // Only the file's name changes; the folder keeps its "opv".
  EXPECT_EQ(StoryVideo::PlayablePath("/opv/101_opv.mp4"), "/opv/101_video.mp4");
  EXPECT_FALSE(StoryVideo::HasPlayable(At("101_opv.mp4")));
  StoreAll();
  EXPECT_TRUE(StoryVideo::HasPlayable(At("101_opv.mp4")));
  EXPECT_EQ(Engine::Files::ReadText(At("101_video.mp4")), "a video");

  // A folder under the part file's name stands in the way of writing, so decoding must throw and
  // leave the finished copy untouched.
  std::filesystem::create_directory(At("101_video.mp4.part"));  // cannot be written
  EXPECT_ANY_THROW(StoryVideo::DoDecodeVideo(At("101_opv.mp4")));
  EXPECT_EQ(Engine::Files::ReadText(At("101_video.mp4")), "a video") << "the older copy stays";
}

TEST_F(StoryFilesTest, FilesOfAnOlderLayoutAreDeleted) {
  Launch();
  StoreAll();
  // Begins with 101 as well but belongs to another scene, so deletion has to match more than the
  // bare number.
  Store("1010_a", "another scene");
  EXPECT_FALSE(LoadHelper::IsPointChange(Scene(101)));
  Store("101_pdata.json", R"({"RawDataArray": [{"layer": "b1"}]})");
  // A layout that no longer fits the scene takes the whole pack with it, not just the layout.
  LoadHelper::DeleteFileIfNeeded(Scene(101));
  for (const auto& [name, content] : Pack.Files) EXPECT_FALSE(Has(name)) << name;
  EXPECT_TRUE(Has("1010_a"));

  Store("101_pdata.json", "rubbish");
  // An unreadable layout does not count as a changed one, but the question itself deletes the
  // file.
  EXPECT_FALSE(LoadHelper::IsPointChange(Scene(101)));
  EXPECT_FALSE(Has("101_pdata.json"));
}

TEST_F(StoryFilesTest, ADownloadThatWasStoppedHoldsUpNoPreload) {
  Tables.Settings["story_scene_loading_type"] = 2;
  Server.Answer("/story/101_a", TestSupport::HttpAnswer{.DelaySeconds = 30});
  Launch();
  bool isTold = false;
  LoadHelper::DownloadSceneData(Data().GetCurrentScene(), nullptr, nullptr, [&](bool) { isTold = true; });
  // Set for the length of the download. Stopping has to lift it, or the wait for Loaded below
  // would never end; the stopped download's own callback must stay silent.
  EXPECT_TRUE(PreloadManager::TempDisablePreload);
  LoadHelper::StopLoadingAndDecoding();
  StoreAll();
  Preload().TryPreloadCurrentScene();
  FramesUntil([&] { return Preload().Status() == Status::Loaded; });
  EXPECT_FALSE(isTold);
}

}  // namespace
}  // namespace Story
