#pragma once

#include "foundation/pattern/Singleton.h"
#include "framework/data/pool/RecyclablePool.h"
#include "framework/data/pool/RecyclablePoolRegistry.h"

namespace Framework {

// The pools of plain objects.
class RecyclableManager : public Foundation::Singleton<RecyclableManager>,
                          public RecyclablePoolRegistry<RecyclablePool> {
 public:
  // Makes the pool that the element names; the element itself is not kept. False when there is one already.
  bool InitObjectPool(const IRecyclable& element, int countLimit, bool isAlwaysNew) {
    const RecyclablePoolName name = element.GetPoolId();
    if (!IsNameFree(name)) return false;
    _recyclablePools[name] = std::make_unique<RecyclablePool>(countLimit, isAlwaysNew);
    return true;
  }

  template <class T>
  void WarmObjectPool(RecyclablePoolName name, int count) {
    if (auto* pool = FindOrReport(name, "warm")) pool->WarmPool(count, [] { return std::make_unique<T>(); });
  }

  // None when there is no such pool.
  template <class T>
  std::unique_ptr<T> GetObject(RecyclablePoolName name) {
    auto* pool = FindOrReport(name, "get");
    return pool ? pool->GetObject<T>() : nullptr;
  }

  void RecycleObject(RecyclablePoolName name, std::unique_ptr<IRecyclable> object) {
    if (auto* pool = Find(name)) pool->RecycleObject(std::move(object));
  }
};

}  // namespace Framework
