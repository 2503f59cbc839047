/*
 * Sends one propeller to each target tile and calls `finish` once all the tiles have been dealt
 * with. Each flight ends in Burst, which plays the particles and the disappearance; after that the
 * tile leaves the bar and is counted by AfterAll. Steps that lack a view or a propeller call their
 * callback at once, so the count is still reached. The service and the tiles are captured by
 * reference or pointer and must outlive the flights.
 */
#include "game/view/tiles/attachments/PropellerViewHelper.h"

#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "game/view/api/AfterAll.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IBagView.h"
#include "game/view/api/ICheckerBoardView.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileView.h"
#include "game/view/tiles/TileViewParticleHelper.h"
#include "game/view/tiles/attachments/PropellerView.h"
#include "kit/assets/LoadAssetPath.h"

namespace GameView {

using Engine::Action;
using Engine::Vec2;

namespace {

// A shuffle may have given the view that the propeller flew to to another tile.
void Burst(GameViewService& service, const GameCore::TileData& tile, const Action& gone) {
  TileView* target = GamePlayerViewHelper::GetTileView(tile);
  // With no view there is nothing to burst, but the tile must still be counted.
  if (!target) return gone();
  TileViewParticleHelper::PlayTileViewParticle(service, target->GetScale(), target->Owner()->WorldPosition(),
                                               TileViewParticleEnum::Split);
  target->Animation().DisappearAnimation(gone);
}

void PlayOneFlyAnimation(GameViewService& service, Vec2 start, const GameCore::TileData& tile, const Action& gone) {
  const TileView* target = GamePlayerViewHelper::GetTileView(tile);
  const auto hit = [&service, &tile, gone] { Burst(service, tile, gone); };
  // No flight without a goal: Burst looks for the view again and, if there is still none, goes
  // straight to `gone`.
  if (!target) return hit();
  // The goal is the place of the view at the start; the propeller does not follow a view that
  // moves.
  PropellerViewHelper::Fly(App::LoadAssetPath::SkillPropellerTemplate, start, target->Owner()->WorldPosition(), service,
                           hit);
}

}  // namespace

void PropellerViewHelper::Fly(const char* flyingTemplate, Vec2 start, Vec2 end, GameViewService& service,
                              Action arrived) {
  Engine::Node* flying =
      Engine::Catalogue::Create(flyingTemplate, service.GetObj<ICheckerBoardView>()->GetEffectParentView());
  if (!flying) return arrived();
  flying->SetActive(true);
  // Must come before PlayFlyAnimation, which reads the node's own place as the start of the path.
  flying->SetWorldPosition(start);
  flying->Get<PropellerView>()->PlayFlyAnimation(end, std::move(arrived));
}

void PropellerViewHelper::PlayFlyAnimation(Vec2 start, const GameCore::TileList& targets, GameViewService& service,
                                           Action finish) {
  const Action gone = AfterAll(targets.size(), std::move(finish));
  for (GameCore::TileData* tile : targets) {
    // The tile leaves the bar before it is counted, so `finish` finds the bar without it.
    PlayOneFlyAnimation(service, start, *tile, [&service, tile, gone] {
      service.GetObj<IBagView>()->FlyAway(*tile, {});
      gone();
    });
  }
}

}  // namespace GameView
