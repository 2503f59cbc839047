#pragma once

#include "home/reward/AssetsPopupBase.h"
#include "home/reward/CommonRewardBoxView.h"
#include "home/reward/FlyRewardBoxView.h"

namespace Home {

// A box that flies to the middle. The first tap opens it, the second one claims what was in it.
class CommonRewardPopup : public AssetsPopupBase {
 public:
  void ClickForContinue() override;
  static void Describe(Engine::TypeBuilder<CommonRewardPopup>& type);

 protected:
  int GetLimitMaxCount() const override { return 10; }
  void PlayEnterAnimation() override;  // waits until the box has landed
  void PlayAsg() override;

 private:
  void ShowTexts(bool areShown);
  void ShowBox();
  void OpenBox();
  void ShowItems();

  Engine::Ref<Engine::Node> _rewardBox;  // the template of the box
  Engine::Ref<Engine::Node> _rewardTargets;
  Engine::Ref<Engine::Node> _rewardItemBirthPos;
  Engine::Ref<FlyRewardBoxView> _flyRewardBox;
  float _itemStartDelay = 0.5f;  // seconds from the opening to the first item
  float _itemNextDelay = 0.1f;   // and from one to the next

  Engine::Ref<Engine::Node> _box;
  Engine::Ref<App::AnimationScriptGroup> _boxAsg;
};

}  // namespace Home
