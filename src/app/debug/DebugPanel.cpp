/*
 * Gives debug panels what they share: reading a typed text, showing a short message and closing.
 */
#include "app/debug/DebugPanel.h"

#include "engine/input/TextField.h"
#include "engine/scene/Node.h"
#include "framework/tips/TipsManager.h"

namespace App {

// The row must exist and have a TextField at or below it, as neither result is checked.
const std::string& DebugPanel::Text(const char* row) const {
  return Owner()->Find(row)->GetInChildren<Engine::TextField>()->Text();
}

void DebugPanel::Toast(const std::string& text) { Framework::TipsManager::Instance()->ShowTips(text, 3); }

void DebugPanel::OnClickClose() { Owner()->SetActive(false); }

void DebugPanel::Describe(Engine::TypeBuilder<DebugPanel>& type) { type.Members<&DebugPanel::OnClickClose>(); }

}  // namespace App
