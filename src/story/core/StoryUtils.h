#pragma once

#include "engine/base/Delegate.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/SpriteView.h"

namespace Story {

class SceneData;

class StoryUtils {
 public:
  // Moves the pivot, but not the box.
  static void SetPivotAndPos(Engine::CanvasBox& box, Engine::Vec2 targetPivot);

  // The middle of the box in pixels of the screen.
  static Engine::Vec2 GetRectCenterScreenPos(const Engine::CanvasBox& itemRect);

  // The one picture turns into the other; then the image shows it plainly.
  static void ChangeTextureByFade(Engine::SpriteView& image, const Engine::Texture::Ptr& oldTexture,
                                  const Engine::Texture::Ptr& newTexture, float duration, Engine::Action complete);

  // All that was fetched for the scene.
  static void DeleteDiscardRes(const SceneData& scene);
};

}  // namespace Story
