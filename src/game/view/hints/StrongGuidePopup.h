#pragma once

#include "engine/draw/SpriteView.h"
#include "engine/motion/Animator.h"
#include "engine/text/TextView.h"
#include "framework/popup/PopupBaseV2.h"
#include "game/view/hints/BeginnerGuideUiInput.h"
#include "game/view/hints/HintedItems.h"

namespace GameView {

// Covers the level but for the hinted item, at which an arrow and a bubble point. A tap on the item closes it.
class StrongGuidePopup : public Framework::PopupBaseV2<BeginnerGuideUiInput> {
 public:
  bool CanBeReusable() const override { return false; }
  // Once it has appeared, and given its items back to the level's layout.
  bool CanFitAnew() const override { return Status() != Framework::ViewStatus::WillAppear && _guests.empty(); }
  void OnUpdate() override;
  void OnDestroyed() override { ReturnItems(); }
  static void Describe(Engine::TypeBuilder<StrongGuidePopup>& type);

 protected:
  void WillAppear() override;
  void DidAppear() override;
  void WillDisappear() override;

 private:
  // An item in the popup, and where it belongs.
  struct Guest {
    Engine::Ref<Engine::Node> Item;
    Engine::Ref<Engine::Node> Home;
  };

  void SetContentText();
  void SetArrowPosition();
  void TakeItems();
  void TakeIn(Engine::Node& item);
  void ReturnItems();
  void Close();

  Engine::Ref<Engine::Node> _arrow;
  Engine::Ref<Engine::SpriteView> _bubble;  // its size gives the height; the text lies below it
  Engine::Ref<Engine::TextView> _content;
  Engine::Ref<Engine::Animator> _animatorTips;
  Engine::Ref<Engine::Animator> _animatorArrow;
  std::vector<Guest> _guests;
  int _framesToWait = 0;  // until the level has followed the window
  HintedItems _items;
};

}  // namespace GameView
