/*
 * Covers the Value type, its way to and from Json text, the ordered map, and the descriptions
 * through which classes are read and written. A class lists its members, properties and methods in
 * Describe. ReadInto and Json::Write then work from that list, so what is tested here is the
 * agreement between list, object and text.
 */
#include <gtest/gtest.h>

#include "engine/base/Describe.h"
#include "engine/base/Json.h"

namespace Engine {
namespace {

TEST(Json, KeepsOrderKindsAndExactIntegers) {
  // 9007199254740993 is 2^53 + 1, the first whole number that a double cannot hold, so it comes
  // back only if it is kept as an integer. 1.0 must stay a real number and be written with its
  // point.
  const std::string text = R"({"z":1,"a":9007199254740993,"r":1.0,"t":"\u00e9\n","l":[true,null,-5],"o":{}})";
  const Value value = Json::Parse(text);
  EXPECT_EQ(value["z"].GetKind(), Value::Kind::Int32);
  EXPECT_EQ(value["a"].AsLong(), 9007199254740993);
  EXPECT_EQ(value["r"].GetKind(), Value::Kind::Real);
  EXPECT_EQ(value["l"][2].AsInt(), -5);
  EXPECT_TRUE(value["missing"]["deeper"].IsNull());
  EXPECT_EQ(Json::Write(value), R"({"z":1,"a":9007199254740993,"r":1.0,"t":"é\n","l":[true,null,-5],"o":{}})");
  EXPECT_THROW(Json::Parse("{\"a\":}"), Json::Error);
  // Nesting this deep has to end in an error, since a parser that recursed without a limit would
  // run out of stack.
  EXPECT_THROW(Json::Parse(std::string(100000, '[')), Json::Error);
}

TEST(Value, NumbersReadAsOneAnotherOnlyWhereTheyFit) {
  EXPECT_EQ(Value(3000000000LL).AsInt(-1), -1);
  EXPECT_EQ(Value(1e300).AsLong(-1), -1);
  EXPECT_EQ(Value(7).AsReal(), 7.0);
  EXPECT_EQ(Value("7").AsInt(-1), -1);
  // 0.1f is no exact 0.1 and widens to about 0.1000000015 as a double, yet the short text is
  // expected.
  const std::pair<Value, const char*> texts[] = {
      {0.1f, "0.1"}, {100000.0, "100000"}, {-0.0001, "-0.0001"}, {123456789012.5, "123456789012.5"}, {1e300, "1e+300"}};
  for (const auto& [value, text] : texts) EXPECT_EQ(value.ToText(), text);
  EXPECT_EQ(Value(5), Value(int64_t{5}));
}

TEST(OrderedMap, KeepsTheOrderOfFirstSetting) {
  OrderedMap<std::string, int> map;
  for (int i = 30; i > 0; --i) map.Set("k" + std::to_string(i), i);
  // Setting a key that exists changes its value and keeps its place. k29 is erased first, so it
  // comes back at the end, at index 29 of 30, and k28 moves up to index 1.
  map.Set("k30", 100);
  EXPECT_TRUE(map.Erase("k29"));
  map.Set("k29", 1);
  EXPECT_EQ(map.EntryAt(0).second, 100);
  EXPECT_EQ(map.EntryAt(1).first, "k28");
  EXPECT_EQ(map.EntryAt(29).first, "k29");
  EXPECT_EQ(map.At("k1"), 1);
  EXPECT_EQ(map.Find("none"), nullptr);
}

enum class Fruit { Apple, Pear };
// The argument only picks the overload by its type; its value is not used.
const EnumNames<Fruit>& NamesOf(Fruit) {
  static const EnumNames<Fruit> names{{"Apple", Fruit::Apple}, {"Pear", Fruit::Pear}};
  return names;
}

struct Point {
  int X = 3;
  static void Describe(TypeBuilder<Point>& type) { type.Member("X", &Point::X); }
};

class Basket {
 public:
  virtual ~Basket() = default;
  int Weight() const { return _weight; }
  // Doubling shows that reading goes through the setter: a weight of 4 in the text is written back
  // as 8.
  void SetWeight(int weight) { _weight = weight * 2; }
  void Empty() { Name.clear(); }

  std::string Name = "basket";
  static void Describe(TypeBuilder<Basket>& type) {
    type.Member("Name", &Basket::Name).Alias("name").Number(4).Key();
    type.Property("Weight", &Basket::Weight, &Basket::SetWeight);
    type.Method("Empty", &Basket::Empty);
  }

 private:
  int _weight = 0;
};

struct Other {
  virtual ~Other() = default;
  int Padding = 1;
};

// With Other as the first base, the Basket part usually does not begin at the object's own
// address, so members and methods described in Basket need the pointer shifted.
class FruitBasket : public Other, public Basket {
 public:
  Fruit Kind = Fruit::Apple;
  std::vector<Point> Points;
  static void Describe(TypeBuilder<FruitBasket>& type) {
    type.Base<Basket>();
    type.Member("Kind", &FruitBasket::Kind);
    type.Member("Points", &FruitBasket::Points);
  }
};

TEST(Describe, ReadsAndWritesMembersOfTheClassAndItsBase) {
  FruitBasket basket;
  // The unknown entry "New" does not make reading fail, and the empty point keeps its default X of
  // 3.
  EXPECT_TRUE(ReadInto(Json::Parse(R"({"name":"x","Weight":4,"Kind":"Pear","Points":[{"X":5},{}],"New":1})"), basket));
  EXPECT_EQ(Json::Write(Describe(basket)), R"({"name":"x","Weight":8,"Kind":"Pear","Points":[{"X":5},{"X":3}]})");
  EXPECT_FALSE(ReadInto(Json::Parse(R"({"Weight":"heavy"})"), basket));

  const TypeInfo& type = TypeOf<FruitBasket>();
  EXPECT_EQ(type.FindMember(4), type.KeyMember());
  // An enum also takes its number as text, here 0 for Apple.
  EXPECT_TRUE(type.FindMember("Kind")->SetText(&basket, "0"));
  EXPECT_EQ(basket.Kind, Fruit::Apple);
  EXPECT_FALSE(type.FindMember("Kind")->SetText(&basket, "Plum"));
  type.FindMethod("Empty")->BindTo (&basket)();
  EXPECT_EQ(basket.Name, "");
}

}  // namespace
}  // namespace Engine
