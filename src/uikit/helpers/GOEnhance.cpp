/*
 * Wraps node calls so that callers may pass null. The overloads for components first find the node
 * through NodeOf, which turns a null component into a null node for the same checks. Both ways of
 * setting a parent share Put, and only the one for nodes goes on to the scale and the canvas.
 */
#include "uikit/helpers/GOEnhance.h"

#include "engine/draw/CanvasBox.h"
#include "engine/input/BoxArea.h"
#include "uikit/screen/CanvasController.h"

namespace UiKit {

using Engine::Component;
using Engine::Node;

namespace {

Node* NodeOf(Component* component) { return component ? component->Owner() : nullptr; }

void Put(Node* node, Node* parent) {
  node->SetParent(parent, false);
  GOEnhance::ResetPos(node);
  // Comes after the move, so that the box meets its new parent with the place already reset.
  if (auto* box = node->Get<Engine::CanvasBox>()) box->NoticeParent();
}

}  // namespace

bool GOEnhance::SetActive(Node* node, bool isActive) {
  if (node) node->SetActive(isActive);
  // Tells whether there was a node, not whether its state changed.
  return node != nullptr;
}

bool GOEnhance::SetActive(Component* component, bool isActive) { return SetActive(NodeOf(component), isActive); }

bool GOEnhance::SetParent(Node* node, Node* parent) {
  if (!node || !parent) return false;
  Put(node, parent);
  node->SetLocalScale(1);
  // Needs the node under its new parent already, so it follows Put.
  CanvasController::UpdateCanvasWhenReplacingParent(node, parent);
  return true;
}

bool GOEnhance::SetParent(Component* component, Node* parent) {
  Node* node = NodeOf(component);
  if (!node || !parent) return false;
  Put(node, parent);
  return true;
}

void GOEnhance::ResetPos(Node* node) {
  if (!node) return;
  node->SetLocalPosition({});
  node->SetLocalRotation(0);
}

void GOEnhance::SetClickAble(Node* node, bool isClickAble) {
  if (!node) return;
  // Switching on reaches every area found, also one that had been switched off by itself.
  for (auto* area : node->GetAllInChildren<Engine::BoxArea>()) area->SetEnabled(isClickAble);
}

void GOEnhance::SetClickAble(Component* component, bool isClickAble) { SetClickAble(NodeOf(component), isClickAble); }

// Null gives an empty text, not a lone "/".
std::string GOEnhance::GetFullName(const Node* node) { return node ? "/" + node->Path() : std::string(); }

Node* GOEnhance::CreateDontDestroy(std::string name) {
  // An empty name becomes "Object", so the node is never nameless.
  Node* node = Node::Create(name.empty() ? "Object" : std::move(name));
  node->Keep();
  return node;
}

}  // namespace UiKit
