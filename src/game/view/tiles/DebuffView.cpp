/*
 * Chooses and shows the picture that lies over a tile. Init hides the whole node when the tile has
 * no debuff and otherwise draws the present state through StateChange.
 */
#include "game/view/tiles/DebuffView.h"

#include "engine/scene/Node.h"
#include "game/core/board/DebuffData.h"
#include "game/core/board/TileData.h"
#include "game/core/catalogue/DebuffModel.h"
#include "kit/assets/LoadAssetsManager.h"

namespace GameView {

void DebuffView::Init(const GameCore::TileData& tile) {
  _debuffData = tile.GetDebuffData();
  Owner()->SetActive(_debuffData != nullptr);
  if (_debuffData) StateChange(_debuffData->GetCurrentState());
}

// Call only after Init has found a debuff, whose model is read here.
void DebuffView::StateChange(int state) {
  const GameCore::DebuffModel& model = _debuffData->GetDebuffModel();
  std::string picture = model.Icon;
  // Only this kind has a picture for each state: an icon "X" in state 2 becomes "X_2".
  if (model.DispelType == GameCore::DispelType::StateChange) picture += "_" + std::to_string(state);
  _image->SetSprite(App::LoadAssetsManager::Instance().GetSpriteByAtlasNameAndName("Common", picture));
  _image->SetColor({});
}

void DebuffView::SandDisappearAnimation() { Owner()->SetActive(false); }

void DebuffView::Describe(Engine::TypeBuilder<DebuffView>& type) { type.Members<&DebuffView::_image>(); }

}  // namespace GameView
