#pragma once

#include <string>

#include "framework/data/pool/BaseRecyclablePool.h"
#include "framework/data/pool/RecyclablePoolRegistry.h"

namespace Framework {

// A pool of scene objects. It owns an inactive copy of their template and copies that.
//
// Scene is what the pools need of the drawing side, all static:
//   using Object = ...;                    // a handle, copyable, false when the object is none or gone
//   Object Keeper();                       // parked objects hang below it
//   Object Copy(Object original, Object parent);
//   void Move(Object object, Object parent);
//   void SetActive(Object object, bool isActive);
//   void Rename(Object object, std::string name);
//   void Destroy(Object object);
//   IRecyclable* ElementOf(Object object); // its pooled component, null when it has none
template <class Scene>
class RecyclableObjectPool : public BaseRecyclablePool<typename Scene::Object> {
 public:
  using Object = typename Scene::Object;

  RecyclableObjectPool(RecyclablePoolName name, const Object& source, int countLimit, bool isAlwaysNew)
      : BaseRecyclablePool<Object>(countLimit, isAlwaysNew), _originalObject(Scene::Copy(source, Scene::Keeper())) {
    Scene::Rename(_originalObject, ToText(name) + "_Original");
    Scene::SetActive(_originalObject, false);
  }
  ~RecyclableObjectPool() override {
    this->ClearPool();
    Scene::Destroy(_originalObject);
  }

  void Warm(int count) {
    this->WarmPool(count, [this] { return Scene::Copy(_originalObject, Scene::Keeper()); });
  }

  // Inactive: the caller places it first.
  Object GetGameObject(const Object& parent) {
    Object object = this->TakeParked();
    if (object) {
      Scene::Move(object, parent);
    } else {
      object = Scene::Copy(_originalObject, parent);
    }
    this->Fetch(object);
    return object;
  }

 protected:
  IRecyclable* ElementOf(const Object& object) override { return Scene::ElementOf(object); }
  void Park(Object& object) override {
    Scene::SetActive(object, false);
    Scene::Move(object, Scene::Keeper());
  }
  void Destroy(Object& object) override { Scene::Destroy(object); }

 private:
  Object _originalObject;
};

// The pools of scene objects by name.
template <class Scene>
class RecyclableObjectPools : public RecyclablePoolRegistry<RecyclableObjectPool<Scene>> {
 public:
  using Object = typename Scene::Object;

  // Makes the pool that the template's pooled component names, from a copy of the template. False when there is one
  // already or no such component.
  bool InitObjectPool(const Object& source, int countLimit, bool isAlwaysNew) {
    const IRecyclable* element = source ? Scene::ElementOf(source) : nullptr;
    if (!element) {
      ReportPoolFault("RecyclableManager pool original is not exist", "a template without a pooled component");
      return false;
    }
    const RecyclablePoolName name = element->GetPoolId();
    if (!this->IsNameFree(name)) return false;
    this->_recyclablePools[name] = std::make_unique<RecyclableObjectPool<Scene>>(name, source, countLimit, isAlwaysNew);
    return true;
  }

  void WarmObjectPool(RecyclablePoolName name, int count) {
    if (auto* pool = this->FindOrReport(name, "warm")) pool->Warm(count);
  }

  // None when there is no such pool.
  Object GetObject(RecyclablePoolName name, const Object& parent) {
    auto* pool = this->FindOrReport(name, "get");
    return pool ? pool->GetGameObject(parent) : Object{};
  }

  void RecycleObject(RecyclablePoolName name, const Object& object) {
    if (!object) return;
    if (auto* pool = this->Find(name)) {
      pool->RecycleObject(object);
    } else {
      Scene::Destroy(object);
    }
  }
};

}  // namespace Framework
