/*
 * Gives the pools their place in the scene tree and finds the way back into them for a view.
 */
#include "framework/pool/RecyclableObjectManager.h"

namespace Framework {

PooledNodes::Object PooledNodes::Keeper() {
  static Object keeper;
  // Made on first use, and again if the reference has become empty.
  if (!keeper) {
    keeper = Engine::Node::Create("Pools");
    keeper->Keep();
    keeper->SetActive(false);
  }
  return keeper;
}

void PooledNodes::Destroy(const Object& object) {
  if (object) object->Destroy();
}

RecyclableObjectManager& RecyclableObjectManager::Instance() {
  static auto* manager = new RecyclableObjectManager;  // its nodes go with the tree
  return *manager;
}

void RecyclableObjectManager::Recycle(const RecyclableMono& view) { RecycleObject(view.GetPoolId(), view.Owner()); }

}  // namespace Framework
