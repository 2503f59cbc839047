#pragma once

#include "engine/input/TextField.h"
#include "engine/text/TextView.h"

namespace Tools {

// The panel that loads and saves templates.
class Controls : public Engine::Component {
 public:
  void Init();
  static void Describe(Engine::TypeBuilder<Controls>& type);

 private:
  void LoadLocal();
  void LoadServer();
  void SaveTemplate();
  void ShowReleaseNote();

  Engine::Ref<Engine::TextView> _version;
  Engine::Ref<Engine::TextField> _templateId;
};

}  // namespace Tools
