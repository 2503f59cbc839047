/*
 * Moves the player between the home scene and a level laid over it. GotoGameScene checks the
 * level, Start records it and blocks input, and once the scene is loaded TurnToLevel activates it
 * and disables the scene below. GotoNextGameScene replaces an open level with the next, and
 * BackToHomeScene unloads it and enables what lies beneath. HasLevel is the shared guard: Start
 * sets it, and going home or not finding the level's scene clears it.
 */
#include "kit/scenes/SceneActions.h"

#include <algorithm>

#include "engine/asset/Catalogue.h"
#include "engine/base/MainThread.h"
#include "engine/device/AppEvents.h"
#include "engine/draw/Atlas.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "engine/scene/SceneLoader.h"
#include "foundation/log/LogManager.h"
#include "framework/data/launch/SceneSwitch.h"
#include "framework/popup/FullScreenClickMask.h"
#include "framework/tips/TipsManager.h"
#include "game/core/level/LevelManager.h"
#include "game/core/level/TemplateFileManager.h"
#include "kit/scenes/LoadingHelper.h"
#include "remote/config/LanguageManager.h"

namespace App {

using Engine::SceneLoader;

namespace {

// A copy, since the scene loads later, when the caller's level may be gone.
GameCore::LevelInfo LevelToStart;
bool HasLevel = false;  // open or on its way in

// The switch sits on the root node "Main Camera". Callers must expect null.
Framework::SceneSwitch* GetSceneSwitch(const Engine::Scene* scene) {
  const Engine::Node* camera = scene ? scene->FindRoot("Main Camera") : nullptr;
  if (!camera) Foundation::LogManager::LogFatal("SceneSwitch is null", nullptr, "Home", "P0");
  return camera ? camera->Get<Framework::SceneSwitch>() : nullptr;
}

// That on which levels are laid: the home scene, or a tool's.
Engine::Scene* SceneBelow() {
  const auto scenes = SceneLoader::Loaded();
  // If the level's own scene is the first one loaded, nothing lies below it.
  const bool isLevel = scenes.empty() || scenes.front()->Name() == SceneActions::VelmoraPlayerSceneName;
  return isLevel ? nullptr : scenes.front();
}

void Enable(const Engine::Scene* scene) {
  if (auto* sceneSwitch = GetSceneSwitch(scene)) sceneSwitch->SetSceneEnable();
}

void Disable(const Engine::Scene* scene) {
  if (auto* sceneSwitch = GetSceneSwitch(scene)) sceneSwitch->SetSceneDisable();
}

void Activate(Engine::Scene* scene) {
  SceneLoader::SetActive(scene);
  // Must follow SetActive, because IsInGameScene asks for the active scene.
  Engine::AppEvents::Instance().SetInGameScene(SceneActions::IsInGameScene());
}

// The scene emerges from the colour of the night.
void FadeIn() {
  constexpr float seconds = 0.3f;
  Engine::Node* cover = Engine::Catalogue::Create("common/SceneFade");
  if (!cover) return;
  Engine::Tween::Fade(*cover->Get<Engine::SpriteView>(), 0, seconds)
      .Ease(Engine::Ease::OutQuad)
      .OnComplete([cover = Engine::Ref<Engine::Node>(cover)] {
        // The cover may have gone during the fade, for instance with its scene; the Ref is then
        // empty.
        if (cover) cover->Destroy();
      });
}

// A level costs a life once it is open. Who closes the game while it is on its way in is asked when it is there.
const Engine::Delegate<void(bool&)> CloseLater = [](bool& isHeld) {
  // Holds the closing back and asks again through the main thread's queue, until TurnToLevel
  // removes this handler.
  isHeld = true;
  Engine::MainThread::Post([] { Engine::AppEvents::Instance().Close(); });
};

void PreparePictures(const Engine::Node& node) {
  // An inactive node is skipped with all its children, as they are not drawn at first.
  if (!node.IsActive()) return;
  const auto* view = node.Get<Engine::SpriteView>();
  if (view && view->GetSprite()) view->GetSprite()->Page->Prepare();
  for (int i = 0; i < node.ChildCount(); ++i) PreparePictures(*node.Child(i));
}

// The first match and the first result of a session would stand still until theirs are read.
void PrepareEffectsAndPopups() {
  if (!Engine::Screen::Instance().IsDrawing()) return;
  for (const char* name : {"Particle", "Common"}) {
    const auto atlas = Engine::Atlas::Named(name);
    if (!atlas) continue;
    for (const auto& [key, sprite] : atlas->Sprites()) sprite->Page->Prepare();
  }
}

// Undoes what Start set up. Handler and mask go first, so that the game can be closed and tapped
// again even if the level's scene is not found.
void TurnToLevel() {
  Engine::AppEvents::Instance().Closing.Remove(CloseLater);
  Framework::FullScreenClickMask::Instance()->Hide();
  Engine::Scene* scene = SceneLoader::Find(SceneActions::VelmoraPlayerSceneName);
  HasLevel = scene != nullptr;
  if (!HasLevel) return;
  Activate(scene);
  Disable(SceneBelow());
}

void OnGameSceneLoaded() {
  Engine::MainThread::Post(PrepareEffectsAndPopups);  // after the first frame, whose own pictures come first
  TurnToLevel();
  FadeIn();
}

// Common beginning of both ways into a level. It needs a TurnToLevel afterwards to lift the mask
// and the hold on closing.
void Start(const GameCore::LevelInfo& level) {
  const auto& levels = GameCore::LevelManager::Instance();
  LoadingHelper::OnLevelClick(levels.GetCurrentLevelIndex(), levels.IsTestLevel());
  LevelToStart = level;
  HasLevel = true;
  Engine::AppEvents::Instance().Closing.Add(CloseLater);
  Framework::FullScreenClickMask::Instance()->Show();  // another tap would open a story over the level
}

}  // namespace

void SceneActions::GotoHomeScene() {
  HasLevel = false;
  SceneLoader::Load(HomeSceneName);
}

void SceneActions::PrepareHomeScene() {
  // Works on the template, so the pictures are ready before the scene itself is created.
  const Engine::Node* scene = Engine::Catalogue::Template(std::string("Scenes/") + HomeSceneName);
  if (scene) PreparePictures(*scene);
}

bool SceneActions::CanGotoGameScene(const GameCore::LevelInfo& level) {
  auto& files = GameCore::TemplateFileManager::Instance();
  // The check for emptiness is needed because all_of is true for no parts at all.
  return !level.PartInfos.empty() && std::all_of(level.PartInfos.begin(), level.PartInfos.end(), [&](const auto& part) {
    return files.TemplateFileExist(part.PartRawMeta.TemplateId);
  });
}

void SceneActions::GotoGameScene(const GameCore::LevelInfo& level) {
  // A second tap while a level is open or loading does nothing.
  if (HasLevel) return;
  // HasLevel stays false here, so the player can try again once the files have arrived.
  if (!CanGotoGameScene(level)) return FetchLevel();
  Start(level);
  SceneLoader::LoadLater(VelmoraPlayerSceneName, Engine::SceneMode::OnTop)->Done.Add(&OnGameSceneLoaded);
}

void SceneActions::GotoNextGameScene(const GameCore::LevelInfo& level) {
  Engine::Scene* present = SceneLoader::Find(VelmoraPlayerSceneName);
  // With no level to replace, or files lacking, the way leads over the home scene. BackToHomeScene
  // clears HasLevel first, without which GotoGameScene would return at once.
  if (!present || !CanGotoGameScene(level)) {
    BackToHomeScene();
    return GotoGameScene(level);
  }
  using namespace Foundation;
  const auto start = [&level] { Start(level); };
  // Start runs before the present level is touched; if it fails, the player goes home.
  if (!LogManager::Guard("The next level cannot begin", "Home", FatalLevel::P1, start)) return BackToHomeScene();
  Disable(present);
  // Ends in TurnToLevel directly, so there is no fade between two levels.
  SceneLoader::ReplaceLater(present, VelmoraPlayerSceneName)->Done.Add(&TurnToLevel);
}

void SceneActions::FetchLevel() {
  Framework::TipsManager::Instance()->ShowTips(Remote::LanguageManager::Instance().GetTextWithId(100002, ""), 3);
  GameCore::LevelManager::Instance().PreDownloadTemplateFiles(1);
}

void SceneActions::TellThatNoLevelIsLeft() {
  Framework::TipsManager::Instance()->ShowTips(Remote::LanguageManager::Instance().GetTextWithId(130022, ""), 3);
}

void SceneActions::BackToHomeScene() {
  HasLevel = false;
  // Must come before Activate below, while the level is still the active scene.
  Disable(SceneLoader::Active());
  SceneLoader::UnloadLater(VelmoraPlayerSceneName);
  Engine::Scene* below = SceneBelow();
  Activate(below);
  Enable(below);
  FadeIn();
}

bool SceneActions::IsInGameScene() {
  // Goes by the active scene, not by HasLevel, so it is still false while the first level loads.
  const Engine::Scene* scene = SceneLoader::Active();
  return scene && scene->Name() == VelmoraPlayerSceneName;
}

// The reference stays valid, but its content changes with the next Start.
const GameCore::LevelInfo& SceneActions::NextLevel() { return LevelToStart; }

}  // namespace App
