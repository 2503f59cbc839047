#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Event.h"
#include "framework/popup/IPopup.h"

namespace Framework {

// Knows the view template of each popup.
class ITemplatePathProvider {
 public:
  virtual ~ITemplatePathProvider() = default;
  // popup: the name of its class, or another one where a class has several templates. Throws when it is unknown.
  virtual std::string GetTemplatePath(const std::string& popup) = 0;
};

// The one stack of all popups. The topmost one alone takes touches; those below are hidden where they allow it.
//   PopupManager::Instance().Push<QuitLevelPopup>(param, Bind(this, &LevelScene::OnQuitPopupClosed));
class PopupManager {
 public:
  using Listener = Engine::Delegate<void(IPopup*)>;

  static constexpr int OriginalLayerOrder = 0;

  static PopupManager& Instance();

  void Init(ITemplatePathProvider* pathProvider);

  // Throws when the class has no template, the template no such component, or the parameter is of another class.
  template <class T>
  void Push(const PopupParam& param = {}, Engine::Action popupCloseAction = {}) {
    Push(Engine::ComponentClass::Of<T>(), param, std::move(popupCloseAction));
  }
  void Push(const Engine::ComponentClass& popupClass, const PopupParam& param, Engine::Action popupCloseAction) {
    Push(popupClass.Name, param, std::move(popupCloseAction));
  }
  // For callers below the popup's library, and for popups that are only a template: by the name of the template.
  void Push(std::string_view popupName, const PopupParam& param = {}, Engine::Action popupCloseAction = {});

  void Pop(IPopup* popup);
  template <class T>
  void Pop() {
    Pop(Engine::ComponentClass::Of<T>());
  }
  void Pop(const Engine::ComponentClass& popupClass);  // the topmost of that class
  void PopAll() { PopAllBut(0); }

  // For a window of another shape: whether all that are open can take it, and their turn to do so.
  bool CanFitAnew() const;
  void FitAnew();

  // For whole-process listeners: there is no removal.
  void AddPopupBeenPushedListener(Listener listener) { _pushPopupListener.Add(std::move(listener)); }
  void AddPopupWillBePopListener(Listener listener) { _popPopupListener.Add(std::move(listener)); }

 private:
  // A popup and its component, which tells whether it still exists.
  struct Entry {
    IPopupInternal* Popup = nullptr;
    Engine::Ref<Engine::Component> View;
    bool operator==(const Entry& other) const { return Popup == other.Popup; }
  };

  Entry Take(const std::string& name);
  Entry Create(const std::string& name);
  void PopStep(const Entry& entry, bool isStackTop);
  void PopAt(size_t index);
  void FinishStep(const Entry& entry);
  void PopAllBut(size_t reserve);
  bool IsOnStack(const Entry& entry) const;
  void ForgetGone();
  void ResetSortingOrder();
  void ResetMaskLayers();

  Engine::Ref<Engine::Node> _popupParent;
  ITemplatePathProvider* _pathProvider = nullptr;
  std::vector<Entry> _popupStack;  // bottom first
  std::vector<Entry> _popupPool;
  int64_t _latestPopFrameCount = -1;
  int _curTopLayerOrder = OriginalLayerOrder;
  Engine::Event<IPopup*> _pushPopupListener;
  Engine::Event<IPopup*> _popPopupListener;
};

}  // namespace Framework
