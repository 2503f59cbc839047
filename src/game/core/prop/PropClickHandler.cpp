/*
 * Carries one prop use through fixed steps: check, payment, record, effect. The prop's own record
 * is appended before PropHandlers runs, so in the replay it comes ahead of what the effect
 * appends.
 */
#include "game/core/prop/PropClickHandler.h"

#include "game/core/host/Host.h"
#include "game/core/prop/PropHandlers.h"
#include "game/core/record/ActionModels.h"
#include "game/core/rule/RuleContext.h"
#include "game/core/service/IGameDataService.h"
#include "game/core/service/IPropDataService.h"

namespace GameCore {

using Player::AssetEnum;

void PropClickHandler::OnPropClick(RuleContext& context, AssetEnum prop, bool isOfAd) {
  // An ad use skips CanHandle, so neither the part's status nor the stock is asked, and
  // PropConsume is not called either.
  if (!isOfAd && !CanHandle(context, prop)) return;
  isOfAd ? context.Prop.OnExtraSpaceWon() : PropConsume(context, prop);
  AppendAction<PropActionModel>(context.Actions, prop);
  PropHandlers::DoHandlePropClick(context, prop, GetTargetCount(prop));
}

bool PropClickHandler::CanHandle(RuleContext& context, AssetEnum prop) {
  return context.Game.GetPartStatus() == PartStatus::OnGoing && prop != AssetEnum::none &&
         context.Prop.CanUseProp(prop);
}

void PropClickHandler::PropConsume(RuleContext& context, AssetEnum prop) { context.Prop.OnPropConsume(prop); }

int PropClickHandler::GetTargetCount(AssetEnum prop) { return HostPlayer::Current().GetTargetCount(prop); }

}  // namespace GameCore
