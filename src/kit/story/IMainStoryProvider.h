#pragma once

#include <stdexcept>
#include <string>

#include "engine/base/Delegate.h"
#include "engine/scene/ComponentClass.h"
#include "framework/popup/IPopup.h"

namespace App {

// The story's way to the player's level, short messages and popups. Given to the story's data manager.
class IMainStoryProvider {
 public:
  virtual ~IMainStoryProvider() = default;

  virtual int GetCurLeveIndex() = 0;  // the number of the player's level
  virtual void Toast(const std::string& message) = 0;
  virtual void HideToast() = 0;

  // Opens the popup of that class; popupCloseAction runs when it closes.
  template <class T>
  void Show(const Framework::PopupParam& param = {}, const Engine::Action& popupCloseAction = {}) {
    Show(Engine::ComponentClass::Of<T>(), param, popupCloseAction);
  }
  template <class T>
  void Hide() {
    Hide(Engine::ComponentClass::Of<T>());
  }
  virtual void Show(const Engine::ComponentClass& popup, const Framework::PopupParam& param,
                    const Engine::Action& popupCloseAction) = 0;
  virtual void Hide(const Engine::ComponentClass& popup) = 0;
};

// For a story without a game around it: its first scenes are open, and it has no popups.
class DefaultMainStoryProvider : public IMainStoryProvider {
 public:
  using IMainStoryProvider::Hide;
  using IMainStoryProvider::Show;

  int GetCurLeveIndex() override { return 100; }
  void Toast(const std::string&) override {}
  void HideToast() override {}
  void Show(const Engine::ComponentClass&, const Framework::PopupParam&, const Engine::Action&) override {
    throw std::logic_error("the story has no popups here");
  }
  void Hide(const Engine::ComponentClass&) override { throw std::logic_error("the story has no popups here"); }
};

}  // namespace App
