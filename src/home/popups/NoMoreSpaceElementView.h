#pragma once

#include "engine/text/TextView.h"
#include "home/popups/PopupNoMoreSpaceParam.h"

namespace Home {

// What the lives popup says: the lives, the time until the next one, and the price of all that are missing.
class NoMoreSpaceElementView : public Engine::Component {
 public:
  void Show(NoMoreSpacePopupTitleType titleType);
  void Hide();
  void RefreshUi();

  static void Describe(Engine::TypeBuilder<NoMoreSpaceElementView>& type);

 private:
  Engine::Ref<Engine::TextView> title;
  Engine::Ref<Engine::TextView> heartText;
  Engine::Ref<Engine::TextView> countDownText;
  Engine::Ref<Engine::TextView> refillCoinText;
  NoMoreSpacePopupTitleType _titleType{};
};

}  // namespace Home
