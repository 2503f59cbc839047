/*
 * Presses the test buttons of a small scene and reads what reaches the fault recorder.
 */
#include <gtest/gtest.h>

#include "engine/base/FrameLoop.h"
#include "engine/scene/Node.h"
#include "framework/component/LogTest.h"
#include "framework/component/UiButton.h"
#include "support/FaultRecorder.h"

namespace Framework {
namespace {

TEST(LogTest, ButtonsWriteToTheFaultLogAloneAndOneAfterAnother) {
  TestSupport::FaultRecorder recorder;
  Engine::Node* scene = Engine::Node::Create("Test");
  // These nodes have no button yet; LogTest finds them by name and gives them one, so they must
  // exist before its first frame.
  for (const char* name : {"Info", "FatalError", "Exception", "OneForAll"}) scene->AddChild(name);
  scene->AddComponent<LogTest>();
  Engine::FrameLoop::Instance().Step(0.1);

  const auto press = [scene](const char* name) { scene->Find(name)->Get<UiButton>()->OnPointerClick({}); };
  press("FatalError");
  EXPECT_EQ(recorder.Faults(), std::vector<std::string>{"Log - Fatal Error||P3"});
  press("OneForAll");
  // The combined button spreads its messages over time, hence the long wait. Two more faults
  // arrive: the plain information is not among them.
  Engine::FrameLoop::Instance().StepFor(3.5);
  EXPECT_EQ(recorder.Faults(), (std::vector<std::string>{"Log - Fatal Error||P3", "Log - Fatal Error||P3",
                                                         "Log - |Test Log - Unhandled Exception|P3"}));
  scene->DestroyNow();
}

}  // namespace
}  // namespace Framework
