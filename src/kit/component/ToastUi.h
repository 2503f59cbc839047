#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Node.h"
#include "engine/text/TextView.h"

namespace App {

// A short message that lies ready on its screen.
class ToastUi : public Engine::Component {
 public:
  Engine::Ref<Engine::Node> toast;
  Engine::Ref<Engine::TextView> contentText;

  void ShowToast(const std::string& text) {
    toast->SetActive(true);
    contentText->SetText(text);
  }
  void HideToast() { toast->SetActive(false); }

  static void Describe(Engine::TypeBuilder<ToastUi>& type) { type.Members<&ToastUi::toast, &ToastUi::contentText>(); }
};

}  // namespace App
