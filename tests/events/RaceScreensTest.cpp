#include "EventScreensFixture.h"
#include "events/race/WaterRaceCellView.h"
#include "events/rules/race/WaterRaceSystem.h"
#include "player/IReporter.h"
#include "player/reward/AssetHelper.h"
#include "player/reward/RewardHelper.h"

using Events::WaterRaceSystem;

class RaceScreensTest : public EventScreensTest {
 protected:
  static WaterRaceSystem& Race() { return Get<WaterRaceSystem>(Type::WaterRace); }

  static void JoinRace() {
    GoTo(11, 9);
    ComeHome();
    EXPECT_EQ(Play("wait 2\ntap Content/Button\nwait 1"), "");
    EXPECT_EQ(StateOf(Type::WaterRace), State::Active);
  }
  static int CoinsOf(const std::string& reward) {
    int coins = 0;
    for (const auto& asset : Player::RewardHelper::ParseReward(reward).Content) {
      if (Player::AssetHelper::IsCoin(asset)) coins += asset.Value;
    }
    return coins;
  }
  static float BoatPlace() { return Engine::Things::Find("Own/Boat")->LocalPosition().X; }
};

TEST_F(RaceScreensTest, TheBoatGoesOnFromWhereItWasLastSeen) {
  JoinRace();
  Do("add_item_number", Type::WaterRace, 5);
  ComeHome();
  EXPECT_EQ(Play("wait 3\ntap WaterRace\nwait 5"), "");
  const float seen = BoatPlace();
  EXPECT_EQ(TextOf("Own/Boat"), "5");
  EXPECT_EQ(Play("tap Board/Close\nwait 1"), "");
  Do("add_item_number", Type::WaterRace, 5);
  EXPECT_EQ(Play("tap WaterRace"), "");
  EXPECT_NEAR(BoatPlace(), seen, 0.1);
  Run(5);
  EXPECT_EQ(TextOf("Own/Boat"), "10");
  EXPECT_GT(BoatPlace(), seen + 1);
}

TEST_F(RaceScreensTest, TheArrivalPaysAndLeadsToANewRace) {
  JoinRace();
  Do("add_item_number", Type::WaterRace, Race().GetMaxProgress());
  Do("back_to_home");
  Do("open_activity", Type::GoldenCup);  // whose page shows no race
  ComeHome();
  const int coins = Root().currency.current_coin + CoinsOf(Race().GetFinishReward());
  EXPECT_EQ(Play("wait 3\nexpect WaterRacePopup \"You finished first\"\nwait 6\nexpect no WaterRacePopup\n"
                 "tap Several/Tap\nwait 4\nexpect WaterRaceEnrollPopup"),
            "");
  EXPECT_EQ(Root().currency.current_coin, coins);
  EXPECT_EQ(Play("tap Content/Button\nwait 1\ntap WaterRace\nwait 1\nexpect Own/Boat \"0\""), "");
}

TEST_F(RaceScreensTest, APrizeThatCannotBeSavedWaits) {
  JoinRace();
  Do("add_item_number", Type::WaterRace, Race().GetMaxProgress());
  ComeHome();
  auto* reporter = &Player::IReporter::Current();
  Player::IReporter::SetCurrent(nullptr);  // so that the grant fails
  EXPECT_EQ(Play("wait 9\nexpect no WaterRacePopup\nexpect no AssetsPopup"), "");
  Player::IReporter::SetCurrent(reporter);
  EXPECT_EQ(StateOf(Type::WaterRace), State::Completed);
  EXPECT_FALSE(Race().GetFinishReward().empty());
  EXPECT_EQ(Play("tap WaterRace\nwait 1\ntap Board/Close\nwait 1\nexpect AssetsPopup"), "");
}

TEST_F(RaceScreensTest, WithoutAPrizeTheEndOfTheWindowSaysGoodbye) {
  JoinRace();
  EXPECT_EQ(Play("tap WaterRace\nwait 1"), "");
  GoTo(13, 9);
  EXPECT_EQ(Play("wait 2\nexpect Board/Timer \"Finished\"\ntap Board/Close\nwait 1"), "");
  EXPECT_EQ(StateOf(Type::WaterRace), State::NotEnable);
  EXPECT_FALSE(IsThere("WaterRace"));

  GoTo(25, 9);
  ComeHome();
  EXPECT_EQ(Play("wait 2\ntap Content/Button\nwait 1"), "");
  GoTo(27, 9);
  ComeHome();
  EXPECT_EQ(Play("wait 2\nexpect WaterRaceEnrollPopupEx \"Water Race has finished!\"\ntap \"Continue\"\nwait 1"), "");
  EXPECT_EQ(StateOf(Type::WaterRace), State::NotEnable);
}

TEST_F(RaceScreensTest, LongNamesAreCut) {
  for (const auto& [name, shown] :
       {std::pair("Evangeline", "Evangeline"), {"Christopher", "Christo..."}, {"ЕкатеринаВеликая", "Екатери..."}}) {
    EXPECT_EQ(Events::WaterRaceCellView::ShownName(name), shown);
  }
}
