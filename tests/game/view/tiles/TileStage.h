/*
 * Gives tests of the level views a real engine, real tile assets and a small board of their own. A
 * test calls Start with a list of tiles, which sets up the game and the layout, then Show for the
 * tiles it needs, and Pass to let time go by. The fixture registers itself as the board, bar and
 * bottom views, so effects find their parent node and report to it. Results gather in Clicked,
 * FlownAway and Calls.
 */
#pragma once

#include <gtest/gtest.h>

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "framework/FrameworkComponents.h"
#include "framework/layout/LayoutControl.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/board/LevelSaveData.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/GameViewComponents.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IBagView.h"
#include "game/view/api/IBottomView.h"
#include "game/view/api/ICheckerBoardView.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileViewHelper.h"
#include "kit/assets/LoadAssetsManager.h"
#include "support/Folders.h"

namespace GameView {

// A part of a level with the shipped tiles, on a board without widgets around it.
class TileStage : public testing::Test, protected ICheckerBoardView, protected IBagView, protected IBottomView {
 protected:
  struct Tile {
    int X;
    int Y;
    int Z;
    int Id;
    // Zero means that the tile has no debuff.
    int DebuffId = 0;
  };
  struct Tower {
    int X;
    int Y;
    int Direction;
  };

  TileStage() {
    // Runs for the first test of the process only; all later tests share the registered components
    // and loaded assets. The package folder is set first because the steps after it may read from
    // it.
    static const bool isReady = [] {
      Engine::Folders::SetPackage(TestSupport::BuildFolder() + "/package");
      Engine::RegisterEngineComponents();
      Framework::RegisterFrameworkComponents();
      RegisterGameViewComponents();
      Engine::Screen::Instance().SetPixelSize(1170, 2532);
      Framework::LayoutControl::Fit();
      App::LoadAssetsManager::Instance().Init({});
      return true;
    }();
    EXPECT_TRUE(isReady);
    Service.RegisterObj<ICheckerBoardView>(this);
    Service.RegisterObj<IBagView>(this);
    Service.RegisterObj<IBottomView>(this);
    // Each test has its own board node, and Effects hangs below it, so destroying the board
    // removes both.
    Board = Engine::Node::Create("Board");
    Board->SetLocalPosition({0, 2.9f});
    Effects = Board->AddChild("Effects");
  }

  // The views go first, while the board they hang on still exists; this also drops waiting
  // actions, which point back to this fixture. The game manager outlives the test and is left
  // without boards.
  ~TileStage() override {
    GamePlayerViewHelper::ClearTileViews();
    Board->DestroyNow();
    GameCore::GameManager::Instance().InitGame({}, {});
  }

  // Goes through the save format, so a test board is built by the same class as a saved level.
  static std::unique_ptr<GameCore::LevelPlayData> MakeBoard(const std::vector<Tile>& tiles,
                                                            const std::vector<Tower>& towers = {}) {
    GameCore::LevelSaveData file;
    file.TemplateId = "test";
    file.LevelWidth = 24;
    file.LevelHeight = 26;
    for (const Tile& tile : tiles) {
      // The size before the push is the index of the new entry: the first tile with a debuff gets
      // 0, the second 1, and a tile without one gets -1.
      const int debuff = tile.DebuffId ? static_cast<int>(file.DebuffDatas.size()) : -1;
      if (tile.DebuffId) file.DebuffDatas.push_back({tile.DebuffId});
      file.LevelData.push_back({tile.X, tile.Y, tile.Z, tile.Id, debuff});
    }
    for (const Tower& tower : towers) file.StackData.push_back({tower.X, tower.Y, tower.Direction});
    return GameCore::LevelPlayData(file).Clone();
  }

  // The order matters: the layout is worked out from the boards of the game, so the game must have
  // them first. Call this before Tiles or Show.
  void Start(std::unique_ptr<GameCore::LevelPlayData> board) {
    std::vector<std::unique_ptr<GameCore::LevelPlayData>> boards;
    boards.push_back(std::move(board));
    GameCore::GameManager::Instance().InitGame({}, std::move(boards));
    LayoutHelper::InitWithCorePlaySize(10.36f, 14);
    const auto& shown = GameCore::GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData();
    // These are distances between the outermost tile places, without the two cells that a tile
    // itself takes up.
    TileViewHelper::SetLevelWidthAndHeight(shown.MaxX - shown.MinX, shown.MaxY - shown.MinY);
  }
  void Start(const std::vector<Tile>& tiles) { Start(MakeBoard(tiles)); }

  // Returns the list of the running level itself, so a test that changes the level and still needs
  // the old list has to copy it.
  const GameCore::TileList& Tiles() {
    return GameCore::GameManager::Instance().ViewService<GameCore::ITileViewService>().GetLevelPlayData().TileDatas;
  }

  // The view of a tile, at its place on the board.
  TileView& Show(GameCore::TileData& tile) {
    // A tap is only noted down and makes no move; a test that wants the rules to act calls
    // OnClickTile itself.
    TileView* view =
        TileViewHelper::CreateTileView(tile, Board, [this](GameCore::TileData& it) { Clicked.push_back(&it); });
    // With both flags off there is no fly-in, and the tile can be used at once.
    TileViewHelper::PlayTileViewAppearAnimation(*view, false, false, {});
    return *view;
  }

  static void Pass(double seconds) { Engine::FrameLoop::Instance().StepFor(seconds); }

  // Counts how often it was called.
  Engine::Action Count(const std::string& name) {
    // The name is copied, but the counter belongs to the fixture, so the action must not be called
    // after the test has ended.
    return [this, name] { ++Calls[name]; };
  }

  GameViewService Service;
  Engine::Node* Board;
  Engine::Node* Effects;
  GameCore::TileList Clicked;
  GameCore::TileList FlownAway;
  std::map<std::string, int> Calls;

  // The empty overrides never call their action, so nothing that waits for one of these flights
  // goes on.
  void FlyToCore(GameCore::TileData&, Engine::Action) override {}
  void AddTileView(const GameCore::TileList&, bool, bool, Engine::Action) override {}
  void UpdateTileView(const GameCore::TileList&) override {}
  void TransformTileView(const GameCore::TileList&) override {}
  Engine::Node* GetEffectParentView() override { return Effects; }
  void Shuffle(const GameCore::TileList&, Engine::Action) override {}
  void FlyToBag(GameCore::TileData&, Engine::Action) override {}
  // Notes the tile without finishing the flight; the order of the list is the order of the calls.
  void FlyAway(GameCore::TileData& tile, Engine::Action) override { FlownAway.push_back(&tile); }
  void DoMatch3(const GameCore::TileList&, Engine::Action) override {}
  void SyncAndResetTiles() override {}
  Engine::Vec2 AttackStartPos() override { return {}; }
  Engine::Node* GetPropButton(Player::AssetEnum) override { return nullptr; }
  Engine::Node* GetMagnet() override { return nullptr; }
};

}  // namespace GameView
