#include "uikit/image/CacheImageLoadingIcon.h"

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"
#include "uikit/helpers/UIColorHelper.h"

namespace UiKit {

void CacheImageLoadingIcon::OnStart() {
  constexpr float Side = 140;
  if (_animation) _animation->Speed = 0.5f;
  if (_customIconSize) Owner()->GetOrAdd<Engine::CanvasBox>()->SetSize({Side, Side});
}

bool CacheImageLoadingIcon::ShowLoading(const CacheImageDefaultLoadingArgs&) {
  if (_animation) _animation->SetEnabled(true);
  if (_image) _image->SetColor(UIColorHelper::CanvasMainBgGray244);
  return true;
}

void CacheImageLoadingIcon::HiddenLoading() {
  if (_image) _image->SetColor(UIColorHelper::Clear);
  if (_animation) _animation->SetEnabled(false);
}

void CacheImageLoadingIcon::Describe(Engine::TypeBuilder<CacheImageLoadingIcon>& type) {
  using T = CacheImageLoadingIcon;
  type.Members<&T::_image, &T::_animation, &T::_customIconSize>();
}

}  // namespace UiKit
