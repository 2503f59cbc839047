#include "engine/input/Input.h"

#include "engine/scene/DrawOrder.h"
#include "engine/scene/Drawn.h"
#include "engine/scene/Node.h"

namespace Engine {

namespace {
// Until the window's own: the design size.
Vec2 ToWorld(Vec2 pixel) { return (pixel - Vec2{585, 1266}) / 100; }
}  // namespace

Input& Input::Instance() {
  static Input& input = *new Input;
  return input;
}

Input::Input() = default;

std::vector<Node*> Input::HitTestAll(Vec2 pixel) {
  const Vec2 point = ToWorld(pixel);
  std::vector<Node*> hit;
  const auto& order = DrawOrder::Now();
  for (auto drawn = order.rbegin(); drawn != order.rend(); ++drawn) {
    Node* node = (*drawn)->Owner();
    if (node->GetInputLayer() == InputLayer::IgnoreRaycast || !(*drawn)->IsHit(point)) continue;
    if (std::find(hit.begin(), hit.end(), node) == hit.end()) hit.push_back(node);
  }
  return hit;
}

Node* Input::HitTest(Vec2 pixel) {
  const Vec2 point = ToWorld(pixel);
  const auto& order = DrawOrder::Now();
  for (auto drawn = order.rbegin(); drawn != order.rend(); ++drawn) {
    Node* node = (*drawn)->Owner();
    if (node->GetInputLayer() != InputLayer::IgnoreRaycast && (*drawn)->IsHit(point)) return node;
  }
  return nullptr;
}

void Input::Press(Vec2, int) {}
void Input::Move(Vec2, int) {}
void Input::Release(Vec2, int) {}
void Input::Type(std::string) {}
void Input::PressKey(Key, std::string) {}
int Input::TouchCount() const { return 0; }
Vec2 Input::TouchPosition(int) const { return {}; }
Vec2 Input::PointerPosition() const { return {}; }
void Input::StepFrame() {}

}  // namespace Engine
