/*
 * Checks three ways to reach a shared object: a singleton made on first request, one that is first
 * looked for in the scenes, and a locator that finds services by type. The scenes are replaced by
 * a specialization that keeps a single pointer, so a test decides what is found. Instances and
 * counters are static and outlive the test that made them, so each singleton type serves one test.
 */
#include <gtest/gtest.h>

#include <thread>

#include "foundation/pattern/MonoSingleton.h"
#include "foundation/pattern/ServiceLocator.h"
#include "foundation/pattern/Singleton.h"

namespace Foundation {
namespace {

struct Counted : Singleton<Counted> {
  void OnCreate() override {
    // The pause keeps the creation going long enough for the other thread to ask in the middle of
    // it.
    std::this_thread::sleep_for(std::chrono::milliseconds(20));
    ++Creations;
    // Asking for the instance during its own creation must return this object, without waiting for
    // itself or making another.
    EXPECT_EQ(&Instance(), this);
  }
  static inline int Creations = 0;
};

TEST(Singleton, ThreadsThatAskAtOnceGetTheSameInstanceMadeOnce) {
  Counted* first = nullptr;
  std::thread other([&] { first = &Counted::Instance(); });
  Counted& second = Counted::Instance();
  other.join();
  EXPECT_EQ(first, &second);
  EXPECT_EQ(Counted::Creations, 1);
}

struct Twice : Singleton<Twice> {};

TEST(Singleton, ASecondOneIsRefusedOnlyOnceThereIsAnInstance) {
  Twice early;  // made by hand before anyone asked: it is not the instance
  // This request makes the real instance, and from here on the constructor refuses any other, as
  // late shows.
  EXPECT_NE(&Twice::Instance(), &early);
  try {
    Twice late;
    FAIL() << "a second one was made";
  } catch (const std::logic_error& error) {
    EXPECT_STREQ(error.what(), "This Foundation::(anonymous namespace)::Twice Singleton is not null !");
  }
}

// A stand-in for the scenes and their components.
struct Part : Engine::Tracked {};
struct Scenes {
  static inline Part* Present = nullptr;
  static inline std::string Created;
};

}  // namespace

template <>
struct SceneHome<Part> {
  template <class T>
  static T* Find() {
    // Gives null when nothing is present or when the present part is of another type, and the
    // caller then turns to Create.
    return dynamic_cast<T*>(Scenes::Present);
  }
  template <class T>
  static T* Create(const std::string& name) {
    Scenes::Created = name;
    // The scenes own nothing here: the test deletes the part itself.
    Scenes::Present = new T;
    return static_cast<T*>(Scenes::Present);
  }
};

namespace {

struct Player : MonoSingleton<Player, Part> {
  void OnCreate() override { ++Creations; }
  int Creations = 0;
};

TEST(MonoSingleton, IsFoundInTheScenesOrMadeAndNothingIsMadeWhileQuitting) {
  auto* placed = new Player;
  Scenes::Present = placed;
  EXPECT_EQ(Player::Instance(), placed);
  // OnCreate runs only for an instance the singleton made, not for one it found.
  EXPECT_EQ(placed->Creations, 0);

  delete placed;  // with its scene
  // Without this, Find would follow a pointer to the deleted part.
  Scenes::Present = nullptr;
  Player* made = Player::Instance();
  EXPECT_EQ(made->Creations, 1);
  EXPECT_EQ(Scenes::Created, "Player [Singleton]");

  Engine::AppEvents::Instance().Quit();
  // Quitting does not take away an instance that is still alive; it only prevents a new one, so
  // null comes back once made is deleted.
  EXPECT_EQ(Player::Instance(), made);
  delete made;
  EXPECT_EQ(Player::Instance(), nullptr);
  // The quit state belongs to the whole process and is taken back for later tests.
  Engine::AppEvents::Instance().Restart();
}

struct IAnswers {
  virtual ~IAnswers() = default;
};
struct Answers : IAnswers {};
struct IQuestions {};

TEST(ServiceLocator, GivesTheLastServiceOfAKeyAndNamesWhatIsMissing) {
  ServiceLocator services;
  Answers first, second;
  services.RegisterService<IAnswers>(&first);
  // The key is the interface type, so the second registration takes the place of the first.
  services.RegisterService<IAnswers>(&second);
  EXPECT_EQ(services.LocateService<IAnswers>(), &second);
  try {
    services.LocateService<IQuestions>();
    FAIL() << "a service out of nothing";
  } catch (const std::out_of_range& error) {
    EXPECT_STREQ(error.what(), "Foundation::(anonymous namespace)::IQuestions 未注册！");
  }
}

}  // namespace
}  // namespace Foundation
