// A purchase is granted exactly once, whatever happens on its way.
//
// | The game is killed …                         | The disk holds                            | The next start      |
// |----------------------------------------------|-------------------------------------------|---------------------|
// | when the product is paid for                 | the transaction, unconfirmed              | grants and confirms |
// | during the grant, before the player is saved | the transaction, unconfirmed              | grants and confirms |
// | after the grant, before the confirmation     | also the player with the product          | only confirms       |
// | after the confirmation                       | the player with the product               | does nothing        |
// | (not killed, but saving fails)               | the transaction, unconfirmed              | grants and confirms |

#include "engine/base/FrameLoop.h"
#include "engine/base/Json.h"
#include "engine/device/SimulatedStore.h"
#include "foundation/settings/QVPreferences.h"
#include "framework/data/launch/LaunchManager.h"
#include "home/store/IAPManager.h"
#include "player/PlayerFixture.h"

using Engine::FrameLoop;
using Home::IAPFailureType;
using Home::IAPManager;

namespace {

constexpr int CoinsAtFirst = 500;
constexpr int CoinsOfProduct = 1000;

// Tells the test of each step between payment and confirmation.
class WatchedStore : public Engine::SimulatedStore, public Engine::IBillingListener {
 public:
  std::function<void(const std::string&)> Reached = [](const std::string&) {};

  void Start(std::vector<Engine::BillingProduct> catalogue, IBillingListener* listener) override {
    _game = listener;
    SimulatedStore::Start(std::move(catalogue), this);
  }
  void Confirm(const std::string& transactionId) override {
    Reached("granted");
    SimulatedStore::Confirm(transactionId);
    Reached("confirmed");
  }

  void OnReady() override { _game->OnReady(); }
  void OnStartFailed(Engine::BillingFailure reason) override { _game->OnStartFailed(reason); }
  void OnPurchased(const std::string& productId, const std::string& transactionId) override {
    Reached("paid");
    _game->OnPurchased(productId, transactionId);
  }
  void OnPurchaseFailed(const std::string& productId, Engine::BillingFailure reason) override {
    _game->OnPurchaseFailed(productId, reason);
  }

 private:
  IBillingListener* _game = nullptr;
};

// Hears of a purchase while it is being granted.
struct Events : Player::ILiveEvents {
  explicit Events(WatchedStore& store) : Store(store) {}
  void UpdateByBuyProduct(const Player::FerruleProduct&) override { Store.Reached("half granted"); }
  WatchedStore& Store;
};

struct Launch : Framework::LaunchManager {
  std::function<void()> Modules = [] {};
  void BeforeLaunch() override { Modules(); }
  void AfterLaunch() override { IAPManager::Instance().DeliverPaid(); }
};

}  // namespace

class DeliveryTest : public PlayerFixture {
 protected:
  DeliveryTest() {
    File = Engine::Folders::Persistent() / "LinkRootAttr.buf";
    SetRows("config_server_iap", {"coins_1,coins_1,1,100_1000,1.99,0", "coins_2,coins_2,1,100_3000,4.99,0",
                                  "coins_3,coins_3,1,100_7000,9.99,0", "life_offer,life_offer,1,100_1000,1.99,0",
                                  "space_offer,space_offer,1,100_1000,1.99,0"});
    Engine::Billing::SetCurrent(&Store);
    Player::ILiveEvents::SetCurrent(&LiveEvents);
  }
  ~DeliveryTest() override {
    IAPManager::Reset();
    Engine::Billing::SetCurrent(nullptr);
  }

  void Run() {
    IAPManager::Reset();
    Foundation::QVPreferences::Reset();
    StartGame();
    _launch = std::make_unique<Launch>();
    _launch->Start();
    IAPManager::Instance().Init();
    FrameLoop::Instance().StepFor(0.5);
  }

  void Buy(const std::string& productId, Home::PurchaseExtra extra = Home::PurchaseExtra::Nothing) {
    IAPManager::Instance().PurchaseProduct(
        productId,
        [this, productId](IAPFailureType reason) {
          Answers += productId + " failed " + std::to_string(int(reason)) + ", ";
        },
        [this, productId] { Answers += productId + ", "; }, extra);
  }
  static void Wait() { FrameLoop::Instance().StepFor(2); }

  static int GrantedCount() { return (Root().currency.current_coin - CoinsAtFirst) / CoinsOfProduct; }
  static size_t UnconfirmedCount() { return Unconfirmed(StorePath()).Count(); }
  static Engine::Value Unconfirmed(const std::filesystem::path& store) {
    return Engine::Json::Parse(Engine::Files::ReadText(store).value_or("{}"))["Unconfirmed"];
  }
  static std::filesystem::path StorePath() { return Engine::Folders::Persistent() / "store.json"; }

