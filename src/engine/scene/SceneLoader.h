#pragma once

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "engine/scene/Scene.h"

namespace Engine {

enum class SceneMode { Alone, OnTop };

// A scene on its way in or out.
class SceneStep {
 public:
  float Progress() const { return _progress; }  // 0.9: all is there and waits for its turn
  bool IsDone() const { return _isDone; }
  // A held load stays at 0.9 until it is released.
  void SetHeld(bool isHeld) { _isHeld = isHeld; }

  Event<> Done;

 private:
  friend class SceneLoader;
  void Finish();

  float _progress = 0;
  bool _isDone = false;
  bool _isHeld = false;
};

// Loads and unloads scenes by name. A scene is a registered function that builds its roots with Node::Create, or
// else the view template "Scenes/<name>", whose children become the roots. Created and enabled hooks of all its
// nodes run before any start hook.
class SceneLoader {
 public:
  using Build = std::function<void()>;
  static void Register(const std::string& name, Build build);

  // At once. Unloads that were asked for before come first. Null, and an entry in the log, for an unknown name.
  static Scene* Load(const std::string& name, SceneMode mode = SceneMode::Alone);
  // From the next frame on.
  static std::shared_ptr<SceneStep> LoadLater(const std::string& name, SceneMode mode = SceneMode::Alone);
  // The old scene stays until the new one takes its place.
  static std::shared_ptr<SceneStep> ReplaceLater(Scene* old, const std::string& name);
  static std::shared_ptr<SceneStep> UnloadLater(Scene* scene);
  static std::shared_ptr<SceneStep> UnloadLater(std::string_view name);

  static std::vector<Scene*> Loaded();  // in the order of loading
  static Scene* Find(std::string_view name);
  static Scene* Active();  // new roots go there
  static void SetActive(Scene* scene);
  static Scene* Kept();  // holds what stays through all loads; not among Loaded()

  static Event<Scene&, SceneMode>& WasLoaded();
  static Event<const std::string&>& WasUnloaded();

 private:
  friend class Node;
  friend class DrawOrder;
  struct State;
  static State& Get();
  static Scene* Target();  // the scene that is being built, or else the active one
  static std::unique_ptr<Scene> Prepare(const std::string& name);
  static Scene* Enter(std::unique_ptr<Scene> scene, SceneMode mode);
  static void Leave(Scene* scene);
  static void FinishUnloads();
  static void StepFrame();
};

}  // namespace Engine
