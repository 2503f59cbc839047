/*
 * Runs Ferrule through whole program runs against a file in a test folder. Start() creates the
 * tree, from the file or from starting values, and waits for the first save; DoAction then changes
 * it by name, and the tests compare memory, the stored file, the observers' messages and the fault
 * log. A second Start() in a test plays the next run of the program. Ferrule, the current clock,
 * BestStreak and HasTables are shared by the tests, so what a test changes there has to be put
 * back.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>
#include <future>

#include "SampleTree.h"
#include "engine/base/Clock.h"
#include "engine/base/Files.h"
#include "engine/base/FrameLoop.h"
#include "framework/data/attributes/Ferrule.h"
#include "framework/data/attributes/PersistentManager.h"
#include "support/FaultRecorder.h"
#include "support/TestFolder.h"

using namespace Framework;
using testing::ElementsAre;
using testing::IsEmpty;
namespace fs = std::filesystem;

namespace {

// Fetches the tree anew on each call, so the tests need not hold a reference across a Start(). The
// cast holds because Start() passes a factory that makes a Sample::Root.
Sample::Root& Root() { return static_cast<Sample::Root&>(*Ferrule::RootAttr()); }

void Set(int coins, int streak) {
  Root().Coins.Current = coins;
  Root().Coins.Streak = streak;
}
// Changes a plain leaf and a map before it throws, so that both kinds have something to take back.
void SetAndFail(int coins) {
  Root().Coins.Current = coins;
  Root().Things.Owned.Edit()[1] = coins;
  throw std::runtime_error("no luck");
}
// Fails an inner action in the middle of its own edits. The inner one must take back only its own
// change, leaving 1 under key 1; after that the map is replaced, edited again, and a second
// container is touched, all of which the outer failure has to undo.
void EditEverywhereAndFail() {
  auto& owned = Root().Things.Owned;
  owned.Edit()[1] = 1;
  EXPECT_FALSE(Ferrule::DoAction("set_and_fail", 3));
  EXPECT_EQ(owned->At(1), 1);
  owned = Engine::OrderedMap<int32_t, int32_t>{{2, 2}};
  owned.Edit()[3] = 3;
  Root().Things.Times.Edit()["pack"].push_back("today");
  throw std::runtime_error("no luck");
}
void SetThereAndBack(int coins) {
  const int before = Root().Coins.Current;
  Root().Coins.Current = coins;
  Root().Coins.Current = before;
}
// Lowers the limit after the change, so that the former streak may no longer pass the range check
// when it is put back.
void LowerLimitAndFail() {
  Root().Coins.Streak = 0;
  Sample::BestStreak = 2;
  throw std::runtime_error("no luck");
}
// The outer action sees what a finished inner one has set: 1 becomes 2, and the failed inner one
// returns to 2, not to 1.
void RunInside() {
  Root().Coins.Current = 1;
  EXPECT_TRUE(Ferrule::DoAction("set", 2, 2));
  EXPECT_FALSE(Ferrule::DoAction("set_and_fail", 3));
  EXPECT_EQ(Root().Coins.Current, 2);
}

class Actions : public ActionCollection {
 public:
  Actions() {
    // The 4 stands in for the last parameter when a call leaves it out: DoAction("set", 7) sets
    // the streak to 4.
    Register("set", Set, 4);
    Register("set_and_fail", SetAndFail);
    Register("edit_everywhere_and_fail", EditEverywhereAndFail);
    Register("set_there_and_back", SetThereAndBack);
    Register("lower_limit_and_fail", LowerLimitAndFail);
    Register("run_inside", RunInside);
  }
  // Gives a new tree its starting values. It is not needed when a stored tree could be loaded,
  // which is why a later start succeeds even without tables.
  void Init() override {
    if (!HasTables) throw std::runtime_error("no tables");
    Root().Coins.Current = 100;
  }
  static inline bool HasTables = true;
};

}  // namespace

class FerruleTest : public testing::Test {
 protected:
  FerruleTest() { Engine::Clock::SetCurrent(&Clock); }
  ~FerruleTest() override {
    Engine::Clock::SetCurrent(nullptr);
    Sample::BestStreak = 5;
  }

  // A run of the program up to the end of its first save.
  void Start() {
    // get() blocks this thread until the callback has run, so the first save must not depend on
    // frames stepped here. When Init throws, the exception leaves before the wait.
    std::promise<void> finished;
    Ferrule::Init({File, [] { return std::make_unique<Sample::Root>(); }, [] { return std::make_unique<Actions>(); }},
                  [&] { finished.set_value(); });
    finished.get_future().get();
  }

  void Observe(const std::string& keyPath) {
    Ferrule::AddObserver(keyPath, [this](const std::string& path, const std::string& action, const AttrValue& from,
                                         const AttrValue& to) {
      Heard.push_back(action + ": " + path + " " + from.ToText() + " > " + to.ToText());
    });
  }

  // Reads into a tree of its own, so the result comes from the disk and not from the live tree.
  int StoredCoins(const fs::path& file) {
    Sample::Root root;
    root.Read(Engine::Files::ReadText(file).value());
    return root.Coins.Current;
  }

  TestSupport::TestFolder Folder;
  fs::path File = Folder / "data/tree.buf";
  // This is 22:13:20 in UTC and 23:13:20 with the offset of one hour, so local midnight is less
  // than 47 minutes away.
  Engine::SetClock Clock{1'700'000'000'000, 3600};
  TestSupport::FaultRecorder Log;
  std::vector<std::string> Heard;
};

TEST_F(FerruleTest, KeepsWhatActionsChange) {
  Start();
  EXPECT_EQ(Root().Coins.Current, 100);
  EXPECT_TRUE(Ferrule::DoAction("set", 7));
  EXPECT_EQ(Root().Coins.Streak, 4);
  // Had the file not been used, the starting value 100 would be back.
  Start();
  EXPECT_EQ(Root().Coins.Current, 7);
}

TEST_F(FerruleTest, TellsObserversWhatIsOnDisk) {
  Start();
  Observe("coins.current");
  int stored = 0;
  // Reads the file while the observer is being called, so 7 can only come from a save that was
  // finished before observers were told.
  Ferrule::AddObserver("coins.streak", [&](const std::string&, const std::string&, const AttrValue&, const AttrValue&) {
    stored = StoredCoins(File);
  });
  Ferrule::DoAction("set", 7, 1);
  EXPECT_EQ(stored, 7);
  // The value ends where it began, so there is no change to tell and Heard keeps its single entry.
  Ferrule::DoAction("set_there_and_back", 8);
  EXPECT_THAT(Heard, ElementsAre("set: coins.current 100 > 7"));
  EXPECT_THROW(Ferrule::AddObserver("coins.nothing", {}), std::invalid_argument);
}

TEST_F(FerruleTest, TakesFailedActionsBack) {
  Start();
  Observe("coins.current");
  Ferrule::DoAction("set", 7, 3);
  Heard.clear();

  EXPECT_FALSE(Ferrule::DoAction("set_and_fail", 9));
  EXPECT_EQ(Root().Coins.Current, 7);
  EXPECT_TRUE(Root().Things.Owned->IsEmpty());
  Root().Things.Owned.Edit()[1] = 7;
  // Comparing the whole tree as bytes also covers the containers, whose edits are harder to take
  // back than a plain value.
  const std::string before = Root().ToBytes();
  EXPECT_FALSE(Ferrule::DoAction("edit_everywhere_and_fail"));
  EXPECT_EQ(Root().ToBytes(), before);

  // The streak is 3 and the limit is 2 when the action fails, so the old value has to be restored
  // without the range check.
  EXPECT_FALSE(Ferrule::DoAction("lower_limit_and_fail"));
  EXPECT_EQ(Root().Coins.Streak, 3);  // although 3 is out of range by now
  EXPECT_EQ(StoredCoins(File), 7);
  EXPECT_THAT(Heard, IsEmpty());
  EXPECT_EQ(Log.Faults().front(), "Ferrule - set_and_fail执行失败 msg:no luck innerMsg: |no luck|P1");
}

TEST_F(FerruleTest, TakesActionsBackThatCannotBeSaved) {
  Start();
  fs::remove_all(File.parent_path());
  // With a file where the folder should be, tree.buf cannot be created and the save has to fail.
  Engine::Files::WriteSafely(File.parent_path(), "a file in the folder's place");
  int told = 0;
  const Engine::Action tell = [&] { ++told; };
  Ferrule::SaveFailed.Add(tell);
  EXPECT_FALSE(Ferrule::DoAction("set", 7));
  // Remove gets the same object as Add. The callback refers to a local counter, so it must be gone
  // before the test ends.
  Ferrule::SaveFailed.Remove(tell);
  EXPECT_EQ(told, 1);
  EXPECT_EQ(Root().Coins.Current, 100);
}

TEST_F(FerruleTest, RefusesActionsThatItCannotCall) {
  Start();
  // Names are matched with their case. The next two calls fail for a missing argument without a
  // default and for text in place of a number, whereas a surplus argument does no harm.
  EXPECT_FALSE(Ferrule::DoAction("Set", 7));
  EXPECT_FALSE(Ferrule::DoAction("set"));
  EXPECT_FALSE(Ferrule::DoAction("set", "seven"));
  EXPECT_THAT(Log.Faults().front(), testing::StartsWith("Ferrule - Set执行失败 msg:未找到Action : Set"));
  EXPECT_EQ(Root().Coins.Current, 100);
  EXPECT_TRUE(Ferrule::DoAction("set", 7, 1, "one too many"));
}

TEST_F(FerruleTest, RunsActionsInsideActions) {
  Start();
  Observe("coins.current");
  EXPECT_TRUE(Ferrule::DoAction("run_inside"));
  EXPECT_EQ(StoredCoins(File), 2);
  // The inner actions tell nothing themselves: observers hear one change, from the value before
  // the outer action to the one after it, under the outer name.
  EXPECT_THAT(Heard, ElementsAre("run_inside: coins.current 100 > 2"));
}

TEST_F(FerruleTest, RunsActionsInsideObservers) {
  Start();
  // The condition on 7 ends the recursion, since the inner action sets 8.
  Ferrule::AddObserver("coins.current",
                       [](const std::string&, const std::string&, const AttrValue&, const AttrValue& to) {
                         if (to.AsInt() == 7) {
                           EXPECT_TRUE(Ferrule::DoAction("set", 8, 3));
                         }
                       });
  Observe("coins.streak");
  EXPECT_TRUE(Ferrule::DoAction("set", 7, 1));
  EXPECT_EQ(StoredCoins(File), 8);
  // The coins observer runs first and starts the inner action, which tells its own change, 1 to 3,
  // before the outer action gets round to telling 0 to 1.
  EXPECT_THAT(Heard, ElementsAre("set: coins.streak 1 > 3", "set: coins.streak 0 > 1"));
}

TEST_F(FerruleTest, FallsBackToTheCopyOfADamagedFile) {
  Start();
  Ferrule::DoAction("set", 7);
  Ferrule::DoAction("set", 8);
  // The saves held 100, 7 and 8, so the copy has 7. The single byte 82 announces that more of the
  // tag follows, and nothing does.
  Engine::Files::WriteSafely(File, "\x82");
  Start();
  EXPECT_EQ(Root().Coins.Current, 7);
  // The recovered tree has also been written back, so the next run finds a sound file.
  EXPECT_EQ(StoredCoins(File), 7);
  EXPECT_EQ(Engine::Files::ReadText(File.string() + ".bad"), "\x82");
  EXPECT_THAT(Log.Faults().back(), testing::StartsWith("Ferrule - Attr还原失败"));
}

TEST_F(FerruleTest, FallsBackToTheCopyWhenABitIsLost) {
  Start();
  Ferrule::DoAction("set", 7);
  Ferrule::DoAction("set", 8);
  const std::string copy = Engine::Files::ReadText(File.string() + ".last").value();
  const std::string whole = Engine::Files::ReadText(File).value();
  constexpr size_t SealBytes = 36;  // at the end of the file: a hash of what comes before
  // Damages one bit in each byte in turn, the position in the byte moving along: byte 10 gets bit
  // 10 % 8 = 2 flipped, a mask of 4.
  for (size_t at = 0; at < whole.size(); ++at) {
    std::string damaged = whole;
    damaged[at] = static_cast<char>(damaged[at] ^ 1 << at % 8);
    Engine::Files::WriteSafely(File, damaged);
    // Loading may move or replace files, so both are written again to start each round from the
    // same pair.
    Engine::Files::WriteSafely(File.string() + ".last", copy);
    const auto root = PersistentManager(File).Load([] { return std::make_unique<Sample::Root>(); });
    ASSERT_NE(root, nullptr) << at;
    const int coins = static_cast<Sample::Root&>(*root).Coins.Current;
    const bool isOfSeal = at >= whole.size() - SealBytes;  // the tree before it is sound
    // A lost bit in the tree must lead to the copy with 7. If only the seal is hit, the newer 8 is
    // acceptable too.
    EXPECT_TRUE(coins == 7 || (isOfSeal && coins == 8)) << at << ": " << coins;
  }
}

TEST_F(FerruleTest, TakesTheCopyOfAMissingFile) {
  Start();
  Ferrule::DoAction("set", 7);
  Ferrule::DoAction("set", 8);
  // The copy alone is left, which must not be taken for a first start with 100 coins.
  fs::remove(File);
  Start();
  EXPECT_EQ(Root().Coins.Current, 7);
  EXPECT_EQ(StoredCoins(File), 7);
}

TEST_F(FerruleTest, SavesNothingAfterAFailedStart) {
  Actions::HasTables = false;
  // Without starting values there is no tree worth keeping: actions are refused, Save throws, and
  // no file may appear that a later start would load.
  EXPECT_THROW(Start(), std::runtime_error);
  EXPECT_FALSE(Ferrule::DoAction("set", 7));
  EXPECT_THROW(Ferrule::Save(), std::logic_error);
  EXPECT_FALSE(fs::exists(File));

  Actions::HasTables = true;
  Start();
  Ferrule::DoAction("set", 7);
  Actions::HasTables = false;
  Start();  // what is stored needs no starting values
  EXPECT_EQ(Root().Coins.Current, 7);
  // The flag is static and outlives the test, so later tests would fail to start without this.
  Actions::HasTables = true;
}

TEST_F(FerruleTest, SetsADamagedFileWithoutCopyAside) {
  // An empty file counts as damaged and not as missing, so it is kept under another name before
  // the tree starts over.
  Engine::Files::WriteSafely(File, "");
  Start();
  EXPECT_EQ(Root().Coins.Current, 100);
  EXPECT_EQ(Engine::Files::ReadText(File.string() + ".bad"), "");
}

TEST_F(FerruleTest, StartsOverAfterAnotherGame) {
  Engine::Files::WriteSafely(File, std::string("\x82\xE2\x09\x00", 4));
  // Content of another game is neither restored nor taken for damage: the start goes on with 100
  // and leaves just this one notice.
  Start();
  EXPECT_EQ(StoredCoins(File), 100);
  EXPECT_THAT(Log.Faults(), ElementsAre("Ferrule - 预期Fatal, 升级用户重置Ferrule数据||P2"));
}

TEST_F(FerruleTest, ResetsLeavesOnEachNewDay) {
  constexpr int64_t Day = 86'400'000;
  Start();
  Root().Things.Claimed = true;
  // Both paths go to the front, so they are met before the ones already listed. Neither may stop
  // things.claimed from being reset, and coins.current keeps its value over the new day. Both
  // Edit() calls must give the same vector for the position to be valid.
  Root().ResetKeyPaths.Edit().insert(Root().ResetKeyPaths.Edit().begin(), {"things.gone", "coins.current"});
  Ferrule::DoAction("set", 7);
  Start();
  EXPECT_TRUE(Root().Things.Claimed);

  // While the game runs, at the first tick after midnight.
  Observe("things.claimed");
  Engine::FrameLoop::Instance().StepFor(2);
  EXPECT_THAT(Heard, IsEmpty());
  // Moves the clock only; the reset comes with the frames stepped next and is told to observers
  // like an action.
  Clock.Milliseconds += Day;
  Engine::FrameLoop::Instance().StepFor(2);
  EXPECT_THAT(Heard, ElementsAre("Auto Reset Attr: things.claimed true > false"));

  Root().Things.Claimed = true;
  Ferrule::DoAction("set", 8);
  // This day passes between two runs, so the reset has to happen at the start instead of at a
  // tick.
  Clock.Milliseconds += Day;
  Start();
  EXPECT_FALSE(Root().Things.Claimed);
  EXPECT_EQ(Root().Coins.Current, 8);

  // The player flies to the east.
  Clock.Milliseconds += Day / 2;
  Start();
  Root().Things.Claimed = true;
  Ferrule::DoAction("set", 9);
  // It is 11:13 local time here, and one more hour gives 12:13 on the same day, so no reset is
  // due.
  Clock.OffsetSeconds += 3600;
  Start();
  EXPECT_TRUE(Root().Things.Claimed);

  // The clock was ahead.
  Clock.Milliseconds -= Day;
  Start();
  // An earlier day than that of the last reset is a different day too, so a clock set back does
  // not block resets.
  EXPECT_FALSE(Root().Things.Claimed);
}

// On a day without a midnight, as where summer time begins then, and on one that begins in another country.
TEST_F(FerruleTest, ResetsLeavesWhereverTheDayBegins) {
  Clock.Milliseconds = 1'700'046'000'000;  // noon
  // From noon, one day and 1, 6 or -8 hours later it is 13:00, 18:00 or 04:00 on the next local
  // day, and each has to reset.
  for (const int hours : {1, 6, -8}) {
    Start();
    Root().Things.Claimed = true;
    Clock.Milliseconds += 86'400'000;
    Clock.OffsetSeconds += hours * 3600;
    // The leaf was set outside an action, so nothing has saved it yet.
    Ferrule::Save();
    Start();
    EXPECT_FALSE(Root().Things.Claimed) << hours;
    Clock.OffsetSeconds -= hours * 3600;
    // Once the offset is taken back, three more days make sure that the next round begins on a
    // later day than the last reset.
    Clock.Milliseconds += 3 * 86'400'000;
  }
}

TEST_F(FerruleTest, ResetsGoOnWhenAnObserverFails) {
  constexpr int64_t Day = 86'400'000;
  Start();
  int heard = 0;
  Ferrule::AddObserver("things.claimed",
                       [&](const std::string&, const std::string&, const AttrValue&, const AttrValue&) {
                         ++heard;
                         throw std::runtime_error("no view");
                       });
  for (int day = 1; day <= 2; ++day) {
    Root().Things.Claimed = true;
    Clock.Milliseconds += Day;
    Engine::FrameLoop::Instance().StepFor(2);
    // Hearing the second day shows that the exception of the first neither reached the frame loop
    // nor ended the daily check.
    EXPECT_EQ(heard, day);
  }
}
