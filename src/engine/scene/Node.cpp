/*
 * Keeps a tree of nodes and what follows from it: who is active, where each node stands and which
 * components run. A change of parent or switch ends in SyncActive(), which marks the whole subtree
 * first and only then runs hooks, as these may change the tree again. World matrices are worked
 * out on demand and dropped by MarkMoved(). DestroyNow() marks, switches off, ends and unlinks a
 * subtree, then leaves it to ComponentLoop. Copy() builds the whole shape of the new subtree
 * before it fills in any described field.
 */
#include "engine/scene/Node.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/scene/ComponentLoop.h"
#include "engine/scene/DrawOrder.h"
#include "engine/scene/Scene.h"
#include "engine/scene/SceneLoader.h"

namespace Engine {

const EnumNames<InputLayer>& NamesOf(InputLayer) {
  static const EnumNames<InputLayer> names{{"Default", InputLayer::Default},
                                           {"Ignore Raycast", InputLayer::IgnoreRaycast}};
  return names;
}

Node* Node::Create(std::string name, Node* parent) {
  Node* node = new Node(std::move(name));
  // The links come first, because SyncActive() reads the parent or the scene to decide whether the
  // node is active.
  node->Place(parent, parent ? nullptr : SceneLoader::Target());
  node->SyncActive();
  return node;
}

Node::~Node() {
  for (Component* component : _components) delete component;
  for (Node* child : _children) delete child;
}

std::string Node::Path() const { return _parent ? _parent->Path() + "/" + _name : _name; }

// --- Tree

std::vector<Node*>& Node::Siblings() const { return _parent ? _parent->_children : _scene->_roots; }

void Node::Place(Node* parent, Scene* scene) {
  // Siblings() goes by the old links, so the node must leave its list before they change. A new
  // node has neither link and is in no list yet.
  if (_parent || _scene) std::erase(Siblings(), this);
  _parent = parent;
  _scene = scene;
  Siblings().push_back(this);
  if (_isActiveInTree) DrawOrder::Change();
}

void Node::SetParent(Node* parent, bool keepsWorldPlace) {
  // The present parent is refused, so the sibling order stays. Null is let through even for a
  // root, which then goes to the end of the target scene's roots.
  if (_isGone || (parent && (parent == _parent || parent->_isGone))) return;
  if (parent && parent->IsBelow(this)) {
    Log::Error(Path() + " cannot move below itself");
    return;
  }
  // Read before Place(), since afterwards these would be worked out through the new parent.
  const Vec2 position = WorldPosition();
  const float rotation = WorldRotation();
  const Vec2 scale = WorldScale();
  Place(parent, parent ? nullptr : SceneLoader::Target());
  MarkMoved();
  if (keepsWorldPlace) {
    const Vec2 outer = parent ? parent->WorldScale() : Vec2{1, 1};
    // The fields are set without another MarkMoved(): the cached matrix was dropped above, and
    // nothing in between asks this node for World().
    _position = parent ? parent->ToLocal(position) : position;
    _rotation = rotation - (parent ? parent->WorldRotation() : 0);
    // World scale 2 below a parent of world scale 4 gives a local 0.5. Where the parent's scale is
    // 0 no factor can restore the size, and the local scale stays as it was.
    _scale = {outer.X != 0 ? scale.X / outer.X : _scale.X, outer.Y != 0 ? scale.Y / outer.Y : _scale.Y};
  }
  SyncActive();
}

int Node::SiblingIndex() const {
  const auto& siblings = Siblings();
  return static_cast<int>(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void Node::SetSiblingIndex(int index) {
  auto& siblings = Siblings();
  const int from = SiblingIndex();
  // The index counts in the finished list: moving A to 2 in A, B, C leaves B, C after the erase,
  // and the insert at 2 gives B, C, A. Values out of range end up at the nearer end.
  const int to = std::clamp(index, 0, static_cast<int>(siblings.size()) - 1);
  if (from == to) return;
  siblings.erase(siblings.begin() + from);
  siblings.insert(siblings.begin() + to, this);
  if (_isActiveInTree) DrawOrder::Change();
}

void Node::SetLastSibling() { SetSiblingIndex(static_cast<int>(Siblings().size()) - 1); }

bool Node::IsBelow(const Node* other) const {
  for (const Node* node = this; node; node = node->_parent) {
    if (node == other) return true;
  }
  return false;
}

void Node::Keep() {
  // A node below others cannot stay alone: the whole tree that it belongs to moves to the kept
  // scene.
  Node* root = this;
  while (root->_parent) root = root->_parent;
  root->Place(nullptr, SceneLoader::Kept());
  root->SyncActive();
}

Node* Node::Find(std::string_view path) const {
  const size_t slash = path.find('/');
  const std::string_view first = path.substr(0, slash);
  for (Node* child : _children) {
    if (child->_name != first) continue;
    if (slash == std::string_view::npos) return child;
    // Siblings may share a name. If the first "A" has no "B" below it, "A/B" goes on to the next
    // "A".
    if (Node* found = child->Find(path.substr(slash + 1))) return found;
  }
  return nullptr;
}

// --- Activity

void Node::SetActive(bool isActive) {
  if (_isActive == isActive) return;
  _isActive = isActive;
  SyncActive();
}

// A root without a scene, or in one that is not live yet, counts as having an inactive parent.
// That keeps scenes asleep while they are built.
bool Node::IsParentActive() const { return _parent ? _parent->_isActiveInTree : _scene && _scene->_isLive; }

void Node::SyncActive() {
  std::vector<Component*> changed;
  MarkActive(IsParentActive(), changed);
  RunSwitched(changed, _isActiveInTree);
}

void Node::MarkActive(bool isParentActive, std::vector<Component*>& changed) {
  // _isGone takes part so that DestroyNow() can switch a subtree off through the same path as
  // SetActive().
  const bool isActive = _isActive && isParentActive && !_isGone;
  if (isActive == _isActiveInTree) return;  // then so are all below
  _isActiveInTree = isActive;
  changed.insert(changed.end(), _components.begin(), _components.end());
  for (Node* child : _children) child->MarkActive(isActive, changed);
}

// Every node knows its state before the first hook runs. Hooks may switch, move and destroy any of them; each
// component then looks at how things stand by its turn.
void Node::RunSwitched(const std::vector<Component*>& changed, bool isActive) {
  if (isActive) {
    // This loop is complete before the first SyncRunning(), so a component that starts running
    // finds the others of its batch already past Create().
    for (Component* component : changed) component->Create();
  } else {
    for (Component* component : changed) component->StopRoutines();
  }
  for (Component* component : changed) component->SyncRunning();
}

// --- Place

void Node::MarkMoved() {
  // An early way out that rests on World(): a node becomes known only after its parent has, so
  // below an unknown node there is nothing left to drop.
  if (!_isWorldKnown) return;
  _isWorldKnown = false;
  for (Node* child : _children) child->MarkMoved();
}

void Node::SetLocalPosition(Vec2 position) {
  _position = position;
  MarkMoved();
}

void Node::SetLocalRotation(float degrees) {
  _rotation = degrees;
  MarkMoved();
}

void Node::SetLocalScale(Vec2 scale) {
  _scale = scale;
  MarkMoved();
}

void Node::SetWorldPosition(Vec2 position) { SetLocalPosition(_parent ? _parent->ToLocal(position) : position); }

float Node::WorldRotation() const { return _rotation + (_parent ? _parent->WorldRotation() : 0); }

Vec2 Node::WorldScale() const { return _parent ? _parent->WorldScale() * _scale : _scale; }

const Matrix2D& Node::World() const {
  if (!_isWorldKnown) {
    _world = Matrix2D::Of(_position, _rotation, _scale);
    // Asking the parent makes all nodes above known as well, which MarkMoved() relies on. The
    // parent's matrix stands on the left, so it is applied after the local one.
    if (_parent) _world = _parent->World() * _world;
    _isWorldKnown = true;
  }
  return _world;
}

// --- Components

Component* Node::AddComponent(const ComponentClass& type) {
  Component* component = type.Make();
  Attach(component, type);
  return component;
}

void Node::Attach(Component* component, const ComponentClass& type) {
  // Owner and class are set before Create(), so that code run from there can already ask for its
  // node.
  component->_owner = this;
  component->_class = &type;
  _components.push_back(component);
  component->Create();
  component->SyncRunning();
}

RoutineHandle Node::StartRoutine(Component* component, Routine routine) {
  // Routines that ended by themselves are dropped here, whenever another one starts, so the list
  // does not grow with each start.
  std::erase_if(_routines, [](const OwnedRoutine& each) { return !each.Handle.IsRunning(); });
  RoutineHandle handle =
      RoutineRunner::Shared().Start(std::move(routine), "routine of " + component->Class().Name + " on " + _name);
  // Its first stretch may have switched the node off.
  if (!_isActiveInTree || component->_isGone) {
    // During that stretch the routine was not in _routines yet, so StopRoutines() could not reach
    // it.
    handle.Stop();
  } else if (handle.IsRunning()) {
    _routines.push_back({component, handle});
  }
  return handle;
}

void Node::StopRoutines(const Component* component) {
  if (_routines.empty()) return;
  // The handles leave the list before any of them is stopped, so that whatever runs during Stop()
  // may start or stop routines without upsetting the loop.
  std::vector<RoutineHandle> stopped;
  std::erase_if(_routines, [&](const OwnedRoutine& each) {
    if (each.By != component) return false;
    stopped.push_back(each.Handle);
    return true;
  });
  for (const RoutineHandle& handle : stopped) handle.Stop();
}

// --- End

void Node::Destroy() { ComponentLoop::Instance().EndLater(this); }

void Node::DestroyNow() {
  if (_isGone) return;
  // The order matters: with the whole subtree marked, SyncActive() finds it inactive and stops
  // what runs, and End() comes after that. The node stays in its parent's list until the hooks are
  // through, so they can still walk the tree.
  MarkGone();
  SyncActive();
  End();
  std::erase(Siblings(), this);
  ComponentLoop::Instance().Bury(this);
}

void Node::MarkGone() {
  _isGone = true;
  for (Node* child : _children) child->MarkGone();
}

void Node::End() {
  _isGone = true;  // children that a hook has added meanwhile
  // A copy, because a hook may add components and so move the storage of _components.
  const auto components = _components;
  for (Component* component : components) {
    // Marks and asks in one step, so a component that is already gone is not ended twice.
    if (std::exchange(component->_isGone, true)) continue;
    component->End();
  }
  // Goes by index and asks for the size each time, so children added by hooks during the loop are
  // ended too.
  for (size_t i = 0; i < _children.size(); ++i) _children[i]->End();
  EndLife();
}

// --- Copies

struct CopiedGroup : CopyMap {
  Tracked* CopyOf(Tracked* original) const override {
    // _copy is set only inside the group being copied, so a reference that leads out of it comes
    // back unchanged.
    if (auto* node = dynamic_cast<Node*>(original)) return node->_copy ? node->_copy : node;
    auto* component = dynamic_cast<Component*>(original);
    return component && component->_copy ? component->_copy : original;
  }
};

Node* Node::Copy(Node* parent) const {
  std::vector<const Component*> copied;
  // All twins exist before the first field is copied. A component may therefore refer to a node
  // further down the tree and still get its copy.
  Node* copy = CopyShape(copied);
  for (const Component* component : copied) {
    const ComponentClass& type = *component->_class;
    void* from = type.Self(const_cast<Component*>(component));
    void* to = type.Self(component->_copy);
    Guarded("copy of " + type.Name, [&] {
      for (const MemberInfo& member : type.Description().Members) member.Copy(from, to, CopiedGroup());
    });
  }
  // Cleared before SyncActive() runs hooks: one that copies something itself must not meet marks
  // from this copy.
  ForgetCopies();
  copy->Place(parent, parent ? nullptr : SceneLoader::Target());
  copy->SyncActive();
  return copy;
}

Node* Node::CopyShape(std::vector<const Component*>& copied) const {
  Node* copy = new Node(_name);
  _copy = copy;
  copy->_position = _position;
  copy->_rotation = _rotation;
  copy->_scale = _scale;
  copy->_inputLayer = _inputLayer;
  copy->_isActive = _isActive;
  copy->_components.reserve(_components.size());
  for (const Component* component : _components) {
    Component* twin = component->_class->Make();
    component->_copy = twin;
    twin->_owner = copy;
    twin->_class = component->_class;
    twin->_id = component->_id;
    twin->_isEnabled = component->_isEnabled;
    copy->_components.push_back(twin);
    copied.push_back(component);
  }
  copy->_children.reserve(_children.size());
  for (const Node* child : _children) {
    Node* twin = child->CopyShape(copied);
    // Linked directly, without Place(): the copy is inactive until Copy() has placed it, so
    // neither draw order nor activity needs an update here.
    twin->_parent = copy;
    copy->_children.push_back(twin);
  }
  return copy;
}

void Node::ForgetCopies() const {
  _copy = nullptr;
  for (const Component* component : _components) component->_copy = nullptr;
  for (const Node* child : _children) child->ForgetCopies();
}

}  // namespace Engine
