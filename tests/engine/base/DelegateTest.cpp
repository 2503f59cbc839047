/*
 * Tries out delegates, which hold a bound method or a closure, and events, which call a list of
 * them. Binding to a Tracked object ties a delegate to that object's life: later calls do nothing
 * and an event drops the entry. Event::Remove finds its entry by equality, which is why equality
 * is tested as well.
 */
#include <gtest/gtest.h>

#include <memory>
#include <vector>

#include "engine/base/Event.h"

namespace Engine {
namespace {

class Listener : public Tracked {
 public:
  void Hear(int value) { Heard.push_back(value); }
  void Ignore(int) {}
  std::vector<int> Heard;
};

TEST(Delegate, EqualsByObjectAndMethodAndClosuresOnlyTheirCopies) {
  Listener a, b;
  const Delegate<void(int)> closure = [](int) {};
  EXPECT_EQ(Bind(&a, &Listener::Hear), Bind(&a, &Listener::Hear));
  EXPECT_NE(Bind(&a, &Listener::Hear), Bind(&b, &Listener::Hear));
  EXPECT_NE(Bind(&a, &Listener::Hear), Bind(&a, &Listener::Ignore));
  const auto copy = closure;
  EXPECT_EQ(closure, copy);
  // Closures with the same text still differ, so whoever wants to remove one later must keep the
  // delegate or a copy of it.
  EXPECT_NE(closure, Delegate<void(int)>([](int) {}));
}

TEST(Delegate, DoesNothingOnceItsObjectIsGone) {
  auto listener = std::make_unique<Listener>();
  int calls = 0;
  const auto method = Bind(listener.get(), &Listener::Hear);
  const auto closure = Bind(listener.get(), [&calls] { ++calls; });
  closure();
  listener.reset();
  closure();
  method(1);
  EXPECT_EQ(calls, 1);
}

TEST(Delegate, TakesOverAFunctionAndStaysEmptyWithoutOne) {
  int calls = 0;
  std::function<void()> function = [&calls] { ++calls; };
  const Action taken = std::move(function);
  taken();
  EXPECT_EQ(calls, 1);
  EXPECT_FALSE(Action(std::function<void()>()));
}

TEST(Event, RunsInOrderWhileCallbacksAddAndRemove) {
  Event<> event;
  std::string order;
  Action second = [&] { order += 'b'; };
  Action first;
  // The first run removes b before its turn and adds d too late to be called, which gives "ac".
  // The second run, without a, calls c and d.
  first = [&] {
    order += 'a';
    event.Remove(second);
    event.Add([&] { order += 'd'; });
  };
  event.Add(first);
  event.Add(second);
  event.Add([&] { order += 'c'; });
  event();
  EXPECT_EQ(order, "ac");
  event.Remove(first);
  event();
  EXPECT_EQ(order, "accd");
}

TEST(Event, DropsListenersThatAreGone) {
  Event<int> event;
  Listener stays;
  {
    Listener leaves;
    event.Add(Bind(&leaves, &Listener::Hear));
  }
  event.Add(Bind(&stays, &Listener::Hear));
  event(7);
  EXPECT_EQ(stays.Heard, std::vector<int>{7});
  EXPECT_EQ(event.Count(), 1u);
}

TEST(Event, TellsWhoeverWantsToHearOnlyThatItHappened) {
  Event<int> event;
  int calls = 0;
  const Action closure = [&] { ++calls; };
  event.Add(closure);
  event(7);
  event.Remove(closure);
  event(7);
  EXPECT_EQ(calls, 1);
  // An empty Action must stay empty when it is converted, and not become a set delegate that wraps
  // nothing.
  EXPECT_FALSE(Delegate<void(int)>(Action()));
}

}  // namespace
}  // namespace Engine
