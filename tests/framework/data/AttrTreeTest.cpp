/*
 * Checks the attribute tree on its own, without an action runner or a save file. A Sample::Root is
 * filled, turned into bytes and then either taken apart as raw numbered fields or read into a
 * second tree. The other tests go through assignment and key paths, where a refused value has to
 * leave the leaf as it was. BestStreak is shared state outside the tree, so a test that moves it
 * has to put it back.
 */
#include <gmock/gmock.h>
#include <google/protobuf/unknown_field_set.h>
#include <gtest/gtest.h>

#include "SampleTree.h"
#include "framework/data/attributes/AttrChangeManager.h"
#include "support/FaultRecorder.h"

using google::protobuf::UnknownFieldSet;
using testing::ElementsAre;

namespace {

// Lists the numbers of the top level alone, in stored order and with repeats, so a comparison also
// catches a changed order or a field written twice.
std::vector<int> Numbers(const std::shared_ptr<UnknownFieldSet>& message) {
  std::vector<int> numbers;
  for (int i = 0; i < message->field_count(); ++i) numbers.push_back(message->field(i).number());
  return numbers;
}

// A failed parse marks the test as failed but does not stop it, and the caller gets the message as
// far as it was read.
std::shared_ptr<UnknownFieldSet> Parse(const std::string& bytes) {
  auto message = std::make_shared<UnknownFieldSet>();
  EXPECT_TRUE(message->ParseFromString(bytes));
  return message;
}

}  // namespace

// The file must be readable by any decoder of the encoding, with these numbers in this order.
TEST(AttrTree, IsStoredAsNumberedFields) {
  Sample::Root root;
  root.Coins.Current = 300;
  root.Coins.Spent = 0.5f;
  root.Things.Owned.Edit() = {{502, -1}};
  root.Things.Times.Edit()["pack"] = {"a", "b"};
  root.Things.Purchases.Edit() = {{"pack", 1.5f}};
  root.ResetKeyPaths = std::vector<std::string>{"things.claimed"};

  const auto file = Parse(root.ToBytes());
  ASSERT_THAT(Numbers(file), ElementsAre(10000, 1, 2));
  // The index of field() is a position, not a number: position 1 holds field number 1 here only
  // because 10000 comes first.
  EXPECT_EQ(file->field(1).length_delimited(), "0.0.0");
  EXPECT_EQ(file->field(2).length_delimited(), "things.claimed");

  const auto game = Parse(file->field(0).length_delimited());
  ASSERT_THAT(Numbers(game), ElementsAre(1, 2));
  const auto coins = Parse(game->field(0).length_delimited());
  ASSERT_THAT(Numbers(coins), ElementsAre(1, 2, 4, 5));  // defaults are written, an absent text is not
  EXPECT_EQ(coins->field(0).varint(), 300u);
  // 0x3F000000 is the bit pattern of 0.5f, which shows that the number is stored as a 32-bit float
  // and not as a varint.
  EXPECT_EQ(coins->field(2).fixed32(), 0x3F000000u);

  const auto things = Parse(game->field(1).length_delimited());
  ASSERT_THAT(Numbers(things), ElementsAre(1, 2, 3, 4));  // the date of a leaf that was never reset is not written
  const auto owned = Parse(things->field(0).length_delimited());
  EXPECT_EQ(owned->field(0).varint(), 502u);
  // A varint has no sign of its own, so -1 is stored as 64 set bits and only becomes -1 again
  // through the cast.
  EXPECT_EQ(static_cast<int64_t>(owned->field(1).varint()), -1);
  // The entry for "pack" is its key under number 1 and then one field with number 2 for each of
  // the two texts.
  EXPECT_THAT(Numbers(Parse(things->field(1).length_delimited())), ElementsAre(1, 2, 2));
  EXPECT_EQ(Parse(things->field(2).length_delimited())->field(0).length_delimited(), "pack");
}

TEST(AttrTree, ReadsBackWhatItHasWritten) {
  Sample::Root written;
  written.Coins.Current = 7;
  written.Coins.Feeling = Sample::Mood::Wild;
  written.Coins.Note = std::string("hi");
  written.Things.Owned.Edit() = {{1, 2}, {3, 4}};
  written.Things.Times.Edit()["pack"] = {"a", "b"};
  written.Things.Purchases.Edit() = {{"pack", 1.5f}, {"box", 2}};
  written.Things.Claimed.SetLastResetDate(123);

  Sample::Root root;
  ASSERT_EQ(root.Read(written.ToBytes()), Framework::RootAttr::Content::Whole);
  EXPECT_EQ(root.Coins.Current, 7);
  EXPECT_EQ(root.Coins.Feeling, Sample::Mood::Wild);
  EXPECT_EQ(root.Coins.Note.Get(), "hi");
  EXPECT_EQ(*root.Things.Owned, *written.Things.Owned);
  EXPECT_EQ(*root.Things.Times, *written.Things.Times);
  EXPECT_EQ(root.Things.Purchases->at(1).Product, "box");
  EXPECT_EQ(root.Things.Claimed.LastResetDate(), 123);
}

