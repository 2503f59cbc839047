#pragma once

#include <memory>
#include <unordered_map>

#include "engine/draw/CanvasBox.h"
#include "engine/draw/SpriteView.h"
#include "tools/editor/command/IBoardViews.h"
#include "tools/editor/document/LevelEditorData.h"

namespace Tools {

class ActionModel;

// The board on display: its places as dots, tiles, towers and debuffs, and a marker that follows the mouse from place
// to place.
class LevelEditorView : public Engine::Component, public IBoardViews {
 public:
  void Init();
  void LoadEditorData(std::shared_ptr<const LevelEditorData> document);
  // Of a point around the board's middle; (-1, -1) outside.
  GameCore::GridPosition GetPositionForLocalPoint(Engine::Vec2 point) const;
  Engine::Vec2 PointOf(GameCore::GridPosition position) const;
  const Engine::Node& TilesBackground() const { return *_tilesBackground->Owner(); }

  void AddTileView(GameCore::TileData& tile) override;
  void RemoveTileView(const GameCore::TileData& tile) override;
  void AddTileTowerBase(const GameCore::TileTowerData& tower) override;
  void RemoveTileTowerBase(const GameCore::TileTowerData& tower) override;
  void AddDebuffView(const GameCore::DebuffData& debuff) override;
  void RemoveDebuffView(const GameCore::DebuffData& debuff) override;
  void OnDataUpdate(const GameCore::TileList& tiles) override;
  void ReconstructTileViews() override;

  void OnUpdate() override { MoveMouseFollowRect(); }
  static void Describe(Engine::TypeBuilder<LevelEditorView>& type);

 private:
  void MakeDots();
  void ResizeMarker(ActionModel* model);
  void MoveMouseFollowRect();
  Engine::Node* AddPicture(const char* templateName, Engine::Node& parent, const std::string& picture) const;

  std::shared_ptr<const LevelEditorData> _levelEditorData;
  std::unordered_map<const GameCore::TileData*, Engine::Ref<Engine::Node>> _tileViews;
  std::unordered_map<const GameCore::TileTowerData*, Engine::Ref<Engine::Node>> _tileTowerBases;
  std::unordered_map<const GameCore::DebuffData*, Engine::Ref<Engine::Node>> _debuffViews;

  Engine::Ref<Engine::CanvasBox> _tilesBackground;
  Engine::Ref<Engine::Node> _dots;
  Engine::Ref<Engine::SpriteView> _reminderRect;  // the marker
  Engine::Ref<Engine::CanvasBox> _squareLines;    // around the places that fit a phone's screen
  Engine::Vec2 _maxWidthHeightCanHold;            // from the first to the last place
  float _singleWidth = 0;                         // between two places
  float _stackShift = 0;                          // of a tower's tile, for each layer
};

}  // namespace Tools