  // What a kill at this moment leaves, and the start after it.
  void KeepDisk() { Copy(Engine::Folders::Persistent(), Folder / "killed"); }
  void RunAfterKill() {
    Store.Reached = [](const std::string&) {};
    Copy(Folder / "killed", Engine::Folders::Persistent());
    Run();
  }
  static void Copy(const std::filesystem::path& from, const std::filesystem::path& to) {
    std::filesystem::remove_all(to);
    std::filesystem::copy(from, to, std::filesystem::copy_options::recursive);
  }

  WatchedStore Store;
  Events LiveEvents{Store};
  std::string Answers;

 private:
  std::unique_ptr<Launch> _launch;
};

TEST_F(DeliveryTest, SurvivesAKillAtAnyMoment) {
  for (const std::string moment : {"paid", "half granted", "granted", "confirmed"}) {
    SCOPED_TRACE(moment);
    std::filesystem::remove_all(Engine::Folders::Persistent());
    Run();
    Store.Reached = [&](const std::string& reached) {
      if (reached == moment) KeepDisk();
    };
    Buy("coins_1");
    Wait();
    EXPECT_EQ(GrantedCount(), 1);

    RunAfterKill();
    EXPECT_EQ(GrantedCount(), 1);
    EXPECT_EQ(UnconfirmedCount(), 0u);
    Run();
    EXPECT_EQ(GrantedCount(), 1);
  }
}

TEST_F(DeliveryTest, FillsTheLivesWithAnOfferForThemAfterAKill) {
  for (const std::string moment : {"paid", "granted"}) {
    SCOPED_TRACE(moment);
    std::filesystem::remove_all(Engine::Folders::Persistent());
    Run();
    Root().life.current_life = 0;
    Do("life_start_recover");
    bool isKilled = false;
    Store.Reached = [&](const std::string& reached) {
      if (reached == moment && !std::exchange(isKilled, true)) KeepDisk();
    };
    Buy("coins_1", Home::PurchaseExtra::FullLives);
    Buy("coins_2");  // while the first one is not paid yet
    Wait();
    RunAfterKill();
    EXPECT_EQ(Root().life.current_life, 5);

    Root().life.current_life = 1;
    Buy("coins_1");  // from a place that promises no lives
    Wait();
    EXPECT_EQ(Root().life.current_life, 1);
  }
}

// The store is slow, so the player buys the same from a place that promises no lives.
TEST_F(DeliveryTest, FillsTheLivesOnceForTheOfferThatPromisesThem) {
  Run();
  std::vector<int> lives;
  Store.Reached = [&](const std::string& reached) {
    if (reached != "confirmed") return;
    lives.push_back(Root().life.current_life);
    Root().life.current_life = 1;
  };
  Root().life.current_life = 1;
  Buy("coins_1", Home::PurchaseExtra::FullLives);
  Buy("coins_1");
  Wait();
  EXPECT_EQ(lives, (std::vector{5, 1}));
}

// The store is slow, so the player taps again, and thinks better of it: at once, when the first try was given up, or at
// the next start.
TEST_F(DeliveryTest, FillsTheLivesThoughTheSecondPurchaseIsCancelled) {
  for (const auto& [seconds, isStartedAnew] : {std::pair(0, false), {70, false}, {30, true}, {70, true}}) {
    SCOPED_TRACE(testing::Message() << seconds << " " << isStartedAnew);
    std::filesystem::remove_all(Engine::Folders::Persistent());
    Run();
    const std::string delay = std::to_string(seconds + 1);
    Engine::Files::WriteSafely(StorePath(), R"({"Products": {"coins_1": {"Delay": )" + delay + "}}}");
    Buy("coins_1", Home::PurchaseExtra::FullLives);
    FrameLoop::Instance().StepFor(seconds);
    if (isStartedAnew) Run();
    Root().life.current_life = 1;
    Engine::Files::WriteSafely(StorePath(), R"({"Products": {"coins_1": {"Outcome": "UserCancelled", "Delay": 0.1}}})");
    Buy("coins_1", Home::PurchaseExtra::FullLives);
    Wait();
    EXPECT_EQ(GrantedCount(), 1);
    EXPECT_EQ(Root().life.current_life, 5);

    // A promise goes with the last purchase that it was made for.
    Buy("coins_1", Home::PurchaseExtra::FullLives);
    Wait();
    Engine::Files::WriteSafely(StorePath(), "{}");
    Root().life.current_life = 1;
    Buy("coins_1");
    Wait();
    EXPECT_EQ(GrantedCount(), 2);
    EXPECT_EQ(Root().life.current_life, 1);
  }
}

