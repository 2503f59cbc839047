#pragma once

#include <algorithm>

#include "engine/scene/Node.h"
#include "framework/layout/LayoutControl.h"
#include "home/reward/AssetPopupParam.h"

namespace Home {

// Fits the reward popup to narrow screens, and to the story, whose world is smaller.
class CommonRewardAutoSize : public Engine::Component {
 public:
  static float GetScreenWidth() { return Framework::LayoutControl::GetScreenSize().X; }
  static float GetAutoSizeScale() { return std::min(GetScreenWidth() / Framework::LayoutControl::StandardWidth, 1.0f); }

  void AutoSize(AssetsPopupScene scene) {
    constexpr float StoryScale = 0.4f;
    Owner()->SetLocalScale(scene == AssetsPopupScene::MainStory ? StoryScale : GetAutoSizeScale());
  }

  void OnCreated() override { AutoSize(AssetsPopupScene::Home); }
  static void Describe(Engine::TypeBuilder<CommonRewardAutoSize>&) {}
};

}  // namespace Home
