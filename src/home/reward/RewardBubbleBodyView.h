#pragma once

#include <string>

#include "home/reward/BubbleBodyView.h"
#include "home/reward/TextBubbleLayoutHelper.h"
#include "kit/component/ListLayoutHelper.h"
#include "player/reward/CommonRewardData.h"

namespace Home {

// A bubble with the items of a reward in one or two rows, with plus signs between them, maybe below a text.
class RewardBubbleBodyView : public BubbleBodyView {
 public:
  void SetReward(const Player::CommonRewardData& bundle, const Engine::Node& itemTemplate);
  void SetRewardAndText(const Player::CommonRewardData& bundle, const Engine::Node& itemTemplate,
                        const std::string& text);
  void UpdateAll();  // after the tapped place has changed
  void Release();    // takes the items out; before it is filled again

  static void Describe(Engine::TypeBuilder<RewardBubbleBodyView>& type);

 private:
  App::ListLayoutHelper& GetLayoutHelper() const { return _withText ? *_textAndRewardLayoutHelper : *_layoutHelper; }
  void AutoSetRewardLayout(int itemCount);

  Engine::Ref<App::ListLayoutHelper> _layoutHelper;
  Engine::Ref<App::ListLayoutHelper> _textAndRewardLayoutHelper;  // where there is a text
  Engine::Ref<Engine::Node> _rewardListTrans;
  Engine::Ref<Engine::Node> _addIcon;
  Engine::Ref<TextBubbleLayoutHelper> _textLayoutHelper;
  Engine::Ref<Engine::TextView> _showText;
  bool _withText = false;
};

}  // namespace Home
