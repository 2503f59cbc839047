#pragma once

#include <filesystem>
#include <functional>
#include <memory>
#include <string>

#include "engine/base/Event.h"
#include "framework/data/attributes/ActionCollection.h"
#include "framework/data/attributes/AttrChangeManager.h"
#include "framework/data/attributes/RootAttr.h"

namespace Framework {

// The front of the player's data: one tree that only named actions change, on the main thread.
//   Ferrule::DoAction("use_prop", AssetEnum::Undo, "prop");
class Ferrule {
 public:
  struct Config {
    std::filesystem::path PersistentFilePath;
    std::function<std::unique_ptr<Framework::RootAttr>()> MakeRoot;  // a fresh tree of the game
    std::function<std::unique_ptr<ActionCollection>()> MakeActions;
  };

  // Loads the player's tree or makes a new one, once at start-up. finished comes from the save thread after the
  // first save, whether that succeeded or not. A second call starts over, as a new run would. Throws what the
  // actions throw at their start; from then on nothing is saved, so every action fails.
  static void Init(Config config, std::function<void()> finished);

  // The live tree; null before Init. Init replaces it, nothing else does.
  static Framework::RootAttr* RootAttr();

  static bool IsStarted();  // Init has succeeded

  // An action's changes could not be written, so they were taken back.
  static inline Engine::Event<> SaveFailed;

  // Runs a named action and saves. False when it failed: then nothing has changed.
  template <class... Arguments>
  static bool DoAction(const std::string& name, Arguments&&... arguments) {
    return Run(name, {ActionArgument(std::forward<Arguments>(arguments))...});
  }

  // For the leaf at a key path like "currency.current_coin"; both throw when there is none.
  static void AddObserver(const std::string& keyPath, KeyPathValueChangedCallback callback);
  static void RemoveObserver(const std::string& keyPath, const KeyPathValueChangedCallback& callback);

  // Saves what was changed outside of actions. Throws when that fails.
  static void Save();

 private:
  static bool Run(const std::string& name, const ActionArguments& arguments);
};

}  // namespace Framework
