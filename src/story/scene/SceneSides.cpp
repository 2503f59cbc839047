/*
 * Compares the canvas on each late update with the width of the scene's picture at full canvas
 * height, and shows this sprite only when the canvas is wider.
 */
#include "story/scene/SceneSides.h"

#include <utility>

#include "engine/draw/SpriteView.h"
#include "engine/scene/Node.h"
#include "kit/background/TilePathHelper.h"
#include "story/core/files/MainStoryResource.h"
#include "uikit/screen/_Global.h"

namespace Story {

void SceneSides::OnLateUpdate() {
  const Engine::Vec2 canvas = UiKit::_Global::CanvasSize();
  const float pictureWidth =
      canvas.Y * MainStoryResource::OriginalTextureWidth / MainStoryResource::OriginalTextureHeight;
  const bool isSeen = canvas.X > pictureWidth;
  Owner()->Get<Engine::SpriteView>()->SetEnabled(isSeen);
  // The flag is set with the first request, not its answer, so later frames do not ask again; a
  // narrow window never sets it.
  if (!isSeen || std::exchange(_hasPicture, true)) return;
  App::TilePathHelper::GetHomeBgSprite(
      Engine::Bind(this, [this](const std::string&, const Engine::Sprite::Ptr& picture) {
        Owner()->Get<Engine::SpriteView>()->SetSprite(picture);
      }));
}

}  // namespace Story
