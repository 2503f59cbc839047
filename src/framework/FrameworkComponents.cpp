/*
 * Registers the widget types with the engine's component table and installs the decoder that turns
 * downloaded bytes into textures. Both happen in one function, which has to run before a template
 * names one of these widgets or a download is to be decoded.
 */
#include "framework/FrameworkComponents.h"

#include "engine/draw/Texture.h"
#include "engine/template/ComponentTypes.h"
#include "foundation/download/ITextureDecoder.h"
#include "framework/component/AnimatorCallback.h"
#include "framework/component/CircleProgress.h"
#include "framework/component/LogTest.h"
#include "framework/component/ParticleViews.h"
#include "framework/component/SpriteRendererGroup.h"
#include "framework/component/UiButton.h"
#include "framework/gallery/Gallery.h"
#include "framework/layout/AutoLayout.h"
#include "framework/layout/LayoutControl.h"
#include "framework/layout/TextPlate.h"
#include "framework/list/CellButton.h"
#include "framework/list/IAPScrollView.h"
#include "framework/list/UITableView.h"
#include "framework/page/UiPageView.h"
#include "framework/popup/PopupFullScreenCover.h"
#include "framework/vibration/VibrationViews.h"

namespace Framework {

namespace {
struct TextureDecoder : Foundation::ITextureDecoder {
  std::shared_ptr<Engine::Texture> Decode(std::string_view bytes) override {
    // Bytes that give no texture lead to a null result, which is passed on to the caller; only a
    // real texture is prepared.
    const auto picture = Engine::Texture::FromBytes(bytes, "of a download");
    if (picture) picture->Prepare();
    return picture;
  }
};
}  // namespace

void RegisterFrameworkComponents() {
  using Types = Engine::ComponentTypes;
  Types::Register<LayoutControl, AutoLayout>();
  // The strings are plain text to the compiler: renaming the class or a member does not change
  // them, so they have to be kept in step by hand.
  Types::Register<TextPlate>("TextPlate", "Text");
  Types::Register<PopupFullScreenCover, PopupFullScreenCoverImage, PopupFullScreenCoverSample>();
  Types::Register<UiButton>("UiButton", "Clicked");
  Types::Register<CircleProgress, SpriteRendererGroup, LogTest, AnimatorCallback>();
  Types::Register<ParticleCallback>("ParticleCallback", "Ps");
  Types::Register<ParticleControl>("ParticleControl", "ParticleSystems");
  Types::Register<ParticleView>("ParticleView", "ParticleCallback");
  Types::Register<StateParticleView>("StateParticleView", "ParticleCallback");
  Types::Register<UiVibration, UiVibrationParticle>();
  Types::Register<UiVibrationWithDelay>("UiVibrationWithDelay", "Delay");
  Types::Register<ScrollBar, UiScrollMask, UiScrollView, UITableView, UiTableViewCell, BaseScrollCell, IAPScrollView>();
  Types::Register<CellButton>("CellButton", "Mask");
  Types::Register<UiPageView, UiPageViewCell, UiPageViewIndicator, UiPageViewIndicatorGroup>();
  RegisterGallery();
  // Static, because SetCurrent gets only its address and the decoder is used long after this
  // function has returned.
  static TextureDecoder decoder;
  Foundation::ITextureDecoder::SetCurrent(&decoder);
}

}  // namespace Framework
