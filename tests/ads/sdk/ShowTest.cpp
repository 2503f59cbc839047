/*
 * Checks what those who ask for a rewarded advert hear back, whatever order, delay or lack there
 * is in the notices of the advert service. A nested listener writes its answers into a list of the
 * fixture; a test sends notices, lets the queue run and lets seconds pass before it compares.
 * Further tests cover a stopped game, overlapping shows, listeners that throw and notices from
 * another thread.
 */
#include <thread>

#include "AdsFixture.h"
#include "ads/sdk/listeners/QVAdDefaultListener.h"
#include "engine/base/GameTime.h"
#include "engine/base/MainThread.h"

namespace Ads {
namespace {

// How shows end for those who asked for them.
class ShowTest : public AdsTest {
 protected:
  struct Asker : QVAdRewardShowListener {
    explicit Asker(std::vector<std::string>& told) : Told(told) {}
    void OnRewardNotReady() override { Told.push_back("not ready"); }
    void OnRewardedReceived() override {
      Told.push_back("rewarded");
      // The answer is written down before the throw, so a failing asker still shows that it was
      // told.
      if (Fails) throw std::runtime_error("the purse is full");
    }
    void OnRewardCloseBeforeRewarded() override { Told.push_back("closed early"); }
    // A reference to the list of the fixture: several askers write into the same one, and so a
    // second answer to anybody is seen.
    std::vector<std::string>& Told;
    bool Fails = false;
  };

  ShowTest() {
    // A single default result repeats for each load, so an advert is ready again one second after
    // it is asked for.
    Service.Units["rew_1"] = {{}};
    Start();
    Run(2);
  }

  // The asker comes back so that a test can still change it before the notices arrive. Tests may
  // also drop the pointer and expect an answer all the same.
  std::shared_ptr<Asker> Show() {
    const auto asker = std::make_shared<Asker>(Told);
    QVAdManager::ShowRewarded("coins", asker);
    return asker;
  }

  std::vector<std::string> Told;
};

TEST_F(ShowTest, EveryRewardedShowEndsWithOneAnswer) {
  struct Case {
    std::vector<Kind> Notices;
    int Seconds;
    const char* Answer;
  };
  // Seconds is the time within which the answer must be there. A reward that comes after the
  // closing still counts, so a closing without one is answered only after a wait, within 2
  // seconds. A show without any notice is given up within 4.
  const Case cases[] = {{{Kind::Shown, Kind::Rewarded, Kind::Closed}, 0, "rewarded"},
                        {{Kind::Shown, Kind::Closed, Kind::Rewarded}, 0, "rewarded"},
                        {{Kind::Shown, Kind::Closed}, 2, "closed early"},
                        {{Kind::ShowFailed}, 0, "closed early"},
                        {{}, 4, "closed early"}};
  for (const Case& each : cases) {
    Show();
    Service.Tell(each.Notices);
    Settle();
    Run(each.Seconds);
    EXPECT_THAT(Told, ElementsAre(each.Answer));
    // Ten more seconds would bring out a second answer, such as a late "closed early" after a
    // reward.
    Run(10);
    EXPECT_EQ(Told.size(), 1u) << "later, after " << each.Answer;
    Told.clear();
    Service.Tell({Kind::Closed});  // lets the next advert load
    Run(2);
  }

  // Loads fail from here on. The first show uses up the advert that is still loaded and its
  // closing asks for one that does not come, so the second show is refused within the call itself.
  Service.Units["rew_1"] = {{.ErrorCode = 204}};
  Show();
  Service.Tell({Kind::Shown, Kind::Closed});
  Run(10);
  Told.clear();
  Show();
  EXPECT_THAT(Told, ElementsAre("not ready"));
}

TEST_F(ShowTest, ALongAdvertPaysWhileItStopsTheGame) {
  Show();
  Service.Tell({Kind::Shown});
  Settle();
  // Stops the time of the game while sixty seconds pass, far beyond the waits in the table above.
  // None of these waits may end the show before its reward.
  Engine::GameTime::SetScale(0);
  Run(60);
  Service.Tell({Kind::Rewarded, Kind::Closed});
  Settle();
  Engine::GameTime::SetScale(1);
  Run(10);
  EXPECT_THAT(Told, ElementsAre("rewarded"));
}

TEST_F(ShowTest, OneAdvertPaysOnce) {
  Show();
  Service.Tell({Kind::Shown, Kind::Closed});
  Settle();
  Run(1);  // the first one still waits for its reward
  // The next advert has loaded in that second, while the first show has not been given up. Both
  // askers write into one list, so a reward paid to both would stand there twice.
  Show();
  Service.Tell({Kind::Shown, Kind::Rewarded, Kind::Closed});
  Run(10);
  EXPECT_THAT(Told, ElementsAre("rewarded"));
}

TEST_F(ShowTest, ASecondTapWhileTheAdvertComesUpCostsNothing) {
  Show();
  Show();
  Service.Tell({Kind::Shown, Kind::Rewarded, Kind::Closed});
  Run(10);
  // The second asker is turned away at once, before any notice, and the first keeps its reward.
  EXPECT_THAT(Told, ElementsAre("not ready", "rewarded"));
}

TEST_F(ShowTest, AFailingListenerCostsNobodyElseHisNotice) {
  struct Broken : QVAdDefaultListener, QVRewardedAdListener {
    void OnAdDisplayed(const QVAdInfo&) override { throw std::runtime_error("broken"); }
    void OnUserRewarded(const QVAdInfo&, const QVReward&) override { throw std::runtime_error("broken"); }
  };
  const auto broken = std::make_shared<Broken>();
  QVAdManager::AddQVAdListener(broken);
  QVAdManager::AddQVRewardedAdListener(broken);
  Show()->Fails = true;
  Service.Tell({Kind::Shown, Kind::Rewarded, Kind::Closed});
  Run(10);
  EXPECT_THAT(Told, ElementsAre("rewarded"));
  // One fault each comes from the displayed notice, the rewarded notice and the asker. They are
  // collected instead of passing up through the SDK, where the first would have cut off the
  // others.
  EXPECT_EQ(Faults.Faults().size(), 3u);
}

TEST_F(ShowTest, NoticesOfOtherThreadsComeOnTheMainOne) {
  struct Witness : QVAdDefaultListener {
    void OnAdDisplayed(const QVAdInfo&) override { IsOnMain = Engine::MainThread::Is(); }
    // Empty until the notice comes, which keeps "not told yet" apart from "told on a wrong
    // thread".
    std::optional<bool> IsOnMain;
  };
  const auto witness = std::make_shared<Witness>();
  QVAdManager::AddQVAdListener(witness);
  Show();
  // Joined before the first check, so the notice has surely been sent and merely waits for the
  // main thread.
  std::thread([this] { Service.Tell({Kind::Shown}); }).join();
  EXPECT_EQ(witness->IsOnMain, std::nullopt);
  Settle();
  EXPECT_EQ(witness->IsOnMain, true);
}

}  // namespace
}  // namespace Ads
