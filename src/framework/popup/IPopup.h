#pragma once

#include "engine/base/Delegate.h"
#include "framework/popup/LifeCircleView.h"
#include "framework/popup/PopupParam.h"

namespace Engine {
class Node;
}

namespace Framework {

// How a popup gets on with others.
class IPopup {
 public:
  virtual ~IPopup() = default;
  virtual bool CanBeOnTopOfOtherPopup() const = 0;  // false: all others are closed once it has appeared
  virtual bool CanBeAutoDeactive() const = 0;       // hidden while another one lies on top of it
  virtual bool CanBeReusable() const = 0;           // kept for the next push of its class when it is closed
};

// What the popup stack asks of a popup.
class IPopupInternal : public IPopup {
 public:
  virtual Engine::Node* PopupNode() const = 0;
  virtual ViewStatus GetViewStatus() const = 0;
  // Throws std::invalid_argument when the parameter is of another class than the popup's.
  virtual void Init(const PopupParam& param, Engine::Action popFinishAction) = 0;
  virtual void Finish() = 0;
  virtual void ShowView(bool animated, bool coverAnimated, Engine::Action finishAction) = 0;
  virtual void HideView(bool animated, bool coverAnimated, Engine::Action finishAction) = 0;
  virtual void InvokeCloseAction() = 0;
  virtual bool CanFitAnew() const = 0;  // to a window that gets another shape while it is open; else the page waits
  virtual void FitAnew() = 0;
};

}  // namespace Framework
