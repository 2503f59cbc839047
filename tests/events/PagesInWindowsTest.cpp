// Pages that fill the window, in one that gets another shape while they are open.

#include "EventScreensFixture.h"
#include "engine/draw/Mask.h"
#include "engine/draw/Screen.h"
#include "engine/draw/SpriteView.h"
#include "engine/input/BoxArea.h"
#include "events/entrance/EventGuidePopup.h"
#include "events/rules/leaderboard/LeaderboardSystem.h"
#include "events/rules/race/WaterRaceSystem.h"
#include "events/rules/survey/UserSurveyPopupParam.h"
#include "framework/layout/AutoLayout.h"
#include "player/AssetEnum.h"
#include "player/reward/RewardHelper.h"

namespace {

using Engine::Node;
using Engine::Vec2;

struct Size {
  int Width;
  int Height;
};
constexpr Size Phone{1170, 2532}, Short{1080, 1920}, Square{960, 1030}, Wide{1600, 900};

// Joined events of the cycle, at a time of their own.
struct Page {
  const char* Popup;
  Player::ActivityType Event;
  int Day;
};
constexpr Page Pages[] = {{"IAPShop", Player::ActivityType::Unknown, 1},
                          {"TilePassPopup", Player::ActivityType::TilePass, 1},
                          {"GoldenCupPopup", Player::ActivityType::GoldenCup, 1},
                          {"FlowerFestivalPopup", Player::ActivityType::FlowerFestival, 8},
                          {"WaterRacePopup", Player::ActivityType::WaterRace, 11},
                          {"BountyTreasurePopup", Player::ActivityType::BountyTreasure, 18},
                          {"UserSurveyQuestionPopup", Player::ActivityType::Unknown, 1}};

class PagesInWindowsTest : public EventScreensTest {
 protected:
  ~PagesInWindowsTest() override { SetWindow(Phone); }

  static void SetWindow(Size size) {
    Engine::Screen::Instance().SetPixelSize(size.Width, size.Height);
    Run(0.05);
  }

  static void Begin(const Page& page) {
    GoTo(page.Day, 9);
    WinLevels(1);
    if (page.Event == Type::Unknown) return;
    Do("claim_reward", page.Event, Events::LeaderboardSystem::JoinTaskID, 0);
    Do("add_item_number", page.Event, 7);
  }

  static void Open(const Page& page) {
    std::shared_ptr<Events::UserSurveyPopupParam> survey;
    if (page.Popup == std::string("UserSurveyQuestionPopup")) {
      survey = std::make_shared<Events::UserSurveyPopupParam>();
      Events::UserSurveyQuestionMeta question;
      question.Title = "How do you like it?";
      question.Type = Events::UserSurveyQuestionMeta::Single;
      question.Answers.resize(6);
      survey->Questions = {question};
    }
    Framework::PopupManager::Instance().Push(page.Popup, survey);
  }

  // Where everything is that can be touched, is cut off or keeps to an edge, and how large.
  using Places = std::vector<std::pair<std::string, Vec2>>;
  static Places Looks() {
    Places looks;
    const auto add = [&](const Node& node, Vec2 size) {
      looks.emplace_back(node.Path(), node.WorldPosition());
      looks.emplace_back(node.Path() + ", size", size * node.WorldScale());
    };
    const Node& page = *Engine::Things::Find("PopupParent");  // closed ones are inactive
    for (const auto* area : page.GetAllInChildren<Engine::BoxArea>()) add(*area->Owner(), area->Size());
    for (const auto* mask : page.GetAllInChildren<Engine::Mask>()) add(*mask->Owner(), mask->LocalRect().Size());
    for (const auto* layout : page.GetAllInChildren<Framework::AutoLayout>()) {
      const auto* picture = layout->Owner()->Get<Engine::SpriteView>();
      add(*layout->Owner(), picture ? picture->Size() : Vec2{1, 1});
    }
    return looks;
  }

