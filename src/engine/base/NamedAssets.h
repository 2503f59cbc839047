#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "engine/base/OrderedMap.h"

namespace Engine {

// Gives back what was read by name and is used by nobody. Caches that keep such assets for later join Releasing and
// let go of what they can do without. Main thread.
class UnusedAssets {
 public:
  static Event<>& Releasing();
  static void Release();
};

// A store of assets that are read from the package by name: each once, until it is given back and needed again.
template <class Asset>
class NamedAssets : public Tracked {
 public:
  using Ptr = std::shared_ptr<Asset>;

  NamedAssets() { UnusedAssets::Releasing().Add(Bind(this, &NamedAssets::Release)); }

  // read: makes the asset. Null is not kept.
  template <class Read>
  Ptr Get(std::string_view name, Read read) {
    if (const Ptr* known = _assets.Find(name)) return *known;
    const Ptr made = read();
    if (made) _assets.Set(std::string(name), made);
    return made;
  }

 private:
  void Release() {
    std::vector<std::string> unused;
    for (const auto& [name, asset] : _assets) {
      if (asset.use_count() == 1) unused.push_back(name);
    }
    for (const std::string& name : unused) _assets.Erase(name);
  }

  OrderedMap<std::string, Ptr> _assets;
};

}  // namespace Engine
