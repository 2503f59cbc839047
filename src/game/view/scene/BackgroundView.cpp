#include "game/view/scene/BackgroundView.h"

#include "app/kit/features/IStoryFeatures.h"
#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"

namespace GameView {

void BackgroundView::UpdateImage() {
  if (auto picture = Engine::Sprite::Find(App::IStoryFeatures::Current().GetGameBg())) {
    Owner()->Get<Engine::SpriteView>()->SetSprite(std::move(picture));
  }
}

}  // namespace GameView
