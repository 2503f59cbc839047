#pragma once

#include "app/debug/DraggedButton.h"

namespace App {

// Shows and hides the bars over what the screen's corners and cameras take.
class DebugSafeAreaEntrance : public DraggedButton {
 public:
  static void Describe(Engine::TypeBuilder<DebugSafeAreaEntrance>& type);

 protected:
  void OnTapped() override;
  void OnDropped() override;

 private:
  Engine::Ref<Engine::Node> _safeArea;
};

}  // namespace App
