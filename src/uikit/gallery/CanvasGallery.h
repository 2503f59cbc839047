#pragma once

#include "engine/scene/Node.h"

namespace UiKit {

// The second screen of the widgets' gallery. Each child of Sections is a page of its own, with a tab named after it.
class CanvasGallery : public Engine::Component {
 public:
  void OnStart() override;
  static void Describe(Engine::TypeBuilder<CanvasGallery>& type);

 private:
  void Show(const Engine::Node* section);
  void OnBackClicked();

  Engine::Ref<Engine::Node> _sections;
  Engine::Ref<Engine::Node> _tab;
};

}  // namespace UiKit
