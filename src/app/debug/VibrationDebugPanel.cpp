/*
 * Lets a tester pick the weak and the strong vibration from two dropdowns, play them and send two
 * sample notifications. Both dropdowns list the same presets, and a position in Presets() is the
 * index that they report. Picks go straight to VibrationUtil, from where the test buttons read
 * them back, so the panel holds no choice of its own.
 */
#include "app/debug/VibrationDebugPanel.h"

#include <algorithm>

#include "app/push/LocalPushHandler.h"
#include "foundation/log/LogManager.h"
#include "framework/vibration/VibrationManager.h"
#include "framework/vibration/VibrationUtil.h"

namespace App {

using Foundation::DateTime;
using Foundation::LogManager;
using Framework::VibrationManager;
using Framework::VibrationPresetType;
using Framework::VibrationUtil;

namespace {

// Pairs the text of a dropdown row with the value that it stands for.
struct Preset {
  std::string Name;
  VibrationPresetType Type;
};

// None, which is -1, comes last.
const std::vector<Preset>& Presets() {
  // Built at the first call and unchanged afterwards. The handlers look options up by position, so
  // the order must stay the one that Names() gave to the dropdowns.
  static const auto presets = [] {
    std::vector<Preset> sorted;
    for (const auto& [name, type] : NamesOf(VibrationPresetType::None)) sorted.push_back({name, type});
    // As an unsigned number -1 becomes the largest there is, which puts it behind 0, 1 and 2.
    std::ranges::sort(sorted, {}, [](const Preset& preset) { return static_cast<unsigned>(preset.Type); });
    return sorted;
  }();
  return presets;
}

std::vector<std::string> Names() {
  std::vector<std::string> names;
  for (const Preset& preset : Presets()) names.push_back(preset.Name);
  return names;
}

}  // namespace

void VibrationDebugPanel::OnCreated() {
  _weakDropdown->SetOptions(Names());
  _strongDropdown->SetOptions(Names());
  // The order matters: the options must be there before one is chosen, and Chosen is still unset,
  // so showing the present types neither logs them nor sets them again.
  Choose(*_weakDropdown, VibrationUtil::GetWeakType());
  Choose(*_strongDropdown, VibrationUtil::GetStrongType());
  _weakDropdown->Chosen = [](int index) {
    // The reference stays valid, since the presets are static; the handler needs nothing from the
    // panel.
    const Preset& preset = Presets()[static_cast<size_t>(index)];
    LogManager::LogInfo("VibrationDebugPanel you choose weakType: " + preset.Name);
    VibrationUtil::SetWeakPresetType(preset.Type);
  };
  _strongDropdown->Chosen = [](int index) {
    const Preset& preset = Presets()[static_cast<size_t>(index)];
    LogManager::LogInfo("VibrationDebugPanel you choose strongType: " + preset.Name);
    VibrationUtil::SetStrongPresetType(preset.Type);
  };
}

void VibrationDebugPanel::Choose(Dropdown& list, VibrationPresetType type) {
  // Turns a type into its row. A type that is not among the presets leaves the first option in the
  // caption, where SetOptions put it.
  const auto found = std::ranges::find(Presets(), type, &Preset::Type);
  if (found != Presets().end()) list.Choose(static_cast<int>(found - Presets().begin()));
}

// Reads the type at the tap, so a pick made just before is the one that plays.
void VibrationDebugPanel::OnTestWeak() { VibrationManager::Instance().PlayVibration(VibrationUtil::GetWeakType()); }
void VibrationDebugPanel::OnTestStrong() { VibrationManager::Instance().PlayVibration(VibrationUtil::GetStrongType()); }

void VibrationDebugPanel::OnPush1() {
  LocalPushHandler::SendNotification("Cookie Reminder 2 minutes", "Remember to make more cookies!",
                                     DateTime::Now().AddSeconds(30), "10001|Common|00:00");
}

void VibrationDebugPanel::OnPush2() {
  LocalPushHandler::SendNotification("Cookie Reminder second day", "Remember to make more cookies!",
                                     DateTime::Now().AddDays(1), "10002|Life|12:00");
}

void VibrationDebugPanel::Describe(Engine::TypeBuilder<VibrationDebugPanel>& type) {
  using T = VibrationDebugPanel;
  type.Base<DebugPanel>();
  type.Members<&T::_weakDropdown, &T::_strongDropdown, &T::OnTestWeak, &T::OnTestStrong, &T::OnPush1, &T::OnPush2>();
}

}  // namespace App
