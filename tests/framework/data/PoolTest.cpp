/*
 * Checks when pools hand out, park and destroy objects, both for plain elements and for objects of
 * a scene. Elements write each callback with their number to the shared Log, and the small scene
 * counts what is destroyed, so the tests can follow single objects through the pool. The fixture
 * clears the log and both counters before each test and resets the pool manager after it, since
 * these are shared.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "framework/data/pool/RecyclableManager.h"
#include "framework/data/pool/RecyclableObjectPools.h"
#include "support/FaultRecorder.h"

using namespace Framework;
using testing::ElementsAre;

namespace {

constexpr auto Name = RecyclablePoolName::TileTipsPool;
std::vector<std::string> Log;

struct Element : IRecyclable {
  // Numbers are given in order of making. The original passed to InitObjectPool takes 0, so the
  // first element of a pool is number 1.
  int Id = Made++;
  RecyclablePoolName GetPoolId() const override { return Name; }
  void OnRecyclableFetched() override { Log.push_back("fetched " + std::to_string(Id)); }
  void OnRecyclableRecycled() override { Log.push_back("recycled " + std::to_string(Id)); }
  void OnRecyclableDestroy() override { Log.push_back("destroy " + std::to_string(Id)); }
  static inline int Made = 0;
};

// Stands in for a scene: a tree of named objects with one element each.
struct Scene {
  struct Thing {
    std::string Name;
    Thing* Parent = nullptr;
    bool IsActive = true;
    Element Content;
  };
  // A handle that shares the object, so two handles are the same object when their pointers are
  // equal; an empty one tests as false.
  struct Object {
    std::shared_ptr<Thing> It;
    explicit operator bool() const { return It != nullptr; }
  };
  static inline Object Root{std::make_shared<Thing>()};
  static inline int Destroyed = 0;

  static Object Keeper() { return Root; }
  // Makes a separate object with the name and activity of the original, but with a new element and
  // the given parent.
  static Object Copy(const Object& original, const Object& parent) {
    return {std::make_shared<Thing>(Thing{original.It->Name, parent.It.get(), original.It->IsActive, {}})};
  }
  static void Move(const Object& object, const Object& parent) { object.It->Parent = parent.It.get(); }
  static void SetActive(const Object& object, bool isActive) { object.It->IsActive = isActive; }
  static void Rename(const Object& object, const std::string& name) { object.It->Name = name; }
  // Only counts. The object itself lives on while a handle refers to it, so tests can still look
  // at it.
  static void Destroy(const Object&) { ++Destroyed; }
  static IRecyclable* ElementOf(const Object& object) { return &object.It->Content; }
};

class PoolTest : public testing::Test {
 protected:
  PoolTest() {
    Log.clear();
    Element::Made = 0;
    Scene::Destroyed = 0;
  }
  ~PoolTest() override { RecyclableManager::Reset(); }
  RecyclableManager& Pools = RecyclableManager::Instance();
};

}  // namespace

TEST_F(PoolTest, HandsOutWhatWasParkedFirst) {
  ASSERT_TRUE(Pools.InitObjectPool(Element(), 2, false));
  // Asks for 5 with a limit of 2, so 1 and 2 are made and parked. The two calls after it find the
  // pool full and leave no trace in the log.
  Pools.WarmObjectPool<Element>(Name, 5);  // no more than the limit
  Pools.WarmObjectPool<Element>(Name, 1);
  Pools.WarmObjectPool<Element>(Name, 1001);
  EXPECT_THAT(Log, ElementsAre("fetched 1", "recycled 1", "fetched 2", "recycled 2"));
  Log.clear();
  auto a = Pools.GetObject<Element>(Name);
  auto b = Pools.GetObject<Element>(Name);
  // The two parked elements are used up, so number 3 is newly made.
  auto c = Pools.GetObject<Element>(Name);
  // Goes through pointers because the elements of a braced list are constant copies and could not
  // be moved from. Elements 2 and 1 fill the two places again, and 3 is destroyed.
  for (auto* element : {&b, &a, &c}) Pools.RecycleObject(Name, std::move(*element));
  EXPECT_THAT(Log, ElementsAre("fetched 1", "fetched 2", "fetched 3", "recycled 2", "recycled 1", "destroy 3"));
  Log.clear();
  // Drops the parked elements without telling them: the log shows no destroy, only the new number
  // 4.
  Pools.ClearPoolByName(Name);
  Pools.GetObject<Element>(Name);
  EXPECT_THAT(Log, ElementsAre("fetched 4"));
}

TEST_F(PoolTest, NeverParksWithoutALimitOrWhenAlwaysNew) {
  for (const auto& [limit, isAlwaysNew] : {std::pair{0, false}, std::pair{5, true}}) {
    Log.clear();
    Element::Made = 0;
    ASSERT_TRUE(Pools.InitObjectPool(Element(), limit, isAlwaysNew));
    // Nothing can be parked in either case, so warming makes no element and the next one fetched
    // is still number 1.
    Pools.WarmObjectPool<Element>(Name, 3);
    Pools.RecycleObject(Name, Pools.GetObject<Element>(Name));
    EXPECT_THAT(Log, ElementsAre("fetched 1", "destroy 1"));
    // The name has to be free again for the second round, as a pool with the same name is refused.
    Pools.DestroyPoolByName(Name);
  }
}

TEST_F(PoolTest, ReportsWrongNames) {
  TestSupport::FaultRecorder faults;
  // A missing pool gives null and a fault instead of an exception.
  EXPECT_EQ(Pools.GetObject<Element>(Name), nullptr);
  Pools.WarmObjectPool<Element>(Name, 1);
  EXPECT_TRUE(Pools.InitObjectPool(Element(), 1, false));
  EXPECT_FALSE(Pools.InitObjectPool(Element(), 1, false));
  EXPECT_THAT(faults.Faults(), ElementsAre("Recyclable - RecyclableManager get action pool not exist|TileTipsPool|P2",
                                           "Recyclable - RecyclableManager warm action pool not exist|TileTipsPool|P2",
                                           "Recyclable - RecyclableManager pool name duplicate|TileTipsPool|P2"));
}

TEST_F(PoolTest, CopiesAndParksSceneObjects) {
  RecyclableObjectPools<Scene> views;
  const Scene::Object parent{std::make_shared<Scene::Thing>()};
  ASSERT_TRUE(views.InitObjectPool({std::make_shared<Scene::Thing>()}, 1, false));
  const auto a = views.GetObject(Name, parent);
  const auto b = views.GetObject(Name, parent);
  EXPECT_EQ(a.It->Name, "TileTipsPool_Original");
  EXPECT_EQ(a.It->Parent, parent.It.get());
  // The things were made active, so the pool has switched them off; showing a fetched object is
  // left to the caller.
  EXPECT_FALSE(a.It->IsActive);

  a.It->IsActive = true;
  views.RecycleObject(Name, a);
  // The limit is 1 and a already has the place, so b is destroyed. The parked a is switched off
  // and moved under the keeper.
  views.RecycleObject(Name, b);
  EXPECT_FALSE(a.It->IsActive);
  EXPECT_EQ(a.It->Parent, Scene::Root.It.get());
  EXPECT_EQ(Scene::Destroyed, 1);
  EXPECT_EQ(views.GetObject(Name, parent).It, a.It);
  // Object a has just been fetched again and is not in the pool, so only the original is destroyed
  // here.
  views.DestroyAllPool();
  EXPECT_EQ(Scene::Destroyed, 2);  // with the original
  // An object that comes back after its pool is gone has no place to be parked and is destroyed.
  views.RecycleObject(Name, a);
  EXPECT_EQ(Scene::Destroyed, 3);
}
