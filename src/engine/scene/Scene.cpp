/*
 * Finds nodes by root name or path, and wakes or ends all roots of a scene together.
 */
#include "engine/scene/Scene.h"

#include "engine/scene/Node.h"

namespace Engine {

Node* Scene::FindRoot(std::string_view name) const {
  for (Node* root : _roots) {
    if (root->Name() == name) return root;
  }
  return nullptr;
}

Node* Scene::Find(std::string_view path) const {
  const size_t slash = path.find('/');
  for (Node* root : _roots) {
    if (root->Name() != path.substr(0, slash)) continue;
    if (slash == std::string_view::npos) return root;
    // Roots may share a name, so when one lacks the rest of the path the next is tried.
    if (Node* found = root->Find(path.substr(slash + 1))) return found;
  }
  return nullptr;
}

void Scene::GoLive() {
  _isLive = true;
  std::vector<Component*> changed;
  for (Node* root : _roots) root->MarkActive(true, changed);
  Node::RunSwitched(changed, true);
}

void Scene::End() {
  // A copy, since DestroyNow() takes each root out of _roots.
  const auto roots = _roots;
  for (Node* root : roots) root->DestroyNow();
  EndLife();
}

}  // namespace Engine
