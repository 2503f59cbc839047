#pragma once

#include "player/AssetEnum.h"

namespace GameCore {

struct RuleContext;

// One use of a prop from the prop bar. The level tools derive from it to use props that the player does not own.
class PropClickHandler {
 public:
  virtual ~PropClickHandler() = default;
  void OnPropClick(RuleContext& context, Player::AssetEnum prop, bool isOfAd);

 protected:
  virtual bool CanHandle(RuleContext& context, Player::AssetEnum prop);
  virtual void PropConsume(RuleContext& context, Player::AssetEnum prop);
  virtual int GetTargetCount(Player::AssetEnum prop);  // how many tiles, groups or moves it makes
};

}  // namespace GameCore
