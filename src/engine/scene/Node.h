#pragma once

#include <concepts>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Tracked.h"
#include "engine/scene/Component.h"
#include "engine/scene/Matrix2D.h"

namespace Engine {

class Scene;

// What touches may meet.
enum class InputLayer { Default = 0, IgnoreRaycast = 2 };
const EnumNames<InputLayer>& NamesOf(InputLayer);

// An object of the scene tree: a name, a place, its own active switch, components and children. The tree owns it;
// keep a Ref<Node> wherever it may be gone later.
class Node final : public Tracked {
 public:
  // Without a parent it becomes a root of the active scene.
  static Node* Create(std::string name, Node* parent = nullptr);
  Node* AddChild(std::string name) { return Create(std::move(name), this); }

  // A deep copy of this node, its components' described fields and all below. References inside the copied group
  // lead to the copies, others stay. The copy keeps the active switch and the local place. Without a parent it
  // becomes a root of the active scene.
  Node* Copy(Node* parent = nullptr) const;

  const std::string& Name() const { return _name; }
  void SetName(std::string name) { _name = std::move(name); }
  std::string Path() const;  // names from the root down, "Popup/Window/Title"

  // --- Tree
  Node* Parent() const { return _parent; }
  void SetParent(Node* parent, bool keepsWorldPlace = true);  // null: a root of the active scene
  const std::vector<Node*>& Children() const { return _children; }
  int ChildCount() const { return static_cast<int>(_children.size()); }
  Node* Child(int index) const { return _children[index]; }
  int SiblingIndex() const;
  void SetSiblingIndex(int index);  // later ones are drawn above earlier ones
  void SetFirstSibling() { SetSiblingIndex(0); }
  void SetLastSibling();
  bool IsBelow(const Node* other) const;  // or other itself
  // Makes it a root that stays when other scenes are loaded.
  void Keep();

  // Below this node, inactive ones included: "Viewport/Content". Null when there is none.
  Node* Find(std::string_view path) const;

  // --- Activity: setting it switches the whole subtree before it returns.
  bool IsActive() const { return _isActive; }
  bool ActiveInTree() const { return _isActiveInTree; }
  void SetActive(bool isActive);

  InputLayer GetInputLayer() const { return _inputLayer; }
  void SetInputLayer(InputLayer layer) { _inputLayer = layer; }

  // --- Place. Rotations in degrees, anticlockwise; the local one may pass a full turn.
  Vec2 LocalPosition() const { return _position; }
  void SetLocalPosition(Vec2 position);
  float LocalRotation() const { return _rotation; }
  void SetLocalRotation(float degrees);
  Vec2 LocalScale() const { return _scale; }
  void SetLocalScale(Vec2 scale);
  void SetLocalScale(float scale) { SetLocalScale({scale, scale}); }

  Vec2 WorldPosition() const { return World().Origin; }
  void SetWorldPosition(Vec2 position);
  float WorldRotation() const;
  Vec2 WorldScale() const;

  const Matrix2D& World() const;  // from local points to world points
  Vec2 ToWorld(Vec2 localPoint) const { return World().Apply(localPoint); }
  Vec2 ToLocal(Vec2 worldPoint) const { return World().Inverse().Apply(worldPoint); }

  // --- Components. T may be the class, a base class or an interface. Those of inactive nodes are found as well,
  // except by the calls with a switch for it.
  template <std::derived_from<Component> T>
  T* AddComponent() {
    T* component = new T;
    Attach(component, ComponentClass::Of<T>());
    return component;
  }
  Component* AddComponent(const ComponentClass& type);
  const std::vector<Component*>& Components() const { return _components; }

  template <class T>
  T* Get() const;
  template <class T>
  T* GetOrAdd() {
    T* found = Get<T>();
    return found ? found : AddComponent<T>();
  }
  template <class T>
  std::vector<T*> GetAll() const;
  // Here and below, in tree order: the first one, and all of them.
  template <class T>
  T* GetInChildren(bool includesInactive = false) const;
  template <class T>
  std::vector<T*> GetAllInChildren(bool includesInactive = false) const;
  // Here and upwards.
  template <class T>
  T* GetInParent() const;

