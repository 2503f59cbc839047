/*
 * Checks the log and the event bus, which both pass one message to several receivers but treat a
 * failing receiver differently. An exception from a logger reaches the caller, while one from a
 * listener is logged as a fault and the next listener still gets its turn. The bus is shared by
 * the whole process, so the tests clear the events they used.
 */
#include <gtest/gtest.h>

#include "foundation/events/EventBus.h"
#include "foundation/log/ConsoleLogger.h"
#include "support/FaultRecorder.h"

namespace Foundation {
namespace {

using Lines = std::vector<std::string>;

std::exception_ptr Broken() { return std::make_exception_ptr(std::runtime_error("broken")); }

TEST(LogManager, TagsTheMessageAndTellsEverySinkAsOftenAsItIsRegistered) {
  TestSupport::FaultRecorder recorder;
  LogManager::LogFatal("lost", Broken(), LogModules::Utils, FatalLevel::P2);
  LogManager::LogFatal("lost", nullptr, "", FatalLevel::P3);
  LogManager::LogInfo("found");
  // A fault arrives as module, message, exception text and level. An empty module still leaves its
  // separator, and a missing exception leaves the middle field empty.
  EXPECT_EQ(recorder.Faults(), (Lines{"Utils - lost|broken|P2", " - lost||P3"}));
  EXPECT_EQ(recorder.Infos(), Lines{"found"});
}

struct LogsAgain : ILogger {
  void LogInfo(const std::string& message) override {
    // The length check ends the recursion: "a" logs "a!", that logs "a!!", and three characters
    // log nothing more.
    if (message.size() < 3) LogManager::LogInfo(message + "!");
  }
  void LogFatal(const std::string&, const std::exception_ptr&, std::string_view) override {
    throw std::runtime_error("the sink is broken");
  }
};

TEST(LogManager, ASinkMayLogAndAThrowingOneEndsTheDelivery) {
  TestSupport::FaultRecorder recorder;
  auto again = std::make_shared<LogsAgain>();
  LogManager::Instance().ClearLogger();
  LogManager::Instance().AddLogger(again);
  LogManager::LogInfo("a");
  EXPECT_THROW(LogManager::LogFatal("b", nullptr, std::nullopt, FatalLevel::P0), std::runtime_error);
}

TEST(ConsoleLogger, ShowsWhatItsTypeAllows) {
  const struct {
    int Type;
    Lines Expected;
  } cases[] = {{0, {"info", "lost_P1", "broken", "broken", "no table: nobody answers: at home"}},
               {1, {"lost_P1", "broken", "broken"}},
               {2, {}}};
  // Type 0 shows everything, type 1 only faults that carry an exception, and type 2 nothing. Such
  // a fault gives a line with message and level, then one with the exception's text; an empty
  // message drops the first line. Without an exception the message stands alone, with no level.
  for (const auto& [type, expected] : cases) {
    Lines written;
    const Engine::Log::Sink sink = [&](const Engine::Log::Entry& entry) { written.push_back(entry.Text); };
    Engine::Log::AddSink(sink);
    ConsoleLogger logger(type);
    logger.LogInfo("info");
    logger.LogFatal("lost", Broken(), FatalLevel::P1);
    logger.LogFatal("", Broken(), FatalLevel::P1);
    logger.LogFatal("no table: nobody answers: at home", nullptr, FatalLevel::P2);
    // The sink writes into a local of this pass, so it must be removed before the next pass
    // begins.
    Engine::Log::RemoveSink(sink);
    EXPECT_EQ(written, expected) << "type " << type;
  }
}

struct Ear {
  void Hear(const EventParam* param) {
    // The cast gives null both for a missing parameter and for one of another type, so either is
    // heard as "nothing ".
    const auto* change = dynamic_cast<const GenericEventParam<std::string, bool>*>(param);
    Heard += change ? change->P1 + (change->P2 ? "+" : "-") : "nothing ";
  }
  std::string Heard;
};

TEST(EventBus, CallsEachListenerOnceInOrderAndGoesOnAfterAFailure) {
  TestSupport::FaultRecorder recorder;
  Ear ear;
  EventBus::Trigger("Switch");
  EventBus::RemoveListener("Switch", Engine::Bind(&ear, &Ear::Hear));
  EventBus::AddListener("Switch", [](const EventParam*) { throw std::runtime_error("deaf"); });
  EventBus::AddListener("Switch", Engine::Bind(&ear, &Ear::Hear));
  // This binding equals the one before, with the same object and method, so the ear is still
  // called once per trigger.
  EventBus::AddListener("Switch", Engine::Bind(&ear, &Ear::Hear));
  EventBus::Trigger("Switch", GenericEventParam<std::string, bool>("music", true));
  EventBus::Trigger("Switch");
  EXPECT_EQ(ear.Heard, "music+nothing ");
  // The throwing listener comes first and fails in both triggers, giving two faults, yet the ear
  // behind it heard both.
  EXPECT_EQ(recorder.Faults(), Lines(2, "EventBus - Switch trigger failed|deaf|P0"));

  // The ear is a local, so its binding must not stay behind in the shared bus.
  EventBus::ClearAllListener("Switch");
  EventBus::Trigger("Switch");
  EXPECT_EQ(ear.Heard, "music+nothing ");
}

TEST(EventBus, AListenerThatChangesItsOwnEventEndsTheTrigger) {
  Ear ear;
  EventBus::Listener once;
  once = [&](const EventParam*) {
    EventBus::Trigger("Other");
    EventBus::RemoveListener("Once", once);
  };
  EventBus::AddListener("Once", once);
  EventBus::AddListener("Once", Engine::Bind(&ear, &Ear::Hear));
  EventBus::AddListener("Other", Engine::Bind(&ear, &Ear::Hear));
  EXPECT_THROW(EventBus::Trigger("Once"), std::logic_error);
  // This one "nothing " comes from the nested trigger of "Other", which is allowed. The ear's turn
  // for "Once" never comes, because the removal ends that trigger first.
  EXPECT_EQ(ear.Heard, "nothing ");
  EventBus::ClearAllListener("Once");
  EventBus::ClearAllListener("Other");
}

}  // namespace
}  // namespace Foundation