TEST(AttrTree, ToleratesOtherVersionsButNoDamage) {
  Sample::Root root;
  const std::string bytes = Sample::Root().ToBytes();
  // A2 01 is the varint 162, which is 20 * 8 + 2: field 20 with a length. The length 1 and one
  // byte of content follow, and a reader can skip them without knowing the field.
  EXPECT_EQ(root.Read(std::string("\xA2\x01\x01?", 4) + bytes), Framework::RootAttr::Content::Whole);  // new field 20
  // 82 E2 09 is 160002, or 20000 * 8 + 2. The explicit size 4 keeps the final zero byte, at which
  // a plain literal would end.
  EXPECT_EQ(root.Read(std::string("\x82\xE2\x09\x00", 4)), Framework::RootAttr::Content::OtherGame);   // 20000
  EXPECT_THROW(root.Read(""), std::runtime_error);
  for (size_t size = 1; size < bytes.size() - 10; size += 3) {
    EXPECT_THROW(root.Read(bytes.substr(0, size)), std::runtime_error) << size;
  }
}

TEST(AttrTree, ChecksRangesBeforeItChangesAnything) {
  Sample::Root root;
  // The leaf starts at 10, so this asks for -1. The message has to name the refused result, not
  // the operand 11.
  EXPECT_THAT([&] { root.Coins.Current -= 11; },
              testing::ThrowsMessage<std::out_of_range>("current 限制未满足, -1 not in 0-2147483647"));
  // 10 + 2147483647 does not fit in 32 bits, so the sum has to be refused rather than wrap round
  // to a negative number.
  EXPECT_THROW(root.Coins.Current += 2147483647, std::out_of_range);
  EXPECT_EQ(root.Coins.Current, 10);

  EXPECT_THROW(root.Coins.Streak = 6, std::out_of_range);
  // The upper limit is looked up at each assignment, so raising it makes the value 6 acceptable
  // that was refused just before.
  Sample::BestStreak = 6;
  EXPECT_NO_THROW(root.Coins.Streak = 6);
  Sample::BestStreak = 5;
}

TEST(AttrTree, FindsLeavesByKeyPath) {
  Sample::Root root;
  EXPECT_EQ(root.FindLeaf("coins.current"), &root.Coins.Current);
  EXPECT_EQ(root.Things.Owned.KeyPath(), "things.owned");
  // In turn: a group, an unknown child, a leaf without its group, a path that goes on past a leaf,
  // and no path.
  for (const char* wrong : {"coins", "coins.nothing", "current", "coins.current.more", ""}) {
    EXPECT_EQ(root.FindLeaf(wrong), nullptr) << wrong;
  }
}

TEST(AttrTree, SetsLeavesByKeyPathByTheirOwnRules) {
  const TestSupport::FaultRecorder faults;
  Sample::Root root;
  Framework::AttrChangeManager changes;
  root.ReportChangesTo(&changes);
  changes.BeginTracking();
  root.SetAttrByKeyPath("coins.current", 12);
  root.SetAttrByKeyPath("coins.spent", 3);
  root.SetAttrByKeyPath("coins.note", "hi");
  EXPECT_EQ(root.Coins.Current + root.Coins.Spent, 15);
  EXPECT_EQ(root.Coins.Note.Get(), "hi");
  EXPECT_TRUE(faults.Faults().empty());

  // One case for each way to fail: out of range, text for a number, no such leaf, a group, and a
  // leaf that takes no plain number. Each has to leave exactly one fault and must not throw.
  const std::pair<const char*, Framework::AttrValue> wrong[] = {
      {"coins.current", -1}, {"coins.current", "12"}, {"coins.none", 1}, {"coins", 1}, {"things.owned", 1}};
  for (const auto& [keyPath, value] : wrong) root.SetAttrByKeyPath(keyPath, value);
  EXPECT_THAT(faults.Faults(), testing::SizeIs(std::size(wrong)));
  EXPECT_EQ(faults.Faults()[0], "Ferrule - Set coins.current Failed|current 限制未满足, -1 not in 0-2147483647|P1");
  // The three changes are those of the accepted calls; refused values leave nothing in the
  // tracker.
  EXPECT_EQ(changes.EndTracking().size(), 3u);
  EXPECT_EQ(root.Coins.Current, 12);
}
