#pragma once

#include "engine/motion/Tween.h"
#include "framework/component/UiButton.h"
#include "game/view/api/IGuideItem.h"
#include "game/view/widgets/bottom/PropParts.h"
#include "game/view/widgets/top/LevelTypeView.h"

namespace Foundation {
struct EventParam;
}

namespace GameView {

class GameViewService;

// The button of a prop. It shows a lock, or the prop with one of: how many the player has, a plus when none is left,
// the time that is left of its unlimited form. A tap uses the prop or offers to buy some.
class PropView : public Engine::Component, public IGuideItem {
 public:
  void Init(Player::AssetEnum prop, GameViewService& service);
  Player::AssetEnum Prop() const { return _type; }

  bool HasUnlimitedProp() const;  // now
  void OnUpdateNum();             // after the player has won, bought or used some
  void UpdateProp();
  void SetResting(bool isResting);  // fades, or is as ever
  void OnClick();

  GuideItemType GetItemType() override;
  void StartGuide(bool isStrong) override;

  void OnDestroyed() override;
  static void Describe(Engine::TypeBuilder<PropView>& type);

 private:
  void ClickForBuy(Player::AssetEnum prop);
  void TryUseProp(Player::AssetEnum prop);
  void OnIapBuySuccess(const Foundation::EventParam*) { OnUpdateNum(); }

  Engine::Ref<LevelTypeView> _propBgView;
  Engine::Ref<PropIconView> _propIconView;
  Engine::Ref<PropLockView> _propLockView;
  Engine::Ref<PropCountView> _propCountView;
  Engine::Ref<PropAddView> _propAddView;
  Engine::Ref<PropTimeView> _propTimeView;
  Engine::Ref<Framework::UiButton> _button;
  Player::AssetEnum _type = Player::AssetEnum::none;
  Player::AssetEnum _timeType = Player::AssetEnum::none;  // its unlimited form
  GameViewService* _service = nullptr;                    // null until Init
  Engine::Tween _fade;
};

}  // namespace GameView
