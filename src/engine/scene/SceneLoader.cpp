/*
 * Holds the loaded scenes and moves others in and out, at once through Load() or step by step at
 * the start of frames. Prepare() builds a scene that is not live, Enter() lists and wakes it, and
 * Leave() takes it off the list and ends it. The calls for later only fill queues, which
 * StepFrame() works off: the unloads first, then at most the front load. While a scene is being
 * built, Target() sends new roots there instead of to the active scene.
 */
#include "engine/scene/SceneLoader.h"

#include <algorithm>
#include <deque>

#include "engine/asset/Catalogue.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/base/OrderedMap.h"
#include "engine/scene/ComponentLoop.h"
#include "engine/scene/Node.h"

namespace Engine {

struct SceneLoader::State {
  struct Unload {
    Ref<Scene> Which;
    std::shared_ptr<SceneStep> Step;
  };
  struct Load {
    std::string Name;
    SceneMode Mode;
    std::shared_ptr<SceneStep> Step;
    std::unique_ptr<Scene> Prepared;
    Ref<Scene> Replaces;
  };

  OrderedMap<std::string, Build> Builders;
  std::vector<std::unique_ptr<Scene>> Scenes;
  std::vector<std::unique_ptr<Scene>> Left;  // until the next frame: a hook of theirs may still run
  std::unique_ptr<Scene> Kept{new Scene("Kept", true)};
  Scene* Active = nullptr;
  Scene* Building = nullptr;
  std::vector<Unload> Unloads;
  std::deque<Load> Loads;

