/*
 * Plays one burst out of a set of child nodes on a pooled object. The kind is turned into a
 * child's name, that child is switched on, and its particle view runs until the end, when the
 * caller is told and the object recycled. Recycling switches the children off again for the next
 * use.
 */
#include "game/view/tiles/TileViewParticle.h"

#include <stdexcept>

#include "engine/scene/Node.h"
#include "framework/component/ParticleViews.h"
#include "framework/pool/RecyclableObjectManager.h"
#include "game/view/replay/Feedback.h"

namespace GameView {

using Engine::Action;

// The argument just picks the overload by its type. The texts double as child names, so a renamed
// node in the template needs the same change here.
const Engine::EnumNames<TileViewParticleEnum>& NamesOf(TileViewParticleEnum) {
  static const Engine::EnumNames<TileViewParticleEnum> names{{"Split", TileViewParticleEnum::Split},
                                                             {"Sand", TileViewParticleEnum::Sand},
                                                             {"Ice", TileViewParticleEnum::Ice},
                                                             {"Grass", TileViewParticleEnum::Grass},
                                                             {"GoldenTile", TileViewParticleEnum::GoldenTile},
                                                             {"MagicTileShow", TileViewParticleEnum::MagicTileShow},
                                                             {"Ladybird", TileViewParticleEnum::Ladybird},
                                                             {"Firework", TileViewParticleEnum::Firework},
                                                             {"Petals", TileViewParticleEnum::Petals},
                                                             {"Confetti", TileViewParticleEnum::Confetti}};
  return names;
}

void TileViewParticle::Play(TileViewParticleEnum particle, int toState, Action finished) {
  // Holds its own copy of finished, because the burst ends long after Play has returned.
  const Action ended = Engine::Bind(this, [this, finished] {
    finished();
    Framework::RecyclableObjectManager::Instance().Recycle(*this);
  });
  Engine::Node* burst = Owner()->Find(Engine::ValueTraits<TileViewParticleEnum>::ToValue(particle).AsText());
  // For a missing child this throws before anything is switched on, and finished is not told.
  if (!burst) throw std::out_of_range("particleEnum");
  burst->SetActive(true);
  // The golden tile's burst has states and a feedback of its own; for the other kinds toState is
  // ignored.
  if (particle == TileViewParticleEnum::GoldenTile) {
    PlayFeedback("coreplay_enemy_golden_tile");
    burst->Get<Framework::StateParticleView>()->Play(toState, ended);
  } else {
    burst->Get<Framework::ParticleView>()->Play(ended);
  }
}

void TileViewParticle::OnRecyclableRecycled() {
  // Play does not note which child it switched on, so all of them are switched off.
  for (Engine::Node* burst : Owner()->Children()) burst->SetActive(false);
}

}  // namespace GameView
