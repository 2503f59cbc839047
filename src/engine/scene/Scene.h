#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Tracked.h"

namespace Engine {

class Node;

// Root nodes that come and go together.
class Scene final : public Tracked {
 public:
  const std::string& Name() const { return _name; }
  const std::vector<Node*>& Roots() const { return _roots; }
  Node* FindRoot(std::string_view name) const;
  // "Root/Child/Grandchild"; null when there is none.
  Node* Find(std::string_view path) const;

 private:
  friend class Node;
  friend class SceneLoader;
  friend class DrawOrder;

  Scene(std::string name, bool isLive) : _name(std::move(name)), _isLive(isLive) {}
  void GoLive();
  void End();

  std::string _name;
  std::vector<Node*> _roots;
  bool _isLive;  // its nodes may be active; not so while it is being built
};

}  // namespace Engine
