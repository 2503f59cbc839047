#include "uikit/image/ChristmasLoadingIcon.h"

#include "engine/scene/Node.h"

namespace UiKit {

bool ChristmasLoadingIcon::ShowLoading(const CacheImageDefaultLoadingArgs& args) {
  const bool isShown = CacheImageBGLoading::ShowLoading(args);
  if (auto* image = Owner()->Get<Engine::SpriteView>()) image->SetEnabled(true);
  if (!_tweener.IsPlaying()) {
    _tweener = Engine::Tween::Rotate(*Owner(), Aim, 3)
                   .Ease(Engine::Ease::InOutCubic)
                   .Loops(Engine::TweenRun::Endless, Engine::LoopKind::Restart);
  }
  return isShown;
}

void ChristmasLoadingIcon::HiddenLoading() {
  CacheImageBGLoading::HiddenLoading();
  if (auto* image = Owner()->Get<Engine::SpriteView>()) image->SetEnabled(false);
  _tweener.Kill();
  Owner()->SetLocalRotation(0);
}

void ChristmasLoadingIcon::Describe(Engine::TypeBuilder<ChristmasLoadingIcon>& type) {
  type.Members<&ChristmasLoadingIcon::Aim>();
}

}  // namespace UiKit
