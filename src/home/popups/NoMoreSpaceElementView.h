#pragma once

#include "engine/text/TextView.h"
#include "framework/component/UiButton.h"
#include "home/popups/PopupNoMoreSpaceParam.h"

namespace Home {

// What the lives popup says: the lives, the time until the next one, and the price of all that are missing.
class NoMoreSpaceElementView : public Engine::Component {
 public:
  void OnCreated() override;
  void Show(NoMoreSpacePopupTitleType titleType);
  void Hide();
  void RefreshUi();

  static void Describe(Engine::TypeBuilder<NoMoreSpaceElementView>& type);

 private:
  void RestButtons(bool areResting);

  Engine::Ref<Engine::TextView> _title;
  Engine::Ref<Engine::TextView> _heartText;
  Engine::Ref<Engine::TextView> _countDownText;
  Engine::Ref<Engine::TextView> _refillCoinText;
  std::vector<Engine::Ref<Framework::UiButton>> _buttons;  // that give lives; they rest while none is missing
  std::vector<std::pair<Engine::Ref<Engine::TextView>, Engine::Color>> _labels;  // of the buttons, with their outlines
  NoMoreSpacePopupTitleType _titleType{};
};

}  // namespace Home
