/*
 * Common base of the popups that end a purchase. Before the popup appears, WillAppear calls
 * UpdateUI, where a derived class passes its three text ids to UpdateUIText. Both buttons close
 * the popup unless a derived class overrides them.
 */
#pragma once

#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"
#include "framework/popup/PopupManager.h"
#include "remote/config/LanguageManager.h"

namespace Home {

// Says how a purchase ended: a title, a sentence and a button. T is the class of the popup's parameter.
template <class T>
class IAPResultPopupInfo : public Framework::PopupBaseV2<T> {
 public:
  static void Describe(Engine::TypeBuilder<IAPResultPopupInfo>& type) {
    // The word template is needed because the type of the builder depends on T.
    type.template Base<Framework::PopupBase>();
    using Info = IAPResultPopupInfo;
    // The button handlers are virtual, so a call through these pointers reaches the override of a
    // derived class, as in the popup for failures.
    type.template Members<&Info::_titleText, &Info::_descText, &Info::_buttonText, &Info::ContinueButtonPressed,
                          &Info::CloseButtonPressed>();
  }

 protected:
  void WillAppear() override { UpdateUI(); }
  virtual void UpdateUI() {}
  virtual void ContinueButtonPressed() { Close(); }
  virtual void CloseButtonPressed() { Close(); }

  void Close() { Framework::PopupManager::Instance().Pop(this); }

  void UpdateUIText(int titleTextId, int descTextId, int buttonTextId) {
    auto& texts = Remote::LanguageManager::Instance();
    _titleText->SetText(texts.GetTextWithId(titleTextId, "tile"));
    _descText->SetText(texts.GetTextWithId(descTextId, "desc"));
    _buttonText->SetText(texts.GetTextWithId(buttonTextId, "button"));
  }

 private:
  Engine::Ref<Engine::TextView> _titleText;
  Engine::Ref<Engine::TextView> _descText;
  Engine::Ref<Engine::TextView> _buttonText;
};

}  // namespace Home
