#pragma once

#include <vector>

#include "engine/draw/SpriteView.h"
#include "home/reward/AssetPopupParam.h"

namespace Home {

// Lets a reward box fly from the screen behind the popup to the place where it opens. Touches wait meanwhile.
class FlyRewardBoxView : public Engine::Component {
 public:
  void PlayFlyBoxAnimation(const AssetPopupParam& param, Engine::Action onEndFlyBox);

  Engine::Node& GetFlyBoxAsg(BoxFlyType type) const { return *_asgList.at(static_cast<size_t>(type)); }

  static void Describe(Engine::TypeBuilder<FlyRewardBoxView>& type);

 private:
  void SetFullCoverActive(bool isActive);

  Engine::Ref<Engine::SpriteView> _fullCover;
  std::vector<Engine::Ref<Engine::Node>> _asgList;  // a box with its flight, for each BoxFlyType
};

}  // namespace Home
