#pragma once

#include <string>

#include "engine/draw/SpriteView.h"

namespace Home {

// The small picture of a reward box. Hidden while its box has none.
class CommonRewardBoxIconView : public Engine::Component {
 public:
  static constexpr const char* BoxSmallSprite = "reward_box_small";
  static constexpr const char* BoxInvertedImageSprite = "reward_box_inverted_image";

  // boxId: the asset.
  void UpdateSmallSprite(int boxId) { Show(boxId, BoxSmallSprite); }
  void UpdateInvertedSprite(int boxId) { Show(boxId, BoxInvertedImageSprite); }  // it is open

  static void Describe(Engine::TypeBuilder<CommonRewardBoxIconView>& type);

 private:
  void Show(int boxId, const std::string& picture);

  Engine::Ref<Engine::SpriteView> _boxSprite;
};

}  // namespace Home
