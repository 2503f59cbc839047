#pragma once

#include "framework/pool/RecyclableObjectManager.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/ICheckerBoardView.h"

namespace GameView {

// A pooled effect on the board's layer of effects; null when there is no such pool.
template <class View>
View* FetchEffect(GameViewService& service, Framework::RecyclablePoolName pool) {
  return Framework::RecyclableObjectManager::Instance().GetView<View>(
      pool, service.GetObj<ICheckerBoardView>()->GetEffectParentView());
}

}  // namespace GameView
