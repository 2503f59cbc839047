/*
 * Checks a value type that holds null, text, numbers, lists or objects and reads each as another
 * kind. One test goes through a table of conversions, one through JSON that is whole, followed by
 * more text or broken, and one through lookups by path and the making of typed objects. Shell
 * serves as the described type whose names and defaults show up in the results.
 */
#include <gmock/gmock.h>

#include "services/core/Value.h"
#include "support/FaultRecorder.h"

using Engine::Value;

namespace {

using Item = Services::Value;

struct Shell {
  std::string Name = "conch";
  int Size = 3;
  bool IsOpen = false;
  std::vector<int> Rings;

  static void Describe(Engine::TypeBuilder<Shell>& type) {
    // Only this member has a second name, so JSON shows "shell_name" for it but the plain member
    // names for the others.
    type.Member("Name", &Shell::Name).Alias("shell_name");
    type.Member("Size", &Shell::Size);
    type.Member("IsOpen", &Shell::IsOpen);
    type.Member("Rings", &Shell::Rings);
  }
};

// Turns a read into text so that results of different types fit one table. Only invalid_argument
// becomes "error"; another exception would fail the test.
template <class Read>
std::string Outcome(Read read) {
  try {
    return Item(read()).StringValue();
  } catch (const std::invalid_argument&) {
    return "error";
  }
}

}  // namespace

TEST(ValueTest, ReadsOneKindAsAnother) {
  struct Case {
    Item From;
    const char *Int, *Uint, *Long, *Ulong, *Double, *Boolean, *String;
  };
  // Equals 21474836487. Its lower 32 bits are 7, which is what the 32-bit reads return.
  const int64_t wide = (int64_t{5} << 32) + 7;
  // Text is read strictly: "4294967295" does not fit an int and gives an error, and "2.5" is no
  // whole number. Numbers are converted instead: -1 wraps to 4294967295 as unsigned, and -2.9 is
  // cut to -2. Null reads as zero, false or empty text, while lists and objects count as true but
  // have no number.
  const Case cases[] = {
      {nullptr, "0", "0", "0", "0", "0", "false", ""},
      {"-12", "-12", "error", "-12", "error", "-12", "error", "-12"},
      {"4294967295", "error", "4294967295", "4294967295", "4294967295", "4294967295", "error", "4294967295"},
      {"2.5", "error", "error", "error", "error", "2.5", "error", "2.5"},
      {"True", "error", "error", "error", "error", "error", "true", "True"},
      {wide, "7", "7", "21474836487", "21474836487", "21474836487", "true", "21474836487"},
      {-1, "-1", "4294967295", "-1", "-1", "-1", "true", "-1"},  // unsigned 64-bit numbers travel as signed ones
      {-2.9, "-2", "4294967294", "-2", "-2", "-2.9", "true", "-2.9"},
      {0.0, "0", "0", "0", "0", "0", "false", "0"},
      {Value::List{1}, "error", "error", "error", "error", "error", "true", "[1]"},
      {std::make_shared<Shell>(), "error", "error", "error", "error", "error", "true",
       R"({"shell_name":"conch","Size":3,"IsOpen":false,"Rings":[]})"},
  };
  for (const Case& each : cases) {
    const Item& from = each.From;
    SCOPED_TRACE(from.ToJson());
    EXPECT_EQ(Outcome([&] { return from.IntValue(); }), each.Int);
    EXPECT_EQ(Outcome([&] { return from.UintValue(); }), each.Uint);
    EXPECT_EQ(Outcome([&] { return from.LongValue(); }), each.Long);
    EXPECT_EQ(Outcome([&] { return from.UlongValue(); }), each.Ulong);
    EXPECT_EQ(Outcome([&] { return from.DoubleValue(); }), each.Double);
    // Float has no column: it must equal the double read cut to float, and where that read fails
    // both sides give "error".
    EXPECT_EQ(Outcome([&] { return from.FloatValue(); }),
              Outcome([&] { return static_cast<float>(from.DoubleValue()); }));
    EXPECT_EQ(Outcome([&] { return from.BooleanValue(); }), each.Boolean);
    EXPECT_EQ(from.StringValue(), each.String);
  }
}

TEST(ValueTest, ReadsJsonAndReportsWhatIsNone) {
  const TestSupport::FaultRecorder faults;
  // Null members vanish from objects, but nulls in a list stay, since dropping them would shift
  // the other positions. Of two equal keys the last one wins.
  EXPECT_EQ(Item::FromJson(R"({"a":null,"b":[null,{"c":null}],"d":1,"d":2})").ToJson(), R"({"b":[null,{}],"d":2})");
  EXPECT_TRUE(Item::FromJson(" ").IsNull());
  EXPECT_TRUE(Item::FromJson("null").IsNull());
  // Reading stops after the first whole value and ignores what follows, without a fault. The value
  // has to end there, though: "7 monkeys" gives 7, while "7monkeys" is malformed.
  const char* const followed[] = {"[7] 8", "{\"a\":7}}", "7 monkeys", "7,", " 7 // lucky\n 8", "7\n\"", "\"7\"8"};
  for (const char* text : followed) EXPECT_NE(Item::FromJson(text).ToJson().find('7'), std::string::npos) << text;
  EXPECT_TRUE(faults.Faults().empty());
  const std::vector<const char*> malformed = {"{\"a\":", "7monkeys", "7.5.1", "[7", "monkeys 7", "truefalse"};
  for (const char* text : malformed) EXPECT_TRUE(Item::FromJson(text).IsNull()) << text;
  // Each malformed text gives null and exactly one fault, no exception.
  EXPECT_THAT(faults.Faults(), testing::SizeIs(malformed.size()));
  EXPECT_THAT(faults.Faults(), testing::Each(testing::HasSubstr("[Logic] [FromJson]")));
}

TEST(ValueTest, LooksIntoObjectsAndMakesThem) {
  const auto shell = std::make_shared<Shell>(Shell{"cowrie", 2, true, {4, 5}});
  EXPECT_EQ(Item(shell).Get("shell_name").StringValue(), "cowrie");
  // Path parts find members despite a different case of the first letter, and a number picks from
  // a list: index 1 of {4, 5} is 5.
  EXPECT_EQ(Item(shell).Get(std::vector<std::string>{"rings", "1"}).IntValue(), 5);
  EXPECT_TRUE(Item(shell).Get(std::vector<std::string>{"none", "1"}).IsNull());
  EXPECT_EQ(Item(shell).GetObject<Shell>(), shell);

  const Item dictionary = Value::Object{{"shell_name", 17}, {"size", "9"}, {"isOpen", 1}, {"other", 0}};
  EXPECT_EQ(dictionary.GetDictionary().Json(), dictionary.Json());
  // Members are converted on the way: 17 becomes "17", "9" becomes 9 and 1 becomes true. Unknown
  // keys are skipped, and Rings, which has no key, keeps its default.
  const auto made = dictionary.GetObject<Shell>();
  ASSERT_TRUE(made);
  EXPECT_EQ(Item(made).ToJson(), R"({"shell_name":"17","Size":9,"IsOpen":true,"Rings":[]})");
  EXPECT_EQ(Item("a text").GetObject<Shell>(), nullptr);
  // Text that is no object gives a null pointer above, but an element that cannot be converted
  // throws.
  EXPECT_THROW(Item(Value::List{1, "two"}).GetValue<std::vector<int>>(), std::invalid_argument);
}
