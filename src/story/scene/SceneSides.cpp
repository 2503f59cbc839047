#include "story/scene/SceneSides.h"

#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"
#include "kit/background/TilePathHelper.h"
#include "story/core/files/MainStoryResource.h"
#include "uikit/screen/_Global.h"

namespace Story {

void SceneSides::OnStart() {
  const Engine::Vec2 canvas = UiKit::_Global::CanvasSize();
  const float pictureWidth =
      canvas.Y * MainStoryResource::OriginalTextureWidth / MainStoryResource::OriginalTextureHeight;
  if (canvas.X <= pictureWidth) return Owner()->SetActive(false);
  App::TilePathHelper::GetHomeBgSprite(
      Engine::Bind(this, [this](const std::string&, const Engine::Sprite::Ptr& picture) {
        Owner()->Get<Engine::SpriteView>()->SetSprite(picture);
      }));
}

}  // namespace Story
