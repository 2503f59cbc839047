/*
 * Holds the one Store of the process and passes the static calls on to it. Init builds it in
 * steps: load or create the tree, attach change tracking, start the actions, reset due leaves,
 * then save. Run, Save and the observer calls go through Loaded and throw before Init has made a
 * store.
 */
#include "framework/data/attributes/Ferrule.h"

#include <stdexcept>

#include "framework/data/attributes/ActionInterceptor.h"
#include "framework/data/attributes/AttrResetManager.h"
#include "framework/data/attributes/PersistentManager.h"

namespace Framework {

namespace {

// What there is once for the whole process. Later members use earlier ones.
struct Store {
  explicit Store(const Ferrule::Config& config)
      : Persistent(config.PersistentFilePath), Actions(config.MakeActions()), Root(config.MakeRoot()) {}

  PersistentManager Persistent;
  AttrChangeManager Changes;
  std::unique_ptr<ActionCollection> Actions;
  std::unique_ptr<RootAttr> Root;
  // Holds references to Actions and Changes, so both have to exist first. Save reads Root when it
  // is called, so Init may still swap the tree.
  ActionInterceptor Interceptor{*Actions, Changes, [this] { Save(); }};
  std::unique_ptr<AttrResetManager> Resets;
  bool IsStarted = false;

  // A tree without its starting values must not take the place of what the file may hold.
  void Save() {
    if (!IsStarted) throw std::logic_error("the player's data did not start");
    try {
      Persistent.SaveSync(*Root);
    } catch (...) {
      // Called before the rethrow, so the changes of the action that was saving are undone only
      // afterwards.
      Ferrule::SaveFailed.CallGuarded("a failed save");
      throw;
    }
  }
};

std::unique_ptr<Store> Live;

Store& Loaded() {
  if (!Live) throw std::logic_error("the player's data is not loaded yet");
  return *Live;
}

}  // namespace

void Ferrule::Init(Config config, std::function<void()> finished) {
  Live.reset();
  Live = std::make_unique<Store>(config);
  auto stored = Live->Persistent.Load(config.MakeRoot);
  const bool isNewPlayer = !stored;
  if (stored) Live->Root = std::move(stored);
  // After the swap, or the discarded tree would be the one reporting.
  Live->Root->ReportChangesTo(&Live->Changes);
  Live->Actions->Prepare();
  if (isNewPlayer) Live->Actions->Init();
  // Until here Save throws, so a Ferrule::DoAction from Prepare or Init is undone and returns
  // false.
  Live->IsStarted = true;

  Live->Resets = std::make_unique<AttrResetManager>(*Live->Root, Live->Changes);
  Live->Resets->GenerateResetCacheIfNeeded();
  Live->Resets->ResetIfNeeded();
  // Writes a new player's start values and the resets, which no action has saved.
  Live->Persistent.ForceSave(*Live->Root, [finished = std::move(finished)](bool, const std::exception_ptr&) {
    if (finished) finished();
  });
}

RootAttr* Ferrule::RootAttr() { return Live ? Live->Root.get() : nullptr; }

bool Ferrule::IsStarted() { return Live && Live->IsStarted; }

bool Ferrule::Run(const std::string& name, const ActionArguments& arguments) {
  return Loaded().Interceptor.DoAction(name, arguments);
}

void Ferrule::AddObserver(const std::string& keyPath, KeyPathValueChangedCallback callback) {
  Store& store = Loaded();
  store.Changes.AddObserver(*store.Root, keyPath, std::move(callback));
}

void Ferrule::RemoveObserver(const std::string& keyPath, const KeyPathValueChangedCallback& callback) {
  Store& store = Loaded();
  store.Changes.RemoveObserver(*store.Root, keyPath, callback);
}

void Ferrule::Save() { Loaded().Save(); }

}  // namespace Framework
