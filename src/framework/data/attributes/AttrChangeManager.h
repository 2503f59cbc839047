#pragma once

#include <optional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/base/Event.h"
#include "framework/data/attributes/AttrValue.h"

namespace Framework {

class AttrLeaf;
class RootAttr;

// One change of a leaf.
struct AttrChangeRecordItem {
  AttrLeaf* Leaf = nullptr;
  AttrValue FromValue;
  AttrValue ToValue;
};

// Told about a leaf that an action has changed, after the change is on disk.
using KeyPathValueChangedCallback = Engine::Delegate<void(const std::string& keyPath, const std::string& actionName,
                                                          const AttrValue& from, const AttrValue& to)>;

// Collects what leaves change while an action runs, takes it back when the action fails and tells observers when it
// succeeds. Trackings nest: what an inner one ends with belongs to the outer one.
class AttrChangeManager {
 public:
  void BeginTracking() { _trackings.emplace_back(); }
  bool IsInnerTracking() const { return _trackings.size() > 1; }

  // Changes made while nothing is tracked are nobody's.
  void AddChangeRecord(AttrLeaf& leaf, AttrValue from, AttrValue to);
  // Keeps the stored form of a collection before its entries change.
  void KeepEntries(AttrLeaf& leaf);

  // Ends the innermost tracking and puts its leaves back to the values they had at its start.
  void UndoChangesDuringThisTracking();

  // Ends the innermost tracking and keeps its changes. The outermost one gives one record for each changed leaf,
  // from its first to its last value, in the order of the first changes; an inner one gives none.
  std::vector<AttrChangeRecordItem> EndTracking();

  // Observers of the leaves whose value differs, in the order in which they were added. One that throws ends it.
  void NotifyObservers(const std::vector<AttrChangeRecordItem>& records, const std::string& actionName);

  // Both throw when the key path names no leaf of the tree.
  void AddObserver(const RootAttr& root, const std::string& keyPath, KeyPathValueChangedCallback callback);
  void RemoveObserver(const RootAttr& root, const std::string& keyPath, const KeyPathValueChangedCallback& callback);

 private:
  using Observers = Engine::Event<const std::string&, const std::string&, const AttrValue&, const AttrValue&>;

  struct Change : AttrChangeRecordItem {
    std::optional<std::string> Entries;  // in place of values: what a collection held
  };

  std::vector<std::vector<Change>> _trackings;  // the outermost first
  std::unordered_map<std::string, Observers> _observers;
};

}  // namespace Framework
