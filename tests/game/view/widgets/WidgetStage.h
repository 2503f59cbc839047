/*
 * Gives widget tests a level of a few tiles, the shipped widgets and time that moves on when a
 * test asks for it. Start hands the tiles to GameManager and sets the layout, Add builds a widget
 * under Level, and Pass runs the frames in which animations take place. The fixture itself
 * receives the taps, prop clicks and landings and keeps them in Calls, TappedTiles and
 * TappedProps. The rules and the tile views are reached statically and outlive a test, so the
 * destructor empties both.
 */
#pragma once

#include <map>

#include "engine/asset/Catalogue.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Node.h"
#include "engine/template/ComponentTypes.h"
#include "engine/text/TextView.h"
#include "framework/FrameworkComponents.h"
#include "framework/layout/LayoutControl.h"
#include "game/core/Fixture.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/GameViewComponents.h"
#include "game/view/api/GameViewService.h"
#include "game/view/api/IHints.h"
#include "game/view/api/IPropClick.h"
#include "game/view/api/ITileClick.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileViewHelper.h"
#include "kit/KitComponents.h"
#include "kit/assets/LoadAssetsManager.h"
#include "player/PlayerFixture.h"
#include "support/TestSettings.h"
#include "uikit/UiKitComponents.h"

namespace GameView {

using Engine::Vec2;
using GameCore::GameManager;
using GameCore::TileData;
using GameCore::TileList;
using Player::AssetEnum;

// The shipped widgets around a level of a few tiles. Taps are written down; props reach the rules.
class WidgetStage : public PlayerFixture, protected IHints, protected ITileClick, protected IPropClick {
 protected:
  struct Tile {
    int X;
    int Y;
    int Z;
    int Id;
    // 0 means none.
    int DebuffId = 0;
  };

  WidgetStage() {
    // Runs once, for the first fixture of the process. The screen size is part of it, so a test
    // that changes the size has to set it back.
    static const bool isReady = [] {
      Engine::RegisterEngineComponents();
      Framework::RegisterFrameworkComponents();
      UiKit::RegisterUiKitComponents();
      App::RegisterKitComponents();
      RegisterGameViewComponents();
      SetScreen(1170, 2532);
      App::LoadAssetsManager::Instance().Init({});
      return true;
    }();
    EXPECT_TRUE(isReady);
    // Both hosts point at members of this fixture, so each new fixture has to set them again.
    GameCore::HostPlayer::SetCurrent(&Profile);
    GameCore::HostReports::SetCurrent(&CoreReports);
    Service.RegisterObj<ITileClick>(this);
    Service.RegisterObj<IPropClick>(this);
    Level = Engine::Node::Create("Level");
  }
  ~WidgetStage() override {
    // The views go first, then the nodes under Level, and last the tiles in the rules to which the
    // views belonged.
    GamePlayerViewHelper::ClearTileViews();
    Level->DestroyNow();
    GameManager::Instance().InitGame({}, {});
  }

  static void SetScreen(int width, int height) {
    Engine::Screen::Instance().SetPixelSize(width, height);
    Framework::LayoutControl::Fit();
  }

  // One part for each list.
  void Start(const std::vector<std::vector<Tile>>& parts) {
    std::vector<std::unique_ptr<GameCore::LevelPlayData>> boards;
    for (const auto& tiles : parts) {
      GameCore::LevelSaveData file;
      file.TemplateId = "test";
      file.LevelWidth = file.LevelHeight = 20;
      for (const Tile& tile : tiles) {
        // The index is taken before the entry is added: the first tile with a debuff gets 0, the
        // next such tile 1, and a tile without one gets -1.
        const int debuff = tile.DebuffId ? static_cast<int>(file.DebuffDatas.size()) : -1;
        if (tile.DebuffId) file.DebuffDatas.push_back({tile.DebuffId});
        file.LevelData.push_back({tile.X, tile.Y, tile.Z, tile.Id, debuff});
      }
      // The data built here is a temporary, so the game receives a clone that it can own.
      boards.push_back(GameCore::LevelPlayData(file).Clone());
    }
    GameManager::Instance().InitGame({}, std::move(boards));
    // A fixed size for tests that do not lay out the board themselves.
    LayoutHelper::InitWithCorePlaySize(10.36f, 14);
  }

  template <class Widget>
  Widget& Add(const char* address) {
    // The widget belongs to Level and goes with it. The address must exist and carry a Widget, as
    // the result is used without a check.
    return *Engine::Catalogue::Create(address, Level)->Get<Widget>();
  }

  static TileList Tiles() {
    // Read anew on each call. The list shrinks when tiles are taken and changes with the part, so
    // a test that needs steady indexes keeps a copy.
    return GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData().TileDatas;
  }
  // Null when the tile has no view, for example after its match has vanished.
  static TileView* ViewOf(const TileData& tile) { return GamePlayerViewHelper::GetTileView(tile); }
  static void Pass(double seconds) { Engine::FrameLoop::Instance().StepFor(seconds); }
  static const std::string& TextAt(const Engine::Component& widget, const char* path) {
    return widget.Owner()->Find(path)->Get<Engine::TextView>()->Text();
  }
  static bool IsShown(const Engine::Component& widget, const char* path) {
    return widget.Owner()->Find(path)->ActiveInTree();
  }
  Engine::Action Count(const std::string& name) {
    // Holds on to the fixture, so the action must not run after the test. A name that was not
    // called yet reads as 0 from Calls.
    return [this, name] { ++Calls[name]; };
  }

  TestSettings Config;
  GameCore::TestPlayer Profile;
  GameCore::TestReports CoreReports;
  GameViewService Service;
  Engine::Node* Level;
  std::map<std::string, int> Calls;
  TileList TappedTiles;
  std::vector<AssetEnum> TappedProps;

  void OnTileAnimationFinished() override { ++Calls["landed"]; }
  void OnTileClick(TileData& tile) override { TappedTiles.push_back(&tile); }
  void OnPropClick(AssetEnum prop) override {
    // Noted before the rules act on it.
    TappedProps.push_back(prop);
    GameManager::Instance().OnPropClick(prop);
  }
};

}  // namespace GameView