  Event<Scene&, SceneMode> WasLoaded;
  Event<const std::string&> WasUnloaded;
};

namespace {
constexpr float Prepared = 0.9f;
}

void SceneStep::Finish() {
  _progress = 1;
  // Set before Done is called, so that listeners already find the step done.
  _isDone = true;
  Done.CallGuarded("scene");
}

SceneLoader::State& SceneLoader::Get() {
  static State& state = []() -> State& {
    State& made = *new State;  // nodes of static objects may outlive any static
    // An unnamed live scene to begin with, so that nodes can be created before anything has been
    // loaded.
    made.Scenes.emplace_back(new Scene("", true));
    made.Active = made.Scenes.back().get();
    FrameLoop::Instance().At(FramePhase::Start).Add(Action(&SceneLoader::StepFrame));
    ComponentLoop::Instance();  // start hooks of a new scene run in the frame that loads it
    return made;
  }();
  return state;
}

void SceneLoader::Register(const std::string& name, Build build) { Get().Builders.Set(name, std::move(build)); }

std::unique_ptr<Scene> SceneLoader::Prepare(const std::string& name) {
  State& state = Get();
  const Build* build = state.Builders.Find(name);
  // A registered function wins over a template of the same name.
  const Node* source = build ? nullptr : Catalogue::Template("Scenes/" + name);
  if (!build && !source) {
    Log::Error("There is no scene \"" + name + "\"");
    return nullptr;
  }
  std::unique_ptr<Scene> scene(new Scene(name, false));
  // The former value is put back afterwards, so a build function may itself load another scene and
  // then go on with its own.
  Scene* const before = std::exchange(state.Building, scene.get());
  if (build) {
    Guarded("scene " + name, *build);
  } else {
    // Without a parent the copy goes to Target(), by now the new scene. As that is not live, no
    // node becomes active here.
    Node* shell = source->Copy();
    while (shell->ChildCount() > 0) shell->Child(0)->SetParent(nullptr);
    // The shell is empty by now, so its end does not take the children along.
    shell->DestroyNow();
  }
  state.Building = before;
  return scene;
}

Scene* SceneLoader::Enter(std::unique_ptr<Scene> entering, SceneMode mode) {
  State& state = Get();
  Scene* scene = entering.get();
  // Taken before the new scene is listed, or Alone would make it leave with the others.
  const auto before = Loaded();
  state.Scenes.push_back(std::move(entering));
  if (mode == SceneMode::Alone) {
    // Comes before the old scenes leave, so that Leave() need not pick a substitute among scenes
    // that are about to go.
    SetActive(scene);
    for (Scene* old : before) Leave(old);
  }
  scene->GoLive();
  state.WasLoaded.CallGuarded("scene loaded", *scene, mode);
  return scene;
}

void SceneLoader::Leave(Scene* scene) {
  State& state = Get();
  const auto at =
      std::find_if(state.Scenes.begin(), state.Scenes.end(), [&](auto& each) { return each.get() == scene; });
  // The pointer has only been compared so far, so null and a scene that has already left end here.
  // So does Kept(), which is not in this list.
  if (at == state.Scenes.end()) return;
  state.Left.push_back(std::move(*at));
  state.Scenes.erase(at);
  if (state.Scenes.empty()) state.Scenes.emplace_back(new Scene("", true));  // there is always one for new roots
  if (state.Active == scene) SetActive(state.Scenes.front().get());
  // Hooks that run now no longer find the scene through Find() or Loaded(), while Left keeps the
  // object alive for them and for the event below.
  scene->End();
  state.WasUnloaded.CallGuarded("scene unloaded", scene->Name());
}

Scene* SceneLoader::Load(const std::string& name, SceneMode mode) {
  FinishUnloads();
  auto scene = Prepare(name);
  return scene ? Enter(std::move(scene), mode) : nullptr;
}

std::shared_ptr<SceneStep> SceneLoader::LoadLater(const std::string& name, SceneMode mode) {
  auto step = std::make_shared<SceneStep>();
  Get().Loads.push_back({name, mode, step, nullptr, nullptr});
  return step;
}

std::shared_ptr<SceneStep> SceneLoader::ReplaceLater(Scene* old, const std::string& name) {
  auto step = LoadLater(name, SceneMode::OnTop);
  Get().Loads.back().Replaces = old;
  return step;
}

std::shared_ptr<SceneStep> SceneLoader::UnloadLater(Scene* scene) {
  auto step = std::make_shared<SceneStep>();
  Get().Unloads.push_back({scene, step});
  return step;
}

std::shared_ptr<SceneStep> SceneLoader::UnloadLater(std::string_view name) {
  Scene* scene = Find(name);
  if (!scene) Log::Warn("No scene \"" + std::string(name) + "\" to unload");
  return UnloadLater(scene);
}

void SceneLoader::FinishUnloads() {
  // Hooks may ask for more unloads meanwhile. Those go to a fresh list and wait for the next call.
  const auto unloads = std::exchange(Get().Unloads, {});
  for (const State::Unload& unload : unloads) {
    // The Ref is empty for a scene that was not found, yet its step is finished like the others,
    // so nobody waits for it in vain.
    if (Scene* scene = unload.Which.Get()) Leave(scene);
    unload.Step->Finish();
  }
}

void SceneLoader::StepFrame() {
  State& state = Get();
  state.Left.clear();
  FinishUnloads();
  if (state.Loads.empty()) return;
  // Build functions may queue more loads while this reference is in use: push_back on a deque
  // leaves references to its elements valid.
  State::Load& load = state.Loads.front();
  SceneStep& step = *load.Step;
  if (step._progress < Prepared) {
    load.Prepared = Prepare(load.Name);
    step._progress = Prepared;
    // With an unknown name nothing was prepared and there is nothing to hold on to, so the step
    // goes on to its end in this frame unless it is held.
    if (load.Prepared) return;  // it enters in the next frame, so that a caller may still hold it
  }
  // Only the front load is looked at, so a held one also holds up those queued behind it.
  if (step._isHeld) return;
  // Taken out of the queue before any hook runs. The local entry shares ownership of the step,
  // which keeps the reference above valid up to Finish().
  State::Load entering = std::move(load);
  state.Loads.pop_front();
  if (entering.Replaces) Leave(entering.Replaces.Get());
  if (entering.Prepared) Enter(std::move(entering.Prepared), entering.Mode);
  step.Finish();
}

std::vector<Scene*> SceneLoader::Loaded() {
  std::vector<Scene*> loaded;
  for (const auto& scene : Get().Scenes) loaded.push_back(scene.get());
  return loaded;
}

Scene* SceneLoader::Find(std::string_view name) {
  for (const auto& scene : Get().Scenes) {
    if (scene->Name() == name) return scene.get();
  }
  return nullptr;
}

Scene* SceneLoader::Active() { return Get().Active; }
void SceneLoader::SetActive(Scene* scene) { Get().Active = scene; }
Scene* SceneLoader::Kept() { return Get().Kept.get(); }

Scene* SceneLoader::Target() { return Get().Building ? Get().Building : Get().Active; }

Event<Scene&, SceneMode>& SceneLoader::WasLoaded() { return Get().WasLoaded; }
Event<const std::string&>& SceneLoader::WasUnloaded() { return Get().WasUnloaded; }

}  // namespace Engine
