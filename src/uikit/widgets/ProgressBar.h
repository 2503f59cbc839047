#pragma once

#include "engine/draw/SpriteView.h"
#include "uikit/screen/RectBehaviour.h"

namespace UiKit {

// A bar that fills from the left, in whole percents of its own box.
class ProgressBar : public RectBehaviour {
 public:
  static constexpr int MaxProgressValue = 100;

  Engine::Ref<Engine::SpriteView> ProgressImage;  // the fill
  Engine::Ref<Engine::SpriteView> Icon;           // rides at its end; may be missing
  Engine::Vec2 iconOffset;
  bool isMinWidthStartWidthZero = false;  // otherwise the fill keeps its picture's width at least

  int Progress() const { return _progress; }
  void Change(int progress);
  void ChangeWithFloat(float part) { Change(static_cast<int>(part * MaxProgressValue)); }
  void SetFgImageColor(const Engine::Color& color);

  void OnStart() override;
  static void Describe(Engine::TypeBuilder<ProgressBar>& type);

 private:
  void Refresh();

  int _progress = 0;
  float _minWidth = 0;
};

}  // namespace UiKit
