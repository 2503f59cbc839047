#include "framework/popup/FullScreenClickMask.h"

#include <algorithm>

#include "engine/asset/Catalogue.h"
#include "framework/layout/LayoutControl.h"

namespace Framework {

void FullScreenClickMask::OnCreated() {
  _mask = Engine::Catalogue::Create("framework/FullScreenClickMask", Owner());
  if (_mask) _mask->SetLocalScale(LayoutControl::GetScreenSize() * 100);
  Refresh();
}

void FullScreenClickMask::Show() {
  ++_count;
  Refresh();
}

void FullScreenClickMask::Hide() {
  _count = std::max(_count - 1, 0);
  Refresh();
}

void FullScreenClickMask::Refresh() {
  if (_mask) _mask->SetActive(_count > 0);
}

}  // namespace Framework