TEST_F(DeliveryTest, KeepsWhatCannotBeSavedForTheNextStart) {
  Run();
  std::filesystem::remove(File);
  std::filesystem::create_directories(File + "/in the way");
  Buy("coins_1");
  Wait();
  EXPECT_EQ(Answers, "coins_1 failed 99, ");
  EXPECT_EQ(GrantedCount(), 0);
  EXPECT_EQ(UnconfirmedCount(), 1u);

  std::filesystem::remove_all(File);
  Buy("coins_1");  // the same product again: its count grows, and the first one still waits
  Wait();
  EXPECT_EQ(GrantedCount(), 1);
  Run();
  EXPECT_EQ(GrantedCount(), 2);
  EXPECT_EQ(UnconfirmedCount(), 0u);
}

TEST_F(DeliveryTest, GrantsOnePurchaseWhileAnotherOfItsKindWaits) {
  Run();
  Store.Reached = [&](const std::string& reached) {
    if (reached == "granted") KeepDisk();
  };
  Buy("coins_1");
  Wait();
  const auto killed = std::filesystem::path(Folder / "killed") / "store.json";
  const std::string granted = Unconfirmed(killed).AsObject().begin()->first;
  Engine::Files::WriteSafely(killed, R"({"Unconfirmed": {"EARLIER": "coins_1", ")" + granted + R"(": "coins_1"}})");
  RunAfterKill();
  EXPECT_EQ(GrantedCount(), 2);
  EXPECT_EQ(UnconfirmedCount(), 0u);
}

TEST_F(DeliveryTest, GrantsNothingAgainThatAnEarlierVersionGranted) {
  const std::string journal = R"({"Granted": ["A"], "Transaction": "B", "Product": "coins_1", "PurchasesBefore": )";
  for (const int purchasesBefore : {0, 1}) {  // B was granted, or was not
    SCOPED_TRACE(purchasesBefore);
    std::filesystem::remove_all(Engine::Folders::Persistent());
    Run();
    Do("product_iap_purchased", "coins_1");
    Foundation::QVPreferences::SetString("iap_deliveries", journal + std::to_string(purchasesBefore) + "}");
    Engine::Files::WriteSafely(StorePath(), R"({"Unconfirmed": {"A": "coins_1", "B": "coins_1", "C": "coins_1"}})");
    Run();
    EXPECT_EQ(GrantedCount(), 2 + purchasesBefore);
    EXPECT_EQ(UnconfirmedCount(), 0u);
    EXPECT_FALSE(Foundation::QVPreferences::HasKey("iap_deliveries"));
  }
}

TEST_F(DeliveryTest, WaitsForTheEndOfTheLaunch) {
  Run();
  Launch launch;
  launch.Modules = [] {
    IAPManager::Instance().OnPurchased("coins_1", "A");
    EXPECT_EQ(GrantedCount(), 0);
  };
  launch.Start();
  Wait();
  EXPECT_EQ(GrantedCount(), 1);
}

TEST_F(DeliveryTest, AnswersEachBuyerOnceAndDeliversLateWithoutAWord) {
  Engine::Files::WriteSafely(StorePath(), R"({"Products": {
    "coins_1": {"Delay": 3}, "coins_2": {"Outcome": "UserCancelled"}, "coins_3": {"Delay": 90}, "life_offer": {"Outcome": "Unavailable"},
    "space_offer": {"Outcome": "Missing"}}})");
  Run();
  for (const char* product : {"coins_1", "coins_2", "coins_3", "life_offer", "space_offer", "nothing"}) Buy(product);
  FrameLoop::Instance().StepFor(5);
  EXPECT_EQ(Answers, "life_offer failed 99, space_offer failed 99, nothing failed 99, coins_2 failed 4, coins_1, ");
  FrameLoop::Instance().StepFor(60);  // the third one has no answer yet
  EXPECT_TRUE(Answers.ends_with("coins_1, coins_3 failed 99, "));
  FrameLoop::Instance().StepFor(30);
  EXPECT_TRUE(Answers.ends_with("coins_1, coins_3 failed 99, "));
  EXPECT_EQ(Root().currency.current_coin, CoinsAtFirst + 1000 + 7000);
}
