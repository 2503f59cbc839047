/*
 * Blocks touches by counting requests: the mask is active while the count is above zero, so
 * overlapping callers don't uncover each other.
 */
#include "framework/popup/FullScreenClickMask.h"

#include <algorithm>

#include "engine/asset/Catalogue.h"
#include "foundation/threading/CoroutineUtil.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {

void FullScreenClickMask::OnCreated() {
  _mask = Engine::Catalogue::Create("framework/FullScreenClickMask", Owner());
  Refresh();
}

void FullScreenClickMask::Show() {
  ++_count;
  Refresh();
}

void FullScreenClickMask::Hide() {
  // Stops at zero, so that a surplus Hide can't cancel the next Show.
  _count = std::max(_count - 1, 0);
  Refresh();
}

void FullScreenClickMask::ShowFor(float seconds) {
  Show();
  // With calls for 1 and 3 seconds at once, the mask stays for 3.
  Foundation::CoroutineUtil::DispatchAfter(seconds, Bind(this, [this] { Hide(); }));  // one for each call
}

void FullScreenClickMask::Refresh() {
  if (!_mask) return;
  _mask->SetActive(_count > 0);
  _mask->SetLocalScale(LayoutControl::GetScreenSize() * 100);  // it outlives scenes, and with them the window's shape
}

}  // namespace Framework
