/*
 * Checks how rules of the game refuse shows and loads, and how a list of blocked devices and
 * system versions decides. The first two tests give the SDK rules with a fixed answer and then
 * look at the reports, the banner calls and how often a rule was asked. The last one calls the
 * list directly, without starting the SDK.
 */
#include "AdsFixture.h"
#include "ads/sdk/loading/QVAdLoadService.h"
#include "ads/sdk/reports/ESAdReporter.h"
#include "ads/sdk/rules/QVAdBlackListInterceptor.h"

namespace Ads {
namespace {

// The rules that the game gives to the SDK.
class RulesTest : public AdsTest {
 protected:
  struct Rule : IAdShowInterceptor, IAdLoadInterceptor {
    Rule(std::string name, bool isRefusing) : Name(std::move(name)), IsRefusing(isRefusing) {}
    bool OnAdShowInterceptor(AdType, const std::string&) override { return Ask(); }
    bool OnAdLoadInterceptor(AdType) override { return Ask(); }
    std::string InterceptorReason() override { return Name; }
    // Counts before it answers, so a test can tell a rule that agreed from one that was not asked
    // at all.
    bool Ask() {
      ++Asked;
      return IsRefusing;
    }
    std::string Name;
    bool IsRefusing;
    int Asked = 0;
  };
  struct Kit : IESKitReporter {
    // Keeps the name and the reason only. An event that has no reason still leaves an entry, as
    // ad_chance does.
    void ESReport(const std::string& eventName, const Engine::Value::Object& param) override {
      Events.push_back(eventName + " " + param.GetOr("reason", "").AsText());
    }
    void SetESCommonParams(const std::string&, const Engine::Value&) override {}
    std::vector<std::string> Events;
  };
};

TEST_F(RulesTest, AllReasonsOfARefusedShowAreReported) {
  const auto kit = std::make_shared<Kit>();
  Config.Reporters = {std::make_shared<ESAdReporter>(kit)};
  const auto last = std::make_shared<Rule>("Level", true);
  // A rule that agrees stands between two that refuse. The expected Device|Level| shows that
  // asking goes on after a refusal, that Time adds nothing, and that a bar follows each reason,
  // the last one too.
  Config.ShowInterceptors = {std::make_shared<Rule>("Device", true), std::make_shared<Rule>("Time", false), last};
  // One result with default values: filled after a second, without an error. The advert is
  // therefore ready, and only the rules can stop the show.
  Service.Units["int_1"] = {{}};
  Start();
  Run(2);
  kit->Events.clear();

  // Neither a mere question nor a refused banner may leave a report; only the interstitial that is
  // really asked for does.
  EXPECT_FALSE(QVAdManager::CanShowAd(AdType::Interstitial, "level"));
  QVAdManager::ShowBanner("level");
  EXPECT_THAT(kit->Events, IsEmpty());
  QVAdManager::ShowInterstitial("level");
  EXPECT_THAT(kit->Events, ElementsAre("ad_chance ", "ad_willshow_hinder Device|Level|"));
  EXPECT_EQ(Service.Shown, "");
  // The banner has been created, but no "show ban_1" may follow.
  EXPECT_THAT(Service.Banners, ElementsAre("create ban_1"));
}

TEST_F(RulesTest, TheFirstRefusalKeepsALoadAway) {
  const auto second = std::make_shared<Rule>("Second", false);
  Config.LoadInterceptors = {std::make_shared<Rule>("First", true), second};
  Start();
  // A hundred seconds give later tries time to get past the rule, if they did not ask it.
  Run(100);
  EXPECT_THAT(Loads, IsEmpty());
  EXPECT_THAT(Service.Banners, IsEmpty());
  // Loads stop asking at the first refusal, unlike shows, which collect all reasons.
  EXPECT_EQ(second->Asked, 0);

  // Takes away the rule that refuses, so that the agreeing one is left to decide.
  QVAdManager::LoadService().RemoveLoadInterceptor(Config.LoadInterceptors.front());
  QVAdManager::LoadService().AddLoadInterceptor(second);
  QVAdManager::LoadService().CreateBanner();
  EXPECT_THAT(Service.Banners, ElementsAre("create ban_1"));
  // Had the second AddLoadInterceptor put the rule into the list twice, this one banner would have
  // asked it twice.
  EXPECT_EQ(second->Asked, 1) << "it was there already";
}

TEST(BlackListTest, RowsMatchWithoutRegardToBlanksAndCase) {
  struct Case {
    std::string Brand, Model, Os;  // of the device
    QVAdBlackDeviceData Device;
    QVAdBlackOsVersionData OsVersion;
    const char* Blocked;  // the first letters of the types
  };
  const QVAdBlockedTypes banner{.AdBanner = true};
  const QVAdBlockedTypes reward{.AdReward = true};
  // Blanks and case do not count in the first row, and a model matches by its beginning: "Maker
  // One Phone 5" begins like "MAKER one phone". In the third row "Phone" only ends "Maker Phone",
  // so it does not match. A system version has to agree as a whole, which is why "a-3" leaves
  // "a-30" alone.
  const Case cases[] = {
      {"Maker One", "Maker One Phone 5", "a-30", {"makerone", "MAKER one phone", banner}, {"A - 30", reward}, "BR"},
      {"Maker", "Maker Phone", "a-30", {"Maker", "", banner}, {"a-3", reward}, "B"},
      {"Maker", "Maker Phone", "a-30", {"Maker", "Phone", banner}, {"", reward}, ""},
      {"", "", "-1", {"", "", banner}, {"-1", reward}, ""},
  };
  for (const Case& each : cases) {
    QVAdBlackListInterceptor list(each.Brand, each.Model, each.Os, {each.Device}, {each.OsVersion});
    std::string blocked;
    // The order of the loop is the order of the letters: a device row against banners and a
    // version row against rewards give "BR".
    for (const AdType type : {AdType::Banner, AdType::Interstitial, AdType::Reward}) {
      // The list does not tell loads from shows, so both questions must get the same answer for
      // each type.
      EXPECT_EQ(list.OnAdLoadInterceptor(type), list.OnAdShowInterceptor(type, "level"));
      if (list.OnAdLoadInterceptor(type)) blocked += NameOf(type)[0];
    }
    EXPECT_EQ(blocked, each.Blocked) << each.Model << " with " << each.Device.DeviceModel;
  }
}

}  // namespace
}  // namespace Ads
