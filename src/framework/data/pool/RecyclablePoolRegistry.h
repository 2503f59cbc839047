/*
 * Owns the pools of one kind in a map, one for each name. Derived classes add a pool once
 * IsNameFree agrees, and reach it through Find, which is silent, or FindOrReport, which logs a
 * miss.
 */
#pragma once

#include <map>
#include <memory>
#include <string>

#include "framework/data/pool/RecyclablePoolName.h"

namespace Framework {

// Reports a mistake in the use of the pools.
void ReportPoolFault(const std::string& message, const std::string& pool);

// The pools of one kind by name.
template <class Pool>
class RecyclablePoolRegistry {
 public:
  bool IsPoolExist(RecyclablePoolName name) const { return _recyclablePools.contains(name); }

  // The emptied pool stays registered and can be warmed again; an unknown name is ignored.
  void ClearPoolByName(RecyclablePoolName name) {
    if (Pool* pool = Find(name)) pool->ClearPool();
  }
  void ClearAllPool() {
    for (auto& [name, pool] : _recyclablePools) pool->ClearPool();
  }

  // Frees the pool itself, so pointers from Find dangle afterwards and the name may be used anew.
  void DestroyPoolByName(RecyclablePoolName name) { _recyclablePools.erase(name); }
  void DestroyAllPool() { _recyclablePools.clear(); }

 protected:
  Pool* Find(RecyclablePoolName name) const {
    const auto found = _recyclablePools.find(name);
    return found == _recyclablePools.end() ? nullptr : found->second.get();
  }

  // Still returns null after reporting, so callers have to check.
  Pool* FindOrReport(RecyclablePoolName name, const char* action) const {
    Pool* pool = Find(name);
    if (!pool) ReportPoolFault(std::string("RecyclableManager ") + action + " action pool not exist", ToText(name));
    return pool;
  }

  // Whether a pool of that name may be made.
  bool IsNameFree(RecyclablePoolName name) const {
    if (!IsPoolExist(name)) return true;
    ReportPoolFault("RecyclableManager pool name duplicate", ToText(name));
    return false;
  }

  std::map<RecyclablePoolName, std::unique_ptr<Pool>> _recyclablePools;
};

}  // namespace Framework
