/*
 * Checks the node tree: the order of component hooks, errors and destruction inside hooks, lookup,
 * placement and routines. The tests build branches below Root, let frames pass with Frame and
 * compare what the Probes wrote down. Probe::Take empties the shared list with each reading, so an
 * expectation covers just the calls since the previous Take. Some hooks run right inside SetActive
 * or DestroyNow, others wait for the next frame, and the tests rely on that difference.
 */
#include <gmock/gmock.h>

#include "Probe.h"
#include "engine/base/FrameLoop.h"
#include "engine/base/Log.h"
#include "engine/scene/ComponentLoop.h"
#include "engine/scene/Node.h"

using namespace Engine;
using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class NodeTest : public testing::Test {
 protected:
  // The list is static and still holds what the teardown of the previous test wrote.
  NodeTest() { Probe::Take(); }
  ~NodeTest() override {
    Root->DestroyNow();
    Frame();
  }
  static void Frame() { FrameLoop::Instance().Step(0.1); }

  Node* Root = Node::Create("Root");
};

TEST_F(NodeTest, HooksRunInOrderAndCreatedAndStartOnlyOnce) {
  // Below an inactive root not even OnCreated runs, and a frame changes nothing about that.
  Root->SetActive(false);
  Node* outer = Root->AddChild("A");
  Node* inner = outer->AddChild("B");
  outer->AddComponent<Probe>();
  inner->AddComponent<Probe>();
  Frame();
  EXPECT_THAT(Probe::Take(), IsEmpty());

  Root->SetActive(true);
  // The whole branch is created before any of it is enabled, parents first. OnStart waits for the
  // next frame and comes before the first update.
  EXPECT_THAT(Probe::Take(), ElementsAre("created A", "created B", "enabled A", "enabled B"));
  Frame();
  EXPECT_THAT(Probe::Take(), ElementsAre("start A", "start B", "update A", "update B", "late A", "late B"));

  inner->SetActive(false);
  // Repeating a state calls no hook. When A comes back, B stays off, because it was switched off
  // itself.
  inner->SetActive(false);
  outer->SetActive(false);
  outer->SetActive(true);
  EXPECT_THAT(Probe::Take(), ElementsAre("disabled B", "disabled A", "enabled A"));
  inner->SetActive(true);
  inner->Get<Probe>()->SetEnabled(false);
  // Drops the entries of switching B on and its component off again, so the next list shows the
  // frame alone.
  Probe::Take();
  Frame();
  EXPECT_THAT(Probe::Take(), ElementsAre("update A", "late A"));

  // Destroy waits for the end of the frame, so A still gets its update and late update. B was
  // disabled already and goes straight to "destroyed".
  outer->Destroy();
  EXPECT_THAT(Probe::Take(), IsEmpty());
  Frame();
  EXPECT_THAT(Probe::Take(), ElementsAre("update A", "late A", "disabled A", "destroyed A", "destroyed B"));
  EXPECT_EQ(Root->ChildCount(), 0);
}

TEST_F(NodeTest, AFailingHookEndsOnlyItself) {
  std::vector<std::string> errors;
  const Log::Sink sink = [&](const Log::Entry& entry) { errors.push_back(entry.Where + ": " + entry.Text); };
  Log::AddSink(sink);
  Probe* failing = Root->AddChild("A")->AddComponent<Probe>();
  Root->AddChild("B")->AddComponent<Probe>();
  Frame();
  Probe::Take();
  // Probe writes its entry before it calls Then, so the hooks that throw are in the list as well.
  // A's late update must still run after its failed update, and B must not notice anything.
  failing->Then = [](const std::string&) { throw std::runtime_error("broken"); };
  Frame();
  // Cleared before teardown, whose hooks would throw as well. The sink goes because it holds a
  // reference to the local list.
  failing->Then = nullptr;
  Log::RemoveSink(sink);
  EXPECT_THAT(Probe::Take(), ElementsAre("update A", "update B", "late A", "late B"));
  EXPECT_THAT(errors, ElementsAre("Probe.OnUpdate of Root/A: broken", "Probe.OnLateUpdate of Root/A: broken"));
}

