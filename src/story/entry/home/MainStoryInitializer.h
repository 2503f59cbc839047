#pragma once

#include "story/entry/home/EntranceIcon.h"

namespace Story {

// Shows the story's icon whenever the home page comes back.
class MainStoryInitializer : public Engine::Component {
 public:
  void OnStart() override { LoadBoxIcon(); }
  void OnEnabled() override { ActiveAction(); }
  static void Describe(Engine::TypeBuilder<MainStoryInitializer>& type);

 private:
  void ActiveAction();
  void LoadBoxIcon();  // of the chest that a finished scene gives

  Engine::Ref<EntranceIcon> _entranceIcon;
  bool _inited = false;
};

}  // namespace Story