  static void Compare(const Places& found, const Places& wanted) {
    ASSERT_EQ(found.size(), wanted.size());
    ASSERT_GT(found.size(), 8u);
    for (size_t i = 0; i < wanted.size(); ++i) {
      const auto& [name, place] = found[i];
      const Vec2 best = wanted[i].second;
      EXPECT_LT((place - best).Length(), 0.02f)
          << name << ": " << place.X << ", " << place.Y << " in place of " << best.X << ", " << best.Y;
    }
  }
};

}  // namespace

TEST_F(PagesInWindowsTest, APageLooksAsIfItHadBeenOpenedInTheWindowAsItIsNow) {
  auto& popups = Framework::PopupManager::Instance();
  for (const Page& page : Pages) {
    Begin(page);
    for (const Size size : {Phone, Wide, Square, Short}) {
      SCOPED_TRACE(page.Popup + (" at " + std::to_string(size.Width)) + " x " + std::to_string(size.Height));
      SetWindow(size);
      Open(page);
      Run(6);
      const auto wanted = Looks();
      popups.PopAll();
      Run(1);

      for (const bool isCovered : {false, true}) {
        SetWindow(size.Width == Wide.Width ? Phone : Wide);
        Open(page);
        SetWindow(Square);  // in the middle of its entrance
        Run(1);
        if (isCovered) popups.Push("GoldenCupGuidePopup");
        for (const Size other : {Wide, Phone, Square, size}) SetWindow(other);
        if (isCovered) popups.Pop<Events::GoldenCupGuidePopup>();
        Run(5);
        Compare(Looks(), wanted);
        popups.PopAll();
        Run(1);
      }
    }
  }
}

// In a high window it lies in the list, in a low one further down.
TEST_F(PagesInWindowsTest, ARankingKeepsThePlayersRowInSight) {
  const Page& cup = Pages[2];
  GoTo(cup.Day, 9);
  Do("back_to_home");
  WinLevels(1);
  GoTo(cup.Day + 2, 9);
  Do("back_to_home");
  const auto& rules = Get<Events::LeaderboardSystem>(cup.Event);
  Do("add_item_number", cup.Event, static_cast<int>(rules.GetAllPlayers()[6].CupCount) - rules.GetCupCount());
  SetWindow(Phone);
  Open(cup);
  Run(1);
  EXPECT_FALSE(IsThere("Content/OwnRow"));
  SetWindow(Short);
  EXPECT_TRUE(IsThere("Content/OwnRow"));
}

TEST_F(PagesInWindowsTest, WhatRunsGoesOnWhileTheWindowChanges) {
  const auto change = [] {
    for (int i = 0; i < 50; ++i) {
      for (const Size size : {Wide, Phone, Square, Short}) SetWindow(size);
    }
  };
  auto& popups = Framework::PopupManager::Instance();
  const Page& pass = Pages[1];
  Begin(pass);
  Open(pass);
  Run(3);
  popups.PopAll();
  Do("add_item_number", pass.Event, 40);
  Open(pass);
  change();  // while its list goes on from stage to stage
  const Places found = Looks();
  popups.PopAll();
  Open(pass);
  Run(3);
  Compare(found, Looks());
  popups.PopAll();

  const Page& race = Pages[4];
  Begin(race);
  auto& rules = Get<Events::WaterRaceSystem>(race.Event);
  Do("add_item_number", race.Event, rules.GetMaxProgress());
  Open(race);
  const int coins = Root().currency.current_coin;
  const auto prize = Player::RewardHelper::ParseReward(rules.GetFinishReward());
  change();  // while the boats arrive, the page closes by itself and hands out the prize
  EXPECT_TRUE(IsThere("AssetsPopup"));
  EXPECT_GT(Root().currency.current_coin, coins);
  EXPECT_EQ(Root().currency.current_coin,
            coins + Player::RewardHelper::GetAssetNum(prize, static_cast<int>(Player::AssetEnum::coin)));
}
