/*
 * Runs the actions registered for an occasion and checks their order: those of one priority start
 * together, and the next priority waits until each of them has reported, failed or lost its owner.
 * Open writes the table rows and must come before Register, for it resets the manager. Run then
 * hands the resulting steps to an executor, and a test ends an action by calling its entry in
 * Running.
 */
#include "engine/base/FrameLoop.h"
#include "framework/data/flow/FlowExecutor.h"
#include "kit/flow/FlowChanceConst.h"
#include "kit/flow/FlowChanceManager.h"
#include "player/PlayerFixture.h"

namespace App {
namespace {

using testing::ElementsAre;

class FlowChanceTest : public PlayerFixture {
 protected:
  // The manager outlives a test, while its actions hold this fixture, so they are dropped here.
  ~FlowChanceTest() override { FlowChanceManager::Reset(); }

  // The occasion "trial" with an action for each "name priority".
  void Open(const std::vector<std::string>& rows) {
    for (size_t i = rows.size(); i-- > 0;) {
      const auto cells = Engine::Invariant::Split(rows[i], ' ');
      AddRow("config_client_flow_chance", "t" + std::to_string(i) + ",trial," + cells[0] + "," + cells[1]);
    }
    StartGame();
    FlowChanceManager::Reset();
  }
  // An action that waits until the test ends it through Running.
  void Register(const std::string& name, bool isInteractable = false) {
    FlowChanceManager::Instance().RegisterItemAction(
        name, [this, name](Engine::Action finished) { Started.push_back(name), Running[name] = finished; },
        isInteractable);
  }
  void Run() {
    for (const auto& step : FlowChanceManager::Instance().GetFlowActionsByChance("trial")) Executor.AppendFlow(step);
    Executor.Resume();
  }
  bool IsOver() const { return Executor.GetState() == Framework::FlowExecutor::State::Idle; }

  std::vector<std::string> Started;
  std::map<std::string, Engine::Action> Running;
  Framework::FlowExecutor Executor;
};

TEST_F(FlowChanceTest, GroupsFollowOneAnotherByPriority) {
  // Priority 1 holds B, 2 holds A and C, 4 holds D; 3 has a name that nobody registers and is
  // passed over.
  Open({"A 2", "B 1", "C 2", "Nobody 3", "D 4"});
  for (const char* name : {"A", "B", "C", "D"}) Register(name);
  Run();
  EXPECT_THAT(Started, ElementsAre("B"));
  Running["B"]();
  EXPECT_THAT(Started, ElementsAre("B", "A", "C"));
  Running["A"]();
  Running["A"]();
  EXPECT_EQ(Started.size(), 3u) << "one that reports twice counts once";
  Running["C"]();
  // B was done long ago; its late report must not end D, which is running by now.
  Running["B"]();
  EXPECT_THAT(Started, ElementsAre("B", "A", "C", "D"));
  EXPECT_FALSE(IsOver());
  Running["D"]();
  EXPECT_TRUE(IsOver());
}

TEST_F(FlowChanceTest, NobodyWaitsForAnActionThatFailsOrWhoseOwnerIsGone) {
  struct Owner : Engine::Tracked {
    Engine::Action Finished;
  };
  Open({"Gone 1", "Failing 1", "Going 1", "Last 2"});
  auto gone = std::make_unique<Owner>();
  auto going = std::make_unique<Owner>();
  auto& chances = FlowChanceManager::Instance();
  chances.RegisterItemAction("Gone", Engine::Bind(gone.get(), [this](Engine::Action) { Started.push_back("Gone"); }),
                             false);
  chances.RegisterItemAction(
      "Failing", [](Engine::Action) { throw std::runtime_error("a fault"); }, false);
  // The owner keeps its own way to report, so when it goes, no report can come any more and the
  // group has to go on without it.
  chances.RegisterItemAction(
      "Going", Engine::Bind(going.get(), [&](Engine::Action finished) { going->Finished = finished; }), false);
  Register("Last");
  gone.reset();
  Run();
  Engine::FrameLoop::Instance().Step(0);
  EXPECT_TRUE(Started.empty());
  going.reset();
  Engine::FrameLoop::Instance().Step(0);
  EXPECT_THAT(Started, ElementsAre("Last"));
  EXPECT_EQ(Log.Faults().size(), 1u);
}

TEST_F(FlowChanceTest, OneInteractableActionLeavesTheScreenToThePlayer) {
  Open({"Blocking 1", "Free 1", "Blocking 2"});
  Register("Blocking");
  Register("Free", true);
  const auto steps = FlowChanceManager::Instance().GetFlowActionsByChance("trial");
  ASSERT_EQ(steps.size(), 2u);
  // The first step joins Blocking and Free, and the one interactable action is enough to keep the
  // screen open.
  EXPECT_FALSE(steps[0]->DisableInteraction());
  EXPECT_TRUE(steps[1]->DisableInteraction());
}

TEST_F(FlowChanceTest, AnUnknownOccasionIsReported) {
  Open({});
  EXPECT_TRUE(FlowChanceManager::Instance().GetFlowActionsByChance("nowhere").empty());
  EXPECT_THAT(Log.Faults(), ElementsAre("FlowChance - nowhere not exist||P1"));
  // This occasion comes with the game's own tables, as the test adds no rows.
  EXPECT_FALSE(FlowChanceManager::Instance().GetFlowActionsByChance(FlowChanceConst::ShowHomePage).empty());
}

}  // namespace
}  // namespace App
