#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/motion/Tween.h"

namespace Framework {

// Dims the screen behind a view that is not on the popup stack, as long as anybody asks for it.
class IPopupFullScreenCover {
 public:
  virtual ~IPopupFullScreenCover() = default;
  virtual void Show() = 0;
  virtual void Hide() = 0;
};

// What all covers share: their object fills the screen, and they count who asks for them.
class FullScreenCoverBase : public Engine::Component, public IPopupFullScreenCover {
 public:
  static constexpr float CoverAlpha = 0.8f;
  void OnLateUpdate() override;
  void Show() final;
  void Hide() final;

  const Engine::Ref<Engine::SpriteView>& Sprite() const { return _sprite; }
  static void Describe(Engine::TypeBuilder<FullScreenCoverBase>& type);

 protected:
  // After every Show and Hide: how many ask for it now, and how many did before.
  virtual void Refresh(int count, int before) = 0;
  void FadeTo(float alpha, float seconds);  // then switches itself off when nothing is left to see

  Engine::Ref<Engine::SpriteView> _sprite;

 private:
  int _count = 0;
  Engine::Tween _fade;
};

// Fades in at the first request and out after the last.
class PopupFullScreenCover : public FullScreenCoverBase {
 public:
  static void Describe(Engine::TypeBuilder<PopupFullScreenCover>& type) { type.Base<FullScreenCoverBase>(); }

 protected:
  void Refresh(int count, int before) override;
};

// The same for canvases; goes on from the alpha that it has.
class PopupFullScreenCoverImage : public FullScreenCoverBase {
 public:
  static void Describe(Engine::TypeBuilder<PopupFullScreenCoverImage>& type) { type.Base<FullScreenCoverBase>(); }

 protected:
  void Refresh(int count, int before) override;
};

// There or not, without fading.
class PopupFullScreenCoverSample : public FullScreenCoverBase {
 public:
  static void Describe(Engine::TypeBuilder<PopupFullScreenCoverSample>& type) { type.Base<FullScreenCoverBase>(); }

 protected:
  void Refresh(int count, int before) override;
};

}  // namespace Framework
