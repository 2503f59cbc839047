#include "uikit/image/CacheImageDisplayArgs.h"

namespace UiKit {

using Args = CacheImageDisplayArgs;

namespace {

constexpr Engine::Color White{1, 1, 1, 1};
constexpr Engine::Color None{0, 0, 0, 0};

Engine::Material::Ptr Rounded() { return Engine::Material::Make(Engine::Effect::Rounded); }

constexpr Args::Corners All(float radius) { return {radius, radius, radius, radius}; }
constexpr Args::Corners Above(float radius) { return {radius, radius, 0, 0}; }

}  // namespace

CacheImageDisplayArgs::CacheImageDisplayArgs(const Engine::Color& color, Engine::Material::Ptr material,
                                             const Corners& radius)
    : Color(color), Material(std::move(material)), Radius(radius == Corners{} ? All(DefaultRadius) : radius) {}

Engine::Material::Ptr Args::GetHalfGrayMaterial() {
  static const auto material = Engine::Material::Make(Engine::Effect::Grey);
  return material;
}

Engine::Material::Ptr Args::GetHalfColorMaterial() {
  auto material = Engine::Material::Make(Engine::Effect::Grey);
  material->SetNumber("Amount", 0.5f);
  return material;
}

void Args::SetRoundCorner(Engine::Material& material, const Corners& radius) {
  size_t corner = 0;
  for (const char* name : {"TopLeft", "TopRight", "BottomRight", "BottomLeft"}) {
    material.SetNumber(name, radius[corner++]);
  }
}

void Args::SetRoundCorner(Engine::Material& material, float width, float radius) {
  SetRoundCorner(material, All(radius / width));
}

const Args Args::Default;
const Args Args::PictureItem(White, Rounded());
const Args Args::HalfPictureItem(White, GetHalfGrayMaterial());
const Args Args::HalfColorPictureItem(White, GetHalfColorMaterial());
const Args Args::VipPictureItem(None, Rounded(), All(0.06f));
const Args Args::BigPictureItem(White, Rounded());
const Args Args::ClearNoRadius;
const Args Args::StoryPictureItem(White, Rounded(), All(0.02f));
const Args Args::PictureItem87(White, Rounded(), Above(0.076f));
const Args Args::FavoriteAnimation(White, Rounded(), All(0.076f));
const Args Args::PuzzleItem(White, Rounded());
const Args Args::BigPuzzleItem(White, Rounded());
const Args Args::PuzzleItem87(White, Rounded(), Above(0.076f));
const Args Args::Today900Item(White, Rounded());
const Args Args::Today901Item(White, Rounded(), All(0.06f));
const Args Args::Today903Item(White, Rounded(), All(0.076f));
const Args Args::GalleryCollageItem;
const Args Args::CategoryColumnListSlide(White, Rounded(), All(0.06f));

}  // namespace UiKit
