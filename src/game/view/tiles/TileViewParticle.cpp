#include "game/view/tiles/TileViewParticle.h"

#include <stdexcept>

#include "framework/pool/RecyclableObjectManager.h"
#include "game/view/replay/Feedback.h"

namespace GameView {

using Engine::Action;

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
  const Action ended = Engine::Bind(this, [this, finished] {
    finished();
    Framework::RecyclableObjectManager::Instance().Recycle(*this);
  });
  if (particle == TileViewParticleEnum::GoldenTile) {
    PlayFeedback("coreplay_enemy_golden_tile");
    _goldenTileParticleView->Owner()->SetActive(true);
    _goldenTileParticleView->Play(toState, ended);
    return;
  }
  auto& view = ViewOf(particle);
  view->Owner()->SetActive(true);
  view->Play(ended);
}

Engine::Ref<Framework::ParticleView>& TileViewParticle::ViewOf(TileViewParticleEnum particle) {
  switch (particle) {
    case TileViewParticleEnum::Split: return _splitParticleView;
    case TileViewParticleEnum::Sand: return _sandParticleView;
    case TileViewParticleEnum::Ice: return _iceParticleView;
    case TileViewParticleEnum::Grass: return _grassParticleView;
    case TileViewParticleEnum::MagicTileShow: return _magicTileShowParticleView;
    case TileViewParticleEnum::Ladybird: return _ladybirdParticleView;
    case TileViewParticleEnum::Firework: return _fireworkParticleView;
    case TileViewParticleEnum::Petals: return _petalsParticleView;
    case TileViewParticleEnum::Confetti: return _confettiParticleView;
    default: throw std::out_of_range("particleEnum");
  }
}

void TileViewParticle::OnRecyclableRecycled() {
  for (const auto& view :
       {_splitParticleView, _sandParticleView, _iceParticleView, _grassParticleView, _magicTileShowParticleView,
        _ladybirdParticleView, _fireworkParticleView, _petalsParticleView, _confettiParticleView}) {
    view->Owner()->SetActive(false);
  }
  _goldenTileParticleView->Owner()->SetActive(false);
}

void TileViewParticle::Describe(Engine::TypeBuilder<TileViewParticle>& type) {
  type.Member("Split", &TileViewParticle::_splitParticleView);
  type.Member("Sand", &TileViewParticle::_sandParticleView);
  type.Member("Ice", &TileViewParticle::_iceParticleView);
  type.Member("Grass", &TileViewParticle::_grassParticleView);
  type.Member("MagicTileShow", &TileViewParticle::_magicTileShowParticleView);
  type.Member("Ladybird", &TileViewParticle::_ladybirdParticleView);
  type.Member("Firework", &TileViewParticle::_fireworkParticleView);
  type.Member("Petals", &TileViewParticle::_petalsParticleView);
  type.Member("Confetti", &TileViewParticle::_confettiParticleView);
  type.Member("GoldenTile", &TileViewParticle::_goldenTileParticleView);
}

}  // namespace GameView
