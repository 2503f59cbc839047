#include "game/view/tiles/attachments/PropellerViewHelper.h"

#include <memory>

#include "app/kit/assets/LoadAssetPath.h"
#include "engine/asset/Catalogue.h"
#include "engine/scene/Node.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IBagView.h"
#include "game/view/api/ICheckerBoardView.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileView.h"
#include "game/view/tiles/TileViewParticleHelper.h"
#include "game/view/tiles/attachments/PropellerView.h"

namespace GameView {

using Engine::Action;
using Engine::Vec2;

namespace {

void Burst(GameViewService& service, const Engine::Ref<TileView>& target, const Action& gone) {
  if (!target) return gone();
  TileViewParticleHelper::PlayTileViewParticle(service, target->GetScale(), target->Owner()->WorldPosition(),
                                               TileViewParticleEnum::Split);
  target->Animation().DisappearAnimation(gone);
}

void PlayOneFlyAnimation(GameViewService& service, Vec2 start, TileView* target, const Action& gone) {
  const auto hit = [&service, tile = Engine::Ref<TileView>(target), gone] { Burst(service, tile, gone); };
  Engine::Node* flying = target ? Engine::Catalogue::Create(App::LoadAssetPath::SkillPropellerTemplate,
                                                            service.GetObj<ICheckerBoardView>()->GetEffectParentView())
                                : nullptr;
  if (!flying) return hit();
  flying->SetActive(true);
  flying->SetWorldPosition(start);
  flying->Get<PropellerView>()->PlayFlyAnimation(target->Owner()->WorldPosition(), hit);
}

}  // namespace

void PropellerViewHelper::PlayFlyAnimation(Vec2 start, const GameCore::TileList& targets, GameViewService& service,
                                           Action finish) {
  if (targets.empty()) return finish();
  auto left = std::make_shared<size_t>(targets.size());
  for (GameCore::TileData* tile : targets) {
    PlayOneFlyAnimation(service, start, GamePlayerViewHelper::GetTileView(*tile), [&service, tile, left, finish] {
      service.GetObj<IBagView>()->FlyAway(*tile, {});
      if (--*left == 0) finish();
    });
  }
}

}  // namespace GameView
