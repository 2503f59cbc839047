/*
 * Helpers for the story's views and files: they shift pivots, locate boxes on the screen, fade
 * pictures and delete what was fetched for a scene.
 */
#include "story/core/StoryUtils.h"

#include <filesystem>
#include <vector>

#include "story/core/SceneData.h"
#include "uikit/helpers/TextureUtility.h"
#include "uikit/screen/LayoutInfoHelper.h"

namespace Story {

void StoryUtils::SetPivotAndPos(Engine::CanvasBox& box, Engine::Vec2 targetPivot) {
  const Engine::Vec2 way = targetPivot - box.Pivot();
  if (way.X * way.X + way.Y * way.Y < 9.99999944e-11f) return;
  // Worked out while the old pivot still holds. For a box of 100 by 50, going from pivot (0.5,
  // 0.5) to (0, 0) moves the position by (-50, -25), which makes up for the new pivot.
  const Engine::Vec2 place = box.AnchoredPosition() + way * box.Size();
  box.SetPivot(targetPivot);
  box.SetAnchoredPosition(place);
}

Engine::Vec2 StoryUtils::GetRectCenterScreenPos(const Engine::CanvasBox& itemRect) {
  return UiKit::LayoutInfoHelper::GetRectCenterScreenPos(itemRect);
}

void StoryUtils::ChangeTextureByFade(Engine::SpriteView& image, const Engine::Texture::Ptr& oldTexture,
                                     const Engine::Texture::Ptr& newTexture, float duration, Engine::Action complete) {
  UiKit::TextureUtility::ChangeTextureByFade(image, oldTexture, newTexture, duration, std::move(complete));
}

void StoryUtils::DeleteDiscardRes(const SceneData& scene) {
  const std::filesystem::path folder = std::filesystem::path(scene.AbPrefab.Path).parent_path();
  // The underscore keeps scene 10 from matching the files of scene 101.
  const std::string start = std::to_string(scene.Id()) + "_";
  std::error_code ignored;
  std::vector<std::filesystem::path> files;
  // A folder that cannot be opened gives an empty loop. The names are gathered first, as it is
  // unspecified how the iterator reacts to files removed during the walk.
  for (const auto& entry : std::filesystem::directory_iterator(folder, ignored)) {
    if (entry.path().filename().string().starts_with(start)) files.push_back(entry.path());
  }
  for (const auto& file : files) std::filesystem::remove(file, ignored);
}

}  // namespace Story
