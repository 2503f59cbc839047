// The game itself without a window: shipped levels, played by taps.

#include <gtest/gtest.h>

#include <random>

#include "app/auto/ScreenPlayer.h"
#include "app/kit/scenes/SceneActions.h"
#include "app/start/GameStart.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/template/ComponentTypes.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxArea.h"
#include "engine/scene/SceneLoader.h"
#include "engine/script/Script.h"
#include "framework/FrameworkComponents.h"
#include "framework/popup/FullScreenClickMask.h"
#include "game/core/GameManager.h"
#include "game/core/board/LevelPlayData.h"
#include "game/core/level/LevelManager.h"
#include "game/core/service/IBagViewService.h"
#include "game/core/service/IPropViewService.h"
#include "game/core/service/IStageViewService.h"
#include "game/core/service/ITileViewService.h"
#include "game/view/controller/GamePlayerView.h"
#include "game/view/hints/BeginnerGuideControl.h"
#include "game/view/layout/LayoutHelper.h"
#include "game/view/scene/GamePlayerViewHelper.h"
#include "game/view/tiles/TileConfig.h"
#include "game/view/tiles/TileView.h"
#include "game/view/widgets/bag/BagView.h"
#include "game/view/widgets/board/CheckerBoardView.h"
#include "game/view/widgets/bottom/PropView.h"
#include "player/Ferrule.h"
#include "support/TestFolder.h"

using Engine::FrameLoop;
using Engine::Node;
using Engine::SceneLoader;
using GameCore::GameManager;
using GameCore::PartStatus;
using GameCore::TileList;
using GameView::GamePlayerViewHelper;
using GameView::TileView;
using Player::AssetEnum;

namespace {

class PlayTest : public testing::Test {
 protected:
  // The game starts once, as for a player.
  static void SetUpTestSuite() {
    Engine::Folders::SetPackage(VELMORA_BUILD_FOLDER "/package");
    Engine::Folders::SetPersistent(Folder() / "data");
    Engine::Folders::SetCache(Folder() / "cache");
    Engine::Log::SetPrinting(false);
    Engine::Screen::Instance().SetDrawing(false);
    Engine::RegisterEngineComponents();
    Framework::RegisterFrameworkComponents();
    App::GameStart::RegisterComponents();
    const auto start = Engine::RoutineRunner::Shared().Start(App::GameStart::Run());
    while (start.IsRunning()) {
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
      FrameLoop::Instance().Step(0.05);
    }
  }
  static TestSupport::TestFolder& Folder() {
    static TestSupport::TestFolder folder;
    return folder;
  }

  // From the home scene, with everything that it takes.
  static void Open(App::ScreenPlayer& player, int number) {
    Player::Ferrule::DoAction("level_jump", number);
    Player::Ferrule::DoAction("life_refill_without_cost");
    Player::Ferrule::DoAction("gain_reward", "502_9;503_9;505_9;515_9;100_5000");
    player.OpenLevel();
  }

  static GameView::GamePlayerView& Level() {
    return *App::ScreenPlayer::Level()->Owner()->Get<GameView::GamePlayerView>();
  }

  // Every few taps also takes a prop, whatever still flies. A full bar is emptied for coins, twice.
  static void PlayLevel(App::ScreenPlayer& player) {
    constexpr AssetEnum props[] = {AssetEnum::undo, AssetEnum::shuffle, AssetEnum::magneto, AssetEnum::spring};
    int revives = 0;
    for (int tap = 1; !player.IsLevelOver() || revives < 2; ++tap) {
      if (player.IsLevelOver()) {
        if (GameManager::Instance().GetPartStatus() != PartStatus::Failed) return;
        ++revives;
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
};

TEST_F(PlayTest, TwentyLevelsEndOnTheScreenAsInTheRules) {
  constexpr int first = 21;  // every prop is open there
  int won = 0;
  for (int number = first; number < first + 20; ++number) {
    SCOPED_TRACE("level " + std::to_string(number));
    App::ScreenPlayer player(number);
    Open(player, number);
    PlayLevel(player);
    player.Settle();
    ExpectSameOnScreen();
    won += GameManager::Instance().GetPartStatus() == PartStatus::Success;
    for (int seconds = 0; seconds < 20 && App::ScreenPlayer::Level(); ++seconds) {
      FrameLoop::Instance().StepFor(1);
      player.AnswerPopup(false);
    }
    ASSERT_EQ(App::ScreenPlayer::Level(), nullptr);
    EXPECT_EQ(GamePlayerViewHelper::TileViewCount(), 0u);
  }
  EXPECT_GT(won, 10);
}

TEST_F(PlayTest, WhatIsLeftOfAPartGoesWithIt) {
  int number = 21;
  while (GameCore::LevelManager::Instance().GetLevelInfoByIndex(number - 1)->PartInfos.size() < 2) ++number;
  App::ScreenPlayer player(number);
  Open(player, number);
  player.TapNext();
  player.Settle();
  Level().CheckIfFinished(PartStatus::Success);
  EXPECT_EQ(GameManager::Instance().CurPartIndex(), 1);
  FrameLoop::Instance().StepFor(1);
  ExpectSameOnScreen();
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(PlayTest, GivingUpBeforeTheResultShowsEndsTheLevelOnce) {
  App::ScreenPlayer player(1);
  Open(player, 21);
  const int lives = Player::Ferrule::RootAttr().life.current_life;
  Level().CheckIfFinished(PartStatus::Disaster);
  EXPECT_EQ(Engine::Script("tap Settings\ntap Quit\ntap Quit\nwait 1.5\ntap TryAgain\nwait 1").Play(), "");
  EXPECT_FALSE(player.AnswerPopup(false));
  EXPECT_EQ(Player::Ferrule::RootAttr().life.current_life, lives - 1);
  player.Settle();
  ExpectSameOnScreen();  // the new level
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

TEST_F(PlayTest, UndoTakesATileOutOfAHint) {
  App::ScreenPlayer player(1);
  Open(player, 21);
  for (bool isHinted = false; !isHinted;) {
    ASSERT_TRUE(player.TapNext());
    player.Settle();
    Level().Owner()->GetInChildren<GameView::CheckerBoardView>()->StartGuide(false);
    isHinted = GameView::BeginnerGuideControl::IsGuiding();
  }
  FrameLoop::Instance().StepFor(0.1);
  Use(AssetEnum::undo, player);
  FrameLoop::Instance().StepFor(5);
  ExpectSameOnScreen();
  Level().UnloadScene();
  FrameLoop::Instance().StepFor(0.1);
}

}  // namespace
