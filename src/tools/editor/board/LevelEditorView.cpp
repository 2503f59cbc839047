/*
 * Shows a level document as scene nodes, with one map for each kind of view from the data's
 * address to its node. Init derives the step between places from the background's size, and all
 * later placing relies on it, so it must run before a document is loaded. LoadEditorData builds
 * everything anew; the add and remove methods then change single views. The marker is moved on
 * every update, apart from the document.
 */
#include "tools/editor/board/LevelEditorView.h"

#include <cmath>

#include "engine/asset/Catalogue.h"
#include "engine/draw/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "game/core/catalogue/DebuffModel.h"
#include "game/core/catalogue/TileConfigManager.h"
#include "game/view/scene/GamePlayerHelper.h"
#include "tools/editor/Values.h"
#include "tools/editor/board/TileView.h"
#include "tools/editor/board/TileViewCaculateHelper.h"
#include "tools/editor/data/DataManager.h"

using namespace Engine;
using GameCore::GridPosition;
using GameCore::TileTowerData;

namespace Tools {

namespace {

constexpr int MaxX = Values::SupportMaxPositionX;
constexpr int MaxY = Values::SupportMaxPositionY;
constexpr float Border = 200;         // of the board's area, for both sides together
constexpr float TowerBorder = 20;     // by which a tower's base is wider than its tiles
constexpr Vec2 ScreenPlaces{13, 15};  // steps that a phone shows

// Data without a view is ignored, so callers needn't check first. A reference that no longer leads
// to a node is only dropped from the map.
template <class Views, class Model>
void Remove(Views& views, const Model& model) {
  const auto found = views.find(&model);
  if (found == views.end()) return;
  if (found->second) found->second->DestroyNow();
  views.erase(found);
}

template <class Views>
void RemoveAll(Views& views) {
  for (auto& [model, view] : views) {
    if (view) view->DestroyNow();
  }
  views.clear();
}

// Where a tile of a tower lies, one layer above the last.
Vec2 ShiftOf(const TileTowerData& tower) {
  // Up shares the default, so a value other than the three named also stacks upwards.
  switch (tower.Direction) {
    case TileTowerData::DirectionLeft: return {-1, 0};
    case TileTowerData::DirectionDown: return {0, -1};
    case TileTowerData::DirectionRight: return {1, 0};
    default: return {0, 1};
  }
}

}  // namespace

void LevelEditorView::Init() {
  _maxWidthHeightCanHold =
      TileViewCaculateHelper::GetMaxWidthHeightCanHold(MaxX, MaxY, _tilesBackground->Size() - Vec2{Border, Border});
  // 17 places have 16 gaps between them: a held width of 1600 gives a step of 100.
  _singleWidth = _maxWidthHeightCanHold.X / (MaxX - 1);
  // Divides by the places rather than the gaps, so a held width of 1600 gives about 18.8 for each
  // layer.
  _stackShift = _maxWidthHeightCanHold.X / MaxX * 2 / 10;
  _squareLines->SetSize(ScreenPlaces * _singleWidth);
  MakeDots();
  DataManager& data = DataManager::Instance();
  data.CurrentActionModelUpdated.Add(Bind(this, &LevelEditorView::ResizeMarker));
  data.OnCurrentShowMaxZChanged.Add(Bind(this, &LevelEditorView::ReconstructTileViews));
  // Sizes the marker for the action that is already chosen, without waiting for a change.
  ResizeMarker(data.GetCurrentActionModel());
}

void LevelEditorView::MakeDots() {
  for (int x = 0; x < MaxX; ++x) {
    for (int y = 0; y < MaxY; ++y) {
      // Neighbours differ in colour: (0, 0) is red, (1, 0) and (0, 1) are blue, (1, 1) is red
      // again.
      Node* dot = AddPicture("Editor/Dot", *_dots, (x + y) % 2 == 0 ? "editor_dot_red" : "editor_dot_blue");
      dot->SetLocalPosition(PointOf({x, y}));
    }
  }
}

void LevelEditorView::LoadEditorData(std::shared_ptr<const LevelEditorData> document) {
  // The old document may be freed here while the maps still hold its addresses.
  // ReconstructTileViews clears them without following them, so it has to come right after.
  _levelEditorData = std::move(document);
  ReconstructTileViews();
}

// Uses the same counts and held size as PointOf, so the point of a dot leads back to its position.
GridPosition LevelEditorView::GetPositionForLocalPoint(Vec2 point) const {
  return TileViewCaculateHelper::GetTilePositionFromHitPoint(point, MaxX, MaxY, _maxWidthHeightCanHold);
}

Vec2 LevelEditorView::PointOf(GridPosition position) const {
  return TileViewCaculateHelper::GetTileCenterPointForPosition(position, MaxX, MaxY, _maxWidthHeightCanHold);
}

Node* LevelEditorView::AddPicture(const char* templateName, Node& parent, const std::string& picture) const {
  Node* node = Catalogue::Create(templateName, &parent);
  node->Get<SpriteView>()->SetSprite("Common/" + picture);
  return node;
}

// --- Single views

void LevelEditorView::AddTileView(GameCore::TileData& tile) {
  Node* node = Catalogue::Create("Editor/TileView", _tilesBackground->Owner());
  // A tile of the usual size spans two steps, as positions count half-cells.
  node->Get<TileView>()->Init(tile, _singleWidth * 2);
  Vec2 point = PointOf({tile.X, tile.Y});
  // The lowest tile, with Z 0, stays on its place. At a shift of 18.8 the one with Z 2 lies 37.6
  // further in the tower's direction.
  if (tile.TowerData) point += ShiftOf(*tile.TowerData) * (_stackShift * static_cast<float>(tile.Z));
  node->SetLocalPosition(point);
  // Has to precede AddDebuffView, which looks for the carrier in this map. An earlier entry would
  // be overwritten without destroying its node, so remove a tile's view before adding it again.
  _tileViews[&tile] = node;
  const GameCore::DebuffData* debuff = tile.GetDebuffData();
  // A debuff can lie on several tiles; testing for the first one draws it once.
  if (debuff && debuff->AssociatedTiles.front() == &tile) AddDebuffView(*debuff);
}

void LevelEditorView::RemoveTileView(const GameCore::TileData& tile) { Remove(_tileViews, tile); }

void LevelEditorView::AddTileTowerBase(const TileTowerData& tower) {
  Node* node = AddPicture("Editor/TileTowerBase", *_tilesBackground->Owner(),
                          GameView::GamePlayerHelper::GetArrowImageDirection(tower.Direction));
  // One factor for both axes keeps the picture's shape. With a step of 100 and a picture 110 wide
  // it is (200 + 20) / 110 = 2.
  node->SetLocalScale((_singleWidth * 2 + TowerBorder) / node->Get<SpriteView>()->Size().X);
  node->SetLocalPosition(PointOf({tower.X, tower.Y}));
  _tileTowerBases[&tower] = node;
}

void LevelEditorView::RemoveTileTowerBase(const TileTowerData& tower) { Remove(_tileTowerBases, tower); }

// Part of the view of the first tile that carries it.
void LevelEditorView::AddDebuffView(const GameCore::DebuffData& debuff) {
  if (debuff.AssociatedTiles.empty()) return;
  const auto carrier = _tileViews.find(debuff.AssociatedTiles.front());
  // Without a view of the carrier there is no parent for the picture. AddTileView makes up for it
  // when that tile gets its view.
  if (carrier == _tileViews.end()) return;
  const GameCore::DebuffModel& model = debuff.GetDebuffModel();
  Node* node = AddPicture("Editor/DebuffView", *carrier->second, AddDebuffActionModel::PictureOf(model));
  const GameCore::TileSize& size = model.Size;
  node->SetLocalScale({static_cast<float>(size.X), static_cast<float>(size.Y)});
  _debuffViews[&debuff] = node;
}

void LevelEditorView::RemoveDebuffView(const GameCore::DebuffData& debuff) { Remove(_debuffViews, debuff); }

void LevelEditorView::OnDataUpdate(const GameCore::TileList& tiles) {
  for (const GameCore::TileData* tile : tiles) {
    if (const auto view = _tileViews.find(tile); view != _tileViews.end()) {
      view->second->Get<TileView>()->OnDataUpdate();
    }
  }
}

// --- All views

void LevelEditorView::ReconstructTileViews() {
  // Debuffs go first because their nodes are children of the tile nodes destroyed next.
  RemoveAll(_debuffViews);
  RemoveAll(_tileViews);
  RemoveAll(_tileTowerBases);
  // A change of the layer limit can call this before a document has been loaded.
  if (!_levelEditorData) return;
  const auto& towers = _levelEditorData->TowerDatas;
  for (int x = 0; x < towers.Width(); ++x) {
    for (int y = 0; y < towers.Height(); ++y) {
      if (const TileTowerData* tower = towers.At(x, y)) AddTileTowerBase(*tower);
    }
  }
  // Debuffs need no loop of their own, since AddTileView adds each along with its first tile.
  for (GameCore::TileData* tile : _levelEditorData->TileDatas) AddTileView(*tile);
}

// --- The marker

void LevelEditorView::ResizeMarker(ActionModel* model) {
  // The cast gives null both for no action and for one that places no tile; the marker then takes
  // the default TileSize.
  const auto* add = dynamic_cast<const AddTileActionModel*>(model);
  const GameCore::TileSize size =
      add ? GameCore::TileConfigManager::Instance().GetTileModel(add->TileId).Size : GameCore::TileSize();
  _reminderRect->SetSize(Vec2{static_cast<float>(size.X), static_cast<float>(size.Y)} * _singleWidth * 2);
}

void LevelEditorView::MoveMouseFollowRect() {
  const Vec2 mouse = Screen::Instance().ToWorld(Input::Instance().PointerPosition());
  const Vec2 point = TilesBackground().ToLocal(mouse);
  // Reaches half a step further than clicks do: with 1600 held and a step of 100 the marker
  // follows up to 900 from the middle, while a click counts up to 850. Beyond that it stays where
  // it was.
  const Vec2 edge = _maxWidthHeightCanHold / 2 + Vec2{_singleWidth, _singleWidth};
  if (_singleWidth <= 0 || std::abs(point.X) > edge.X || std::abs(point.Y) > edge.Y) return;
  // Rounds to whole steps from the middle: at a step of 100, 149 becomes 100 and 150 becomes 200.
  // This meets the dots only because both counts of places are odd, which puts a place exactly in
  // the middle.
  const auto snap = [this](float way) { return std::floor(way / _singleWidth + 0.5f) * _singleWidth; };
  _reminderRect->Owner()->SetLocalPosition({snap(point.X), snap(point.Y)});
}

void LevelEditorView::Describe(TypeBuilder<LevelEditorView>& type) {
  using T = LevelEditorView;
  type.Members<&T::_tilesBackground, &T::_dots, &T::_reminderRect, &T::_squareLines>();
}

}  // namespace Tools
