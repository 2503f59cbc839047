#include "uikit/image/CacheImageBGLoading.h"

#include "engine/draw/CanvasBox.h"
#include "engine/scene/Node.h"
#include "uikit/helpers/UIColorHelper.h"

namespace UiKit {

bool CacheImageBGLoading::ShowLoading(const CacheImageDefaultLoadingArgs& args) {
  if (!_bg) return false;
  _bg->SetSprite(args.LoadingImageSprite ? args.LoadingImageSprite
                                         : Engine::Sprite::Find("BellwortBase/Image/common/uiBgArc24"));
  if (auto* box = _bg->Owner()->Get<Engine::CanvasBox>()) {
    const Engine::Insets offset = args.LoadingRectOffset.value_or(Engine::Insets{});
    const Engine::Vec2 low{offset.Left, offset.Bottom};
    const Engine::Vec2 high{offset.Right, offset.Top};
    box->SetSizeDelta(high - low);
    box->SetAnchoredPosition(low + (high - low) * box->Pivot());
  }
  _bg->SetEnabled(true);
  _bg->SetColor(args.LoadingBgColor == Engine::Color{0, 0, 0, 0} ? UIColorHelper::GetDownLoadingColor()
                                                                 : args.LoadingBgColor);
  return _isLoading = true;
}

void CacheImageBGLoading::HiddenLoading() {
  if (_isLoading && _bg) _bg->SetColor(UIColorHelper::White);
  _isLoading = false;
}

}  // namespace UiKit
