#pragma once

#include "engine/scene/Component.h"

namespace UiKit {

enum class SafeAreaAdapterLocation { Bottom = 0, Top = 1 };
const Engine::EnumNames<SafeAreaAdapterLocation>& NamesOf(SafeAreaAdapterLocation);

// Stretches a bar at an edge of the screen into the margin that the system covers there.
class SafeAreaAdapter : public Engine::Component {
 public:
  SafeAreaAdapterLocation location = SafeAreaAdapterLocation::Bottom;
  bool needReposition = true;

  void OnStart() override;
  static void Describe(Engine::TypeBuilder<SafeAreaAdapter>& type);
};

}  // namespace UiKit
