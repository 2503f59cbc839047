/*
 * Finds the sprite for a box's asset and picture name, and shows the object only when there is
 * one.
 */
#include "home/reward/CommonRewardBoxIconView.h"

#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "kit/assets/LoadAssetPath.h"

namespace Home {

void CommonRewardBoxIconView::Show(int boxId, const std::string& picture) {
  const std::string name = App::LoadAssetPath::GetAssetSpriteName(static_cast<Player::AssetEnum>(boxId), picture);
  const auto sprite = Engine::Sprite::Find("Common/" + name);
  if (sprite) {
    _boxSprite->SetSprite(sprite);
  } else {
    // Neither the view nor its object is gone, so it is the picture.
    Foundation::LogManager::LogFatal("CommonRewardBoxIconView is Destroy  : False False", nullptr, "CommonReward",
                                     Foundation::FatalLevel::P2);
  }
  // Set on every call, so a box with a picture brings back a view that an earlier one hid. While
  // hidden, the view keeps its former sprite.
  Owner()->SetActive(sprite != nullptr);
}

void CommonRewardBoxIconView::Describe(Engine::TypeBuilder<CommonRewardBoxIconView>& type) {
  type.Members<&CommonRewardBoxIconView::_boxSprite>();
}

}  // namespace Home
