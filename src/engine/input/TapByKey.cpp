/*
 * While enabled, turns one named key into a press and a release at the middle of the component's
 * own object, as if a finger had tapped there.
 */
#include "engine/input/TapByKey.h"

#include "engine/draw/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "engine/script/Things.h"

namespace Engine {

namespace {
constexpr int KeyFinger = 17;  // after those of the window
}

void TapByKey::OnEnabled() { Input::Instance().KeyPressed.Add(Bind(this, &TapByKey::TakeKey)); }
void TapByKey::OnDisabled() { Input::Instance().KeyPressed.Remove(Bind(this, &TapByKey::TakeKey)); }

void TapByKey::TakeKey(const std::string& key) {
  const Vec2 point = Things::Middle(*Owner());
  // Any answer from Obstacle drops the key. Names are compared exactly, so "escape" is not
  // "Escape".
  if (key != Key || !Things::Obstacle(*Owner(), point).empty()) return;
  const Vec2 pixel = Screen::Instance().ToPixels(point);
  Input::Instance().Press(pixel, KeyFinger);
  Input::Instance().Release(pixel, KeyFinger);
}

void TapByKey::Describe(TypeBuilder<TapByKey>& type) { type.Members<&TapByKey::Key>(); }

}  // namespace Engine
