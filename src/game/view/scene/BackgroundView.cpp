/*
 * Puts the level's background on the sprite view of its own node. A null picture leaves the
 * present one in place.
 */
#include "game/view/scene/BackgroundView.h"

#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"
#include "kit/background/TilePathHelper.h"

namespace GameView {

void BackgroundView::UpdateImage() {
  App::TilePathHelper::GetGameBgSprite(Bind(this, [this](const std::string&, const Engine::Sprite::Ptr& picture) {
    if (picture) Owner()->Get<Engine::SpriteView>()->SetSprite(picture);
  }));
}

}  // namespace GameView