  void Destroy();  // with all below, at the end of the frame
  void DestroyNow();

 private:
  friend class Component;
  friend class ComponentLoop;
  friend class Scene;
  friend class SceneLoader;
  friend struct CopiedGroup;

  explicit Node(std::string name) : _name(std::move(name)) {}
  ~Node() override;

  template <class T>
  static T* As(Component* component);
  template <class T>
  void Collect(std::vector<T*>& found, bool includesInactive) const;

  void Attach(Component* component, const ComponentClass& type);
  void Place(Node* parent, Scene* scene);  // changes lists and links only
  std::vector<Node*>& Siblings() const;
  bool IsParentActive() const;
  void SyncActive();  // brings the subtree in line with its switches and its parent
  void MarkActive(bool isParentActive, std::vector<Component*>& changed);
  static void RunSwitched(const std::vector<Component*>& changed, bool isActive);
  void MarkMoved();
  void MarkGone();
  void End();
  Node* CopyShape(std::vector<const Component*>& copied) const;
  void ForgetCopies() const;

  RoutineHandle StartRoutine(Component* component, Routine routine);
  void StopRoutines(const Component* component);

  std::string _name;
  Node* _parent = nullptr;
  Scene* _scene = nullptr;  // of roots only
  std::vector<Node*> _children;
  std::vector<Component*> _components;
  struct OwnedRoutine {
    const Component* By;
    RoutineHandle Handle;
  };
  std::vector<OwnedRoutine> _routines;

  Vec2 _position;
  Vec2 _scale{1, 1};
  float _rotation = 0;
  InputLayer _inputLayer = InputLayer::Default;
  bool _isActive = true;
  bool _isActiveInTree = false;
  bool _isGone = false;
  mutable bool _isWorldKnown = false;  // when not, it is unknown for all below as well
  mutable Matrix2D _world;
  mutable Node* _copy = nullptr;  // while it is being copied
};

template <class T>
T* Node::As(Component* component) {
  if constexpr (std::derived_from<T, Component> && !std::is_abstract_v<T>) {
    if (&component->Class() == &ComponentClass::Of<T>()) return static_cast<T*>(component);
    if constexpr (std::is_final_v<T>) return nullptr;
  }
  return dynamic_cast<T*>(component);
}

template <class T>
T* Node::Get() const {
  for (Component* component : _components) {
    if (T* found = As<T>(component)) return found;
  }
  return nullptr;
}

template <class T>
std::vector<T*> Node::GetAll() const {
  std::vector<T*> all;
  for (Component* component : _components) {
    if (T* found = As<T>(component)) all.push_back(found);
  }
  return all;
}

template <class T>
T* Node::GetInChildren(bool includesInactive) const {
  if (!includesInactive && !_isActiveInTree) return nullptr;
  if (T* found = Get<T>()) return found;
  for (const Node* child : _children) {
    if (T* found = child->GetInChildren<T>(includesInactive)) return found;
  }
  return nullptr;
}

template <class T>
std::vector<T*> Node::GetAllInChildren(bool includesInactive) const {
  std::vector<T*> found;
  Collect(found, includesInactive);
  return found;
}

template <class T>
void Node::Collect(std::vector<T*>& found, bool includesInactive) const {
  if (!includesInactive && !_isActiveInTree) return;
  for (Component* component : _components) {
    if (T* each = As<T>(component)) found.push_back(each);
  }
  for (const Node* child : _children) child->Collect(found, includesInactive);
}

template <class T>
T* Node::GetInParent() const {
  for (const Node* node = this; node; node = node->_parent) {
    if (T* found = node->Get<T>()) return found;
  }
  return nullptr;
}

}  // namespace Engine
