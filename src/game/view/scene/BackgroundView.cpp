#include "game/view/scene/BackgroundView.h"

#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"
#include "kit/features/IStoryFeatures.h"

namespace GameView {

void BackgroundView::UpdateImage() {
  if (auto picture = Engine::Sprite::Find(App::IStoryFeatures::Current().GetGameBg())) {
    Owner()->Get<Engine::SpriteView>()->SetSprite(std::move(picture));
  }
}

}  // namespace GameView
