/*
 * Shows matches that strike a blocker, and the changes of debuffs. MatchBlocker refreshes the
 * board, notes where the attack starts, lets the matched tile leave and then passes `finish` to
 * the flight that hits the target. The two debuff steps start their animations and finish at once,
 * so the next record does not wait for them. Sounds and bursts of leaving come from the catalogue
 * model by way of PlayLeaving.
 */
#include "engine/scene/Node.h"
#include "game/core/board/DebuffData.h"
#include "game/core/board/TileData.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IBagView.h"
#include "game/view/api/ICheckerBoardView.h"
#include "game/view/replay/Feedback.h"
#include "game/view/replay/ReplaySteps.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/DebuffView.h"
#include "game/view/tiles/EffectLayer.h"
#include "game/view/tiles/TileViewHelper.h"
#include "game/view/tiles/TileViewParticleHelper.h"
#include "game/view/tiles/attachments/GlassBoxView.h"
#include "game/view/tiles/attachments/HammerView.h"
#include "game/view/tiles/attachments/PropellerViewHelper.h"
#include "kit/assets/LoadAssetPath.h"

using Engine::Vec2;
using Framework::RecyclablePoolName;
using GameCore::DebuffData;
using GameCore::TileData;

namespace GameView::ReplaySteps {

namespace Ids = GameCore::TileTypeValues;

namespace {

// A match in the bar attacks from the bar's own point, any other from the matched tile. Without a
// view for that tile the start is the zero vector.
Vec2 StartOfAttack(const GameCore::BlockerMatchActionModel& record, GameViewService& service) {
  if (record.MatchTileSource == GameCore::AreaEnum::BagArea) return service.GetObj<IBagView>()->AttackStartPos();
  const TileView* tile = GamePlayerViewHelper::GetTileView(*record.MatchTile);
  return tile ? tile->Owner()->WorldPosition() : Vec2{};
}

// Each kind of blocker has its own attacker, which takes over `finish`. If no effect can be
// fetched, the pot has no view or the target is of another kind, control falls through to the last
// line, so the replay goes on without an attack.
void Attack(TileData& target, Vec2 start, GameViewService& service, Action finish) {
  if (target.GetTileId() == Ids::BlockerStoneId) {
    if (auto* hammer = FetchEffect<HammerView>(service, RecyclablePoolName::HammerViewPool)) {
      hammer->Owner()->SetWorldPosition(start);
      return hammer->Play(target, finish);
    }
  } else if (target.GetTileId() == Ids::BlockerGlassBoxId) {
    if (auto* box = FetchEffect<GlassBoxView>(service, RecyclablePoolName::GlassBoxPool)) {
      return box->Play(start, target, finish);
    }
  } else if (const TileView* pot = GamePlayerViewHelper::GetTileView(target);
             pot && target.GetTileId() == Ids::BlockerFlowerPotId) {
    return PropellerViewHelper::Fly(App::LoadAssetPath::BlockerDropTemplate, start, pot->GetIconPosition(), service,
                                    finish);
  }
  finish();
}

void PlayLeaving(const GameCore::LeaveEffect& effect, GameViewService& service, float scale, Vec2 position) {
  if (!effect.Sound.empty()) PlayFeedback(effect.Sound);
  // The burst is a name in the catalogue; one that matches no value of the enum shows no
  // particles.
  if (const auto* burst = NamesOf(TileViewParticleEnum()).Find(effect.Burst)) {
    TileViewParticleHelper::PlayTileViewParticle(service, scale, position, *burst);
  }
}

}  // namespace

void MatchBlocker(GameCore::BlockerMatchActionModel& record, GameViewService& service, Action finish) {
  service.GetObj<ICheckerBoardView>()->UpdateTileView(record.UpdatedTiles);
  // The start is taken before the matched tile goes.
  const Vec2 start = record.AttackTarget ? StartOfAttack(record, service) : Vec2{};
  // Scale and position are read from the view before the tile begins to disappear.
  if (const TileView* view = GamePlayerViewHelper::GetTileView(*record.MatchTile)) {
    PlayLeaving(record.MatchTile->GetModel().LeaveEffect, service, view->GetScale(), view->GetIconPosition());
  }
  TileViewHelper::TileDisappearAnimation({record.MatchTile});
  // A match without a target ends here and does not wait for the disappearing.
  if (!record.AttackTarget) return finish();
  Attack(*record.AttackTarget, start, service, finish);
}

void RemoveDebuffs(GameCore::DebuffRemoveActionModel& record, GameViewService& service, Action finish) {
  for (DebuffData* debuff : record.RemoveDebuffDatas) {
    DebuffView* view = GamePlayerViewHelper::GetDebuffView(*debuff);
    // A debuff without a view is skipped, and the others still go.
    if (!view) continue;
    PlayLeaving(debuff->GetDebuffModel().LeaveEffect, service, view->GetScale(), view->Owner()->WorldPosition());
    view->SandDisappearAnimation();
  }
  finish();
}

void ChangeDebuffs(GameCore::DebuffStateChangeActionModel& record, GameViewService& service, Action finish) {
  for (DebuffData* debuff : record.StateChangedDebuffDatas) {
    DebuffView* view = GamePlayerViewHelper::GetDebuffView(*debuff);
    if (!view) continue;
    const int state = debuff->TryGetStateHistory();
    // A positive state is one the debuff goes on living in; at zero or below its view disappears.
    if (state > 0) {
      view->StateChange(state);
    } else {
      view->SandDisappearAnimation();
    }
    // The burst plays in both cases and gets the state too: a change to 2 passes 2, the last one
    // passes what ended it.
    TileViewParticleHelper::PlayTileViewParticle(service, view->GetScale(), view->Owner()->WorldPosition(),
                                                 TileViewParticleEnum::GoldenTile, state);
  }
  finish();
}

}  // namespace GameView::ReplaySteps
