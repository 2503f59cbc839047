#pragma once

#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"

namespace Home {

enum class NextLevelPopupType { FinishOneStory = 0, HomeStarBarClick = 1 };

struct NextLevelPopupParam {
  Home::NextLevelPopupType NextLevelPopupType{};
  bool GotoGameScene = false;  // one of its buttons was pressed
};

// Sends the player on to win stars.
class NextLevelPopup : public Framework::PopupBaseV2<NextLevelPopupParam> {
 public:
  // abortOther: instead of finishedAction when the player has pressed one of its buttons. Both may be missing.
  static void ShowNextLevelPopup(Engine::Action finishedAction, Engine::Action abortOther, NextLevelPopupType type);

  static void Describe(Engine::TypeBuilder<NextLevelPopup>& type);

 protected:
  void OnInit() override;

 private:
  void OnGotoGameButtonClicked();
  void OnCloseButtonClicked();

  Engine::Ref<Engine::TextView> _title;
  Engine::Ref<Engine::TextView> _content;
  Engine::Ref<Engine::TextView> _button;
};

}  // namespace Home
