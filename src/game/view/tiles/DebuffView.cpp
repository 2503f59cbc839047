#include "game/view/tiles/DebuffView.h"

#include "engine/scene/Node.h"
#include "game/core/board/DebuffData.h"
#include "game/core/board/TileData.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/core/catalogue/TileTypeValues.h"
#include "kit/assets/LoadAssetsManager.h"

namespace GameView {

namespace Ids = GameCore::TileTypeValues;

void DebuffView::Init(GameCore::TileData& tile) {
  _tileData = &tile;
  _debuffData = tile.GetDebuffData();
  const int id = _debuffData ? _debuffData->GetDebuffId() : 0;
  tile.ResponseToPointerClick = id != Ids::DebuffSandId && id != Ids::DebuffIceId && id != Ids::DebuffGrassId;
  Owner()->SetActive(_debuffData != nullptr);
  if (_debuffData) StateChange(_debuffData->GetCurrentState());
}

void DebuffView::StateChange(int state) {
  const GameCore::DebuffModel& model = _debuffData->GetDebuffModel();
  std::string picture = model.Icon;
  if (model.DispelType == GameCore::DispelType::StateChange) picture += "_" + std::to_string(state);
  _image->SetSprite(App::LoadAssetsManager::Instance().GetSpriteByAtlasNameAndName("Common", picture));
  _image->SetColor({});
}

void DebuffView::SandDisappearAnimation() {
  _tileData->ResponseToPointerClick = true;
  Owner()->SetActive(false);
}

void DebuffView::Describe(Engine::TypeBuilder<DebuffView>& type) { type.Member("Image", &DebuffView::_image); }

}  // namespace GameView
