/*
 * Draws images into textures of their own and puts effect materials on them. GetCropTex paints a
 * temporary copy off screen and reads the pixels back, with failures caught by the guard around
 * Draw. Turning and fading both work by replacing the image's material, so each takes the place of
 * whatever effect the image had before.
 */
#include "uikit/helpers/TextureUtility.h"

#include <stdexcept>

#include "engine/draw/Graphics.h"
#include "engine/draw/RenderTarget.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Node.h"
#include "foundation/log/LogManager.h"
#include "uikit/helpers/LogModules.h"

namespace UiKit {

using Engine::Effect;
using Engine::Material;
using Engine::SpriteView;
using Engine::Texture;

namespace {

Texture::Ptr Draw(const SpriteView& image, int width, int height, int cropX, int cropY) {
  // Drawing needs a graphics driver; the throw ends in the guard of GetCropTex, which then answers
  // null.
  if (!Engine::Graphics::Instance().OpenOffScreen()) throw std::runtime_error("There is no graphics driver");
  const Engine::Vec2 size{static_cast<float>(width), static_cast<float>(height)};
  Engine::Node* node = Engine::Node::Create("Crop");
  // A copy is painted, so that the image itself keeps its size while this one takes the size asked
  // for.
  auto* copy = node->AddComponent<SpriteView>();
  copy->SetSprite(image.GetSprite());
  copy->SetMaterial(image.GetMaterial());
  copy->SetSize(size);

  Engine::Canvas canvas;
  // The canvas spans the copy's size around the origin, where the new node stands, so the picture
  // fills the target exactly.
  canvas.Begin(Engine::Rect::Around({}, size));
  copy->Paint(canvas, 1);
  const Engine::RenderTarget target(width, height);
  canvas.End(target, {0, 0, width, height}, {0, 0, 0, 0});
  // The node served only this drawing and must not stay in the scene.
  node->DestroyNow();
  // The border goes from both sides: a width of 256 with cropX 8 leaves 240. The result is
  // therefore smaller than the size drawn.
  return Texture::FromPixels(target.Read().Cut(cropX, cropY, width - 2 * cropX, height - 2 * cropY));
}

}  // namespace

Texture::Ptr TextureUtility::GetCropTex(const SpriteView& image, int width, int height, int cropX, int cropY) {
  // Stays null when Draw throws, which is how the caller learns of it.
  Texture::Ptr texture;
  Foundation::LogManager::Guard("GetCropTex failed", LogModules::TextureUtility, Foundation::FatalLevel::P2,
                                [&] { texture = Draw(image, width, height, cropX, cropY); });
  return texture;
}

void TextureUtility::SetRotateRawImage(SpriteView& image, float degrees) {
  // A new material each time, so the angle is counted from the unturned picture and not from the
  // last call.
  const auto material = Material::Make(Effect::Rotate);
  material->SetNumber("Angle", degrees);
  image.SetMaterial(material);
}

void TextureUtility::ChangeTextureByFade(SpriteView& image, Texture::Ptr oldTexture, Texture::Ptr newTexture,
                                         float duration, Engine::Action complete) {
  const auto material = Material::Make(Effect::Fade);
  material->SetPicture("Next", newTexture);
  // The old texture is the image's own picture during the fade, and the new one is only the
  // material's "Next".
  image.SetTexture(std::move(oldTexture));
  image.SetMaterial(material);
  Engine::Tween::MaterialNumber(image, "Ratio", 1, duration)
      .Ease(Engine::Ease::Linear)
      .OnComplete(Engine::Bind(&image, [&image, newTexture, complete] {
        // The new texture becomes the image's own before the material goes, as without "Next" the
        // old one would show again.
        image.SetTexture(newTexture);
        image.SetMaterial(nullptr);
        // Runs last, so that it finds the image finished and can start another fade on it.
        complete();
      }));
}

}  // namespace UiKit
