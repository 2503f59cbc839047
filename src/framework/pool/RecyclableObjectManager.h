#pragma once

#include "engine/scene/Node.h"
#include "framework/data/pool/RecyclableObjectPools.h"
#include "framework/pool/RecyclableMono.h"

namespace Framework {

// How the pools handle nodes of the scene tree.
struct PooledNodes {
  using Object = Engine::Ref<Engine::Node>;

  static Object Keeper();  // an inactive node that outlives scenes
  static Object Copy(const Object& original, const Object& parent) { return original->Copy(parent.Get()); }
  static void Move(const Object& object, const Object& parent) { object->SetParent(parent.Get(), false); }
  static void SetActive(const Object& object, bool isActive) { object->SetActive(isActive); }
  static void Rename(const Object& object, std::string name) { object->SetName(std::move(name)); }
  static void Destroy(const Object& object);
  static IRecyclable* ElementOf(const Object& object) { return object ? object->Get<IRecyclable>() : nullptr; }
};

// The pools of views, by name:
//   auto* tile = RecyclableObjectManager::Instance().GetView<TileView>(RecyclablePoolName::TileViewPool, board);
class RecyclableObjectManager : public RecyclableObjectPools<PooledNodes> {
 public:
  static RecyclableObjectManager& Instance();

  // A view, active below the parent; null when there is no such pool or it holds other views.
  template <class View>
  View* GetView(RecyclablePoolName name, Engine::Node* parent) {
    const Object object = GetObject(name, parent);
    if (!object) return nullptr;
    object->SetActive(true);
    return object->Get<View>();
  }

  void Recycle(const RecyclableMono& view);
};

}  // namespace Framework
