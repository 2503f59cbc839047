/*
 * Cross-fades the home picture from one sprite to the next. InitImage puts the first picture up
 * without a fade and lets UpdateImage work from then on; UpdateImage asks for the home picture
 * again and starts a fade only when its name has changed. ApplyNewSprite hands the old picture to
 * a second sprite view and tints the new one in over it.
 */
#include "game/view/scene/BackgroundTransitionView.h"

#include "engine/motion/Sequence.h"
#include "kit/background/TilePathHelper.h"

namespace GameView {

using App::TilePathHelper;
using Engine::Color;
using Engine::Sprite;

namespace {

constexpr float HoldSeconds = 0.7f;  // of the old picture, and of the new one
constexpr float FadeSeconds = 0.61f;

}  // namespace

void BackgroundTransitionView::InitImage() {
  TilePathHelper::GetHomeBgSprite(Bind(this, [this](const std::string& name, const Sprite::Ptr& picture) {
    _currentPath = name;
    _now->SetSprite(picture);
    _now->SetColor({});
    _sides->SetSprite(picture);
    _inited = true;
  }));
}

void BackgroundTransitionView::UpdateImage(Engine::Action callback) {
  // Until InitImage has got its picture there is nothing to fade from, so the caller is answered
  // at once.
  if (!_inited) {
    if (callback) callback();
    return;
  }
  TilePathHelper::GetHomeBgSprite(Bind(this, [this, callback](const std::string& name, const Sprite::Ptr& picture) {
    if (picture && name != _currentPath) {
      // Needs the old name, so it comes before ApplyNewSprite, which overwrites _currentPath.
      TilePathHelper::RemoveAndRefresSprite(_currentPath);
      ApplyNewSprite(name, picture, callback);
    } else if (callback) {
      callback();
    }
  }));
}

void BackgroundTransitionView::ApplyNewSprite(std::string newPath, Engine::Sprite::Ptr newSprite,
                                              Engine::Action callback) {
  _currentPath = std::move(newPath);
  _before->SetColor({});
  // Copies sprite and size while _now still has the old picture; the next lines replace it.
  _before->SetSprite(_now->GetSprite());
  _before->SetSize(_now->Size());
  _now->SetSprite(std::move(newSprite));
  // Starts fully transparent, so the old picture shows through until the tint brings the new one
  // in.
  _now->SetColor({0, 0, 0, 0});

  Engine::Sequence change;
  change.Interval(HoldSeconds)
      .Call(Engine::Bind(this,
                         [this] {
                           if (_changeParticleSystem) _changeParticleSystem->Play();
                         }))
      .Append(Engine::Tween::Tint(*_now, Color{}, FadeSeconds))
      .Call(Engine::Bind(this,
                         [this] {
                           // The sides change only when the fade has ended; the old sprite is let
                           // go at the same moment.
                           _before->SetSprite(Engine::Sprite::Ptr());
                           _sides->SetSprite(_now->GetSprite());
                         }))
      .Interval(HoldSeconds);
  // By the steps above, the callback comes after 0.7 + 0.61 + 0.7 = 2.01 seconds.
  if (callback) change.Call(std::move(callback));
}

void BackgroundTransitionView::Describe(Engine::TypeBuilder<BackgroundTransitionView>& type) {
  using T = BackgroundTransitionView;
  type.Members<&T::_before, &T::_now, &T::_sides>();
  type.Member("ChangeParticles", &T::_changeParticleSystem);
}

}  // namespace GameView
