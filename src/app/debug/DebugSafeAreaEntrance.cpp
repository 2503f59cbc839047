/*
 * Toggles the safe area bars at a tap and stores the button's place when a drag ends.
 */
#include "app/debug/DebugSafeAreaEntrance.h"

#include "engine/device/StoredSettings.h"
#include "engine/scene/Node.h"

namespace App {

void DebugSafeAreaEntrance::OnTapped() { _safeArea->SetActive(!_safeArea->IsActive()); }

// Stores the anchored position, the same value that dragging changes, with one key for each axis.
void DebugSafeAreaEntrance::OnDropped() {
  Engine::StoredSettings::SetFloat("DebugSafeAreaEntrancePosX", Box().AnchoredPosition().X);
  Engine::StoredSettings::SetFloat("DebugSafeAreaEntrancePosY", Box().AnchoredPosition().Y);
}

void DebugSafeAreaEntrance::Describe(Engine::TypeBuilder<DebugSafeAreaEntrance>& type) {
  type.Members<&DebugSafeAreaEntrance::_safeArea>();
}

}  // namespace App
