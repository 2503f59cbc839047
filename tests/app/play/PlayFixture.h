#pragma once

#include <gtest/gtest.h>

#include <algorithm>

#include "app/auto/ScreenPlayer.h"
#include "engine/base/FrameLoop.h"
#include "engine/input/BoxArea.h"
#include "framework/popup/FullScreenClickMask.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IPropViewService.h"
#include "game/core/service/IStageViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/controller/GamePlayerView.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileConfig.h"
#include "game/view/tiles/TileView.h"
#include "game/view/widgets/bag/BagView.h"
#include "game/view/widgets/bottom/PropView.h"
#include "player/Ferrule.h"
#include "support/WholeGame.h"

using Engine::FrameLoop;
using GameCore::GameManager;
using GameCore::PartStatus;
using GameCore::TileList;
using GameView::GamePlayerViewHelper;
using GameView::TileView;
using Player::AssetEnum;

// The game itself without a window, on its home scene.
class PlayTest : public testing::Test {
 protected:
  // The game starts once for all suites of the program, as for a player.
  static void SetUpTestSuite() {
    if (_game) return;
    _game = new TestSupport::WholeGame;
    _game->Start();
    std::atexit([] { delete _game; });
  }
  static TestSupport::TestFolder& Folder() { return _game->Folder; }

  // The player with that level to play next and everything that it takes.
  static void BeAt(int number) {
    Player::Ferrule::DoAction("level_jump", number);
    Player::Ferrule::DoAction("life_refill_without_cost");
    Player::Ferrule::DoAction("gain_reward", "502_9;503_9;505_9;515_9;100_5000");
  }
  static void Open(App::ScreenPlayer& player, int number) {
    BeAt(number);
    player.OpenLevel();
  }
  // Answers what the end of a level asks, until the home scene is back.
  static void GoHome(App::ScreenPlayer& player) {
    for (int seconds = 0; seconds < 20 && App::ScreenPlayer::Level(); ++seconds) {
      FrameLoop::Instance().StepFor(1);
      player.AnswerPopup(false);
    }
    ASSERT_EQ(App::ScreenPlayer::Level(), nullptr);
    EXPECT_EQ(GamePlayerViewHelper::TileViewCount(), 0u);
  }

  static int Lives() { return Player::Ferrule::RootAttr().life.current_life; }
  static GameView::GamePlayerView& Level() { return *App::ScreenPlayer::Level(); }

  // Every few taps also takes a prop, whatever still flies. A full bar is emptied for coins, twice.
  static void PlayLevel(App::ScreenPlayer& player) {
    constexpr AssetEnum props[] = {AssetEnum::undo, AssetEnum::shuffle, AssetEnum::magneto, AssetEnum::spring};
    int revives = 0;
    for (int tap = 1; !player.IsLevelOver() || revives < 2; ++tap) {
      if (player.IsLevelOver()) {
        if (GameManager::Instance().GetPartStatus() != PartStatus::Failed) return;
        ++revives;
        player.Settle();
        FrameLoop::Instance().StepFor(1.5);
        ASSERT_TRUE(player.AnswerPopup(true));
        player.Settle();
      }
      if (!player.TapNext()) player.Settle();  // the next part comes
      if (tap % 7 == 0) Use(props[tap / 7 % std::size(props)], player);
    }
  }

  static void Use(AssetEnum prop, App::ScreenPlayer& player) {
    if (GameManager::Instance().GetPartStatus() != PartStatus::OnGoing) return;
    if (!GameManager::GetViewService<GameCore::IPropViewService>().CanUseProp(prop)) return;
    for (auto* button : App::ScreenPlayer::Level()->Owner()->GetAllInChildren<GameView::PropView>()) {
      if (button->Prop() == prop) return player.Tap(*button->Owner());
    }
  }

  static TileList TilesInPlay() {
    TileList tiles = GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData().TileDatas;
    const auto add = [&](const TileList& more) { tiles.insert(tiles.end(), more.begin(), more.end()); };
    for (const TileList& column : GameManager::GetViewService<GameCore::IStageViewService>().GetStagingTiles()) {
      add(column);
    }
    add(GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles());
    return tiles;
  }

  // Tiles on the board lie where the rules have them and take taps when they are free. Each has the size of its place.
  static void ExpectPlaces() {
    for (const auto* tile : GameManager::GetViewService<GameCore::ITileViewService>().GetLevelPlayData().TileDatas) {
      const TileView* view = GamePlayerViewHelper::GetTileView(*tile);
      if (!view) continue;
      SCOPED_TRACE("tile " + std::to_string(tile->TileNum));
      EXPECT_LT((view->Owner()->LocalPosition() - GameView::LayoutHelper::GetTilePosition(*tile)).Length(), 0.001f);
      EXPECT_EQ(view->Owner()->GetInChildren<Engine::BoxArea>()->IsEnabled(), !tile->HasCover);
    }
    const TileList inBar = GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles();
    for (const auto* tile : TilesInPlay()) {
      const TileView* view = GamePlayerViewHelper::GetTileView(*tile);
      if (!view) continue;
      const bool isInBar = std::ranges::find(inBar, tile) != inBar.end();
      const float scale = isInBar ? GameView::TileConfig::ScaleInBag : GameView::LayoutHelper::GetTileViewScale();
      EXPECT_NEAR(view->Owner()->LocalScale().X, scale, 0.001f) << tile->TileNum;
    }
  }

  // What the rules hold is what can be seen, and nothing is left over.
  static void ExpectSameOnScreen() {
    const GameView::GamePlayerView& level = *App::ScreenPlayer::Level();
    const TileList tiles = TilesInPlay();
    EXPECT_EQ(GamePlayerViewHelper::TileViewCount(), tiles.size());
    for (const auto* tile : tiles) EXPECT_NE(GamePlayerViewHelper::GetTileView(*tile), nullptr) << tile->TileNum;
    ExpectPlaces();
    for (const TileView* view : level.Owner()->GetAllInChildren<TileView>()) {
      EXPECT_EQ(GamePlayerViewHelper::GetTileView(view->GetTileData()), view);
    }
    EXPECT_EQ(level.Owner()->GetInChildren<GameView::BagView>()->Tiles(),
              GameManager::GetViewService<GameCore::IBagViewService>().GetBagTiles());
    EXPECT_FALSE(Framework::FullScreenClickMask::Instance()->IsShown());
    EXPECT_EQ(level.Replay().RunningCount(), 0u);
  }

 private:
  static inline TestSupport::WholeGame* _game = nullptr;
};
