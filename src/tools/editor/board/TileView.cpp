/*
 * Draws one tile of the board from its data. Init must come first, as the other methods read the
 * tile it stores; the view doesn't own that tile, which has to outlive it.
 */
#include "tools/editor/board/TileView.h"

#include "engine/scene/Node.h"
#include "game/core/board/TileData.h"
#include "game/core/catalogue/TileModel.h"
#include "tools/editor/data/DataManager.h"

namespace Tools {

namespace {

constexpr int OrdersOfLayer = 100;  // more than a board has rows: lower rows overlap the upper ones

// An empty name leaves the sprite as it was.
void Show(Engine::SpriteView& view, const std::string& picture) {
  if (!picture.empty()) view.SetSprite("Common/" + picture);
}

}  // namespace

void TileView::Init(const GameCore::TileData& tile, float width) {
  _tile = &tile;
  Show(*_board, tile.GetBoard());
  Show(*_image, tile.GetIcon());
  const GameCore::TileSize& size = tile.GetSize();
  // The cover's own width is the measure: a width of 200 over a cover of 100 gives 2, so a tile of
  // size 2 by 1 is scaled by 4 and 2.
  const float scale = width / _cover->Size().X;
  Owner()->SetLocalScale({scale * static_cast<float>(size.X), scale * static_cast<float>(size.Y)});
  // The layer outweighs the row: Z 0 in row 5 gives 105, Z 1 in row 0 gives 200.
  _sortingGroup->SetOrder((tile.Z + 1) * OrdersOfLayer + tile.Y);
  ShowZIndex();
  OnDataUpdate();
  OnCurrentShowMaxZChanged();
}

// Layers are shown counting from 1. Meant to run once for each view, because every further digit
// is a new copy.
void TileView::ShowZIndex() {
  const std::string number = std::to_string(_tile->Z + 1);
  const Engine::Vec2 first = _digit->Owner()->LocalPosition();
  const float width = _digit->Size().X;
  for (size_t i = 0; i < number.size(); ++i) {
    auto* digit = i == 0 ? _digit.Get() : _digit->Owner()->Copy(_digit->Owner()->Parent())->Get<Engine::SpriteView>();
    digit->SetSprite(std::string("Common/number_") + number[i]);
    digit->Owner()->SetLocalPosition(first + Engine::Vec2{width * static_cast<float>(i), 0});
  }
}

void TileView::OnDataUpdate() { _cover->SetAlpha(_tile->HasCover ? 0.5f : 0); }

void TileView::OnCurrentShowMaxZChanged() {
  const int limit = DataManager::Instance().CurrentEditorData()->CurrentShowMaxZ();
  if (limit == LevelEditorData::ShowAllZIndex) return Owner()->SetActive(true);
  // Only hides. After a higher limit the tile returns because LevelEditorView builds new views on
  // that change. A limit of 3 leaves Z 0 to 2 visible.
  if (_tile->Z >= limit) Owner()->SetActive(false);
}

void TileView::Describe(Engine::TypeBuilder<TileView>& type) {
  using T = TileView;
  type.Members<&T::_board, &T::_image, &T::_cover, &T::_digit, &T::_sortingGroup>();
}

}  // namespace Tools