TEST_F(NodeTest, HooksMayDestroyAnythingTheirOwnNodeIncluded) {
  for (const char* hook : {"created", "enabled", "start", "update", "late", "disabled", "destroyed"}) {
    SCOPED_TRACE(hook);
    Node* outer = Root->AddChild("Outer");
    // Inactive while it is built, so that "created" too comes only after Then has been set.
    outer->SetActive(false);
    Node* first = outer->AddChild("First");
    Node* second = outer->AddChild("Second");
    const Ref<Node> gone = outer;
    Probe* probe = first->AddComponent<Probe>();
    const Ref<Component> component = second->AddComponent<Probe>();
    probe->Then = [=](const std::string& now) {
      if (now == hook) gone->DestroyNow();
    };
    outer->SetActive(true);
    Frame();
    // "disabled" and "destroyed" do not come up by themselves before this point. For them, this
    // call sets off the hook, which then asks for the destruction of a branch that is already
    // being destroyed.
    if (gone) gone->DestroyNow();
    Frame();
    EXPECT_FALSE(gone);
    EXPECT_FALSE(component);
    EXPECT_EQ(Root->ChildCount(), 0);
  }
}

TEST_F(NodeTest, ComponentsAreFoundByClassBaseClassPathAndActivity) {
  // Not a Component itself, so it can be found only through the actual class of the object.
  struct Interface {
    virtual ~Interface() = default;
  };
  struct Base : Component {};
  struct Derived : Base, Interface {};
  Node* content = Root->AddChild("Viewport")->AddChild("Content");
  Derived* derived = content->AddComponent<Derived>();
  Base* base = content->AddComponent<Base>();

  EXPECT_EQ(Root->Find("Viewport/Content"), content);
  // A path starts at the direct children; deeper nodes are not searched for by name.
  EXPECT_EQ(Root->Find("Content"), nullptr);
  EXPECT_EQ(content->Get<Interface>(), derived);
  EXPECT_THAT(content->GetAll<Base>(), ElementsAre(derived, base));
  EXPECT_EQ(Root->GetInChildren<Base>(), derived);
  content->SetActive(false);
  // Inactive nodes are passed over unless true is given. The search upwards below still finds the
  // component on the inactive node.
  EXPECT_EQ(Root->GetInChildren<Base>(), nullptr);
  EXPECT_THAT(Root->GetAllInChildren<Base>(true), ElementsAre(derived, base));
  EXPECT_EQ(content->AddChild("Deep")->GetInParent<Interface>(), derived);
}

TEST_F(NodeTest, PlacesFollowTheTree) {
  Node* outer = Root->AddChild("Outer");
  outer->SetLocalPosition({1, 2});
  outer->SetLocalRotation(90);
  outer->SetLocalScale(2);
  Node* inner = outer->AddChild("Inner");
  inner->SetLocalPosition({1, 0});
  const auto isNear = [](Vec2 a, Vec2 b) { return Vec2::Distance(a, b) < 1e-5f; };
  // (1, 0) is doubled to (2, 0), turned by 90 degrees to (0, 2) and moved by (1, 2), which gives
  // (1, 4).
  EXPECT_TRUE(isNear(inner->WorldPosition(), {1, 4}));

  Root->SetLocalPosition({10, 0});
  EXPECT_TRUE(isNear(inner->WorldPosition(), {11, 4}));
  // A new parent keeps the place in the world, so the turn and scale of the old parent move into
  // the local values. With false the local values stay, here 11 - 10 = 1 and 4.
  inner->SetParent(Root);
  EXPECT_TRUE(isNear(inner->WorldPosition(), {11, 4}));
  EXPECT_TRUE(isNear(inner->LocalScale(), {2, 2}));
  EXPECT_FLOAT_EQ(inner->LocalRotation(), 90);
  inner->SetParent(outer, false);
  EXPECT_TRUE(isNear(inner->LocalPosition(), {1, 4}));
  inner->SetWorldPosition({3, 3});
  EXPECT_TRUE(isNear(inner->WorldPosition(), {3, 3}));
  outer->SetParent(inner);  // below itself: refused
  EXPECT_EQ(outer->Parent(), Root);
}

TEST_F(NodeTest, RoutinesEndWithTheActivityOfTheirNode) {
  // Takes the pointer as a parameter because a coroutine keeps its parameters across waits, while
  // captures would live in the lambda object. The count rises after each wait that has ended.
  const auto count = [](int* steps) -> Routine {
    for (;; ++*steps) co_await NextFrame();
  };
  int steps = 0;
  Node* node = Root->AddChild("A");
  Probe* probe = node->AddComponent<Probe>();
  probe->StartRoutine(count(&steps));
  Frame();
  Frame();
  EXPECT_EQ(steps, 2);
  // Switching off ends the routine for good; switching on again does not resume it.
  Root->SetActive(false);
  Root->SetActive(true);
  Frame();
  EXPECT_EQ(steps, 2);

  probe->StartRoutine(count(&steps));
  probe->DestroyNow();
  Frame();
  EXPECT_EQ(steps, 2);
}

}  // namespace
