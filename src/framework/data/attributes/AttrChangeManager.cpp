/*
 * Keeps a stack of change lists, one for each open tracking. Leaves append to the top list through
 * AddChangeRecord and KeepEntries. Each BeginTracking needs exactly one matching
 * UndoChangesDuringThisTracking or EndTracking, since both pop the stack without checking that it
 * holds anything.
 */
#include "framework/data/attributes/AttrChangeManager.h"

#include <algorithm>
#include <stdexcept>

#include "framework/data/attributes/RootAttr.h"

namespace Framework {

namespace {
void CheckKeyPathValidLeaf(const RootAttr& root, const std::string& keyPath) {
  if (!root.FindLeaf(keyPath)) throw std::invalid_argument(keyPath + " 不是合法的Leaf Attr");
}
}  // namespace

void AttrChangeManager::AddChangeRecord(AttrLeaf& leaf, AttrValue from, AttrValue to) {
  if (!_trackings.empty()) _trackings.back().push_back({{&leaf, std::move(from), std::move(to)}, {}});
}

void AttrChangeManager::KeepEntries(AttrLeaf& leaf) {
  if (_trackings.empty()) return;
  // Only the innermost list is searched, so an inner tracking takes its own copy even when the
  // outer one has one, and can be undone alone.
  auto& changes = _trackings.back();
  // After an earlier change of the leaf, undoing that one is enough.
  if (std::ranges::any_of(changes, [&](const Change& change) { return change.Leaf == &leaf; })) return;
  // Kept as bytes because the entries are edited in place, which leaves the shared pointer, and so
  // an AttrValue, unchanged.
  ProtoWriter stored;
  leaf.Put(stored);
  changes.push_back({{&leaf, {}, {}}, stored.Bytes()});
}

void AttrChangeManager::UndoChangesDuringThisTracking() {
  const auto changes = std::move(_trackings.back());
  _trackings.pop_back();
  // Newest first: a leaf that went 1, 2, 3 gets 2 and then 1 back. A collection edited and then
  // replaced needs its old object back before its old entries are put into it.
  for (auto change = changes.rbegin(); change != changes.rend(); ++change) {
    if (change->Entries) {
      change->Leaf->RestoreEntries(*change->Entries);
    } else {
      change->Leaf->Restore(change->FromValue);
    }
  }
}

std::vector<AttrChangeRecordItem> AttrChangeManager::EndTracking() {
  const auto records = std::move(_trackings.back());
  _trackings.pop_back();
  if (!_trackings.empty()) {
    auto& outer = _trackings.back();
    // The outer tracking can still fail and must then undo these too.
    outer.insert(outer.end(), records.begin(), records.end());
    return {};
  }
  std::vector<AttrChangeRecordItem> merged;
  for (const auto& record : records) {
    if (record.Entries) continue;
    auto same = std::find_if(merged.begin(), merged.end(), [&](const auto& m) { return m.Leaf == record.Leaf; });
    if (same == merged.end()) {
      merged.push_back(record);
    } else {
      // 5 to 7 and then 7 to 5 becomes 5 to 5, which NotifyObservers passes over.
      same->ToValue = record.ToValue;
    }
  }
  return merged;
}

void AttrChangeManager::NotifyObservers(const std::vector<AttrChangeRecordItem>& records,
                                        const std::string& actionName) {
  for (const auto& [leaf, from, to] : records) {
    auto observers = _observers.find(leaf->KeyPath());
    if (observers != _observers.end() && !(from == to)) observers->second(leaf->KeyPath(), actionName, from, to);
  }
}

void AttrChangeManager::AddObserver(const RootAttr& root, const std::string& keyPath,
                                    KeyPathValueChangedCallback callback) {
  CheckKeyPathValidLeaf(root, keyPath);
  _observers[keyPath].Add(std::move(callback));
}

void AttrChangeManager::RemoveObserver(const RootAttr& root, const std::string& keyPath,
                                       const KeyPathValueChangedCallback& callback) {
  CheckKeyPathValidLeaf(root, keyPath);
  _observers[keyPath].Remove(callback);
}

}  // namespace Framework
