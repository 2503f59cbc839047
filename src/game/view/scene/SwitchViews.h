/*
 * Declares a button whose colour follows a bool that is kept outside the view. The base class
 * wires the click, flips the value and repaints; a subclass adds only the choice of the bool.
 */
#pragma once

#include "engine/draw/SpriteView.h"
#include "framework/component/UiButton.h"

namespace GameView {

// A button that shows and flips a switch of the level by its colour.
class LevelSwitchView : public Engine::Component {
 public:
  void OnStart() override;
  void Clicked();
  void SetButtonStatus(bool isSelected);

  static void Describe(Engine::TypeBuilder<LevelSwitchView>& type);

 protected:
  // Must return a reference to the lasting value, because Clicked assigns through it.
  virtual bool& Flag() const = 0;

 private:
  Engine::Ref<Engine::SpriteView> _image;
  Engine::Ref<Framework::UiButton> _button;
  Engine::Color _darkColor{0.5f, 0.5f, 0.5f, 1};
  Engine::Color _brightColor;
};

class SpringView : public LevelSwitchView {
 public:
  static void Describe(Engine::TypeBuilder<SpringView>& type);

 protected:
  bool& Flag() const override;
};

class TongsView : public LevelSwitchView {
 public:
  static void Describe(Engine::TypeBuilder<TongsView>& type);

 protected:
  bool& Flag() const override;
};

}  // namespace GameView
