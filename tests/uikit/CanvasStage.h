/*
 * Gives UI tests a canvas to build on and moves time, frames and fingers together. The constructor
 * sets the clock, the screen and the root before the globals; tests then add boxes under the root
 * and touch them in canvas coordinates, which Pixel turns into screen pixels. Each touch is
 * followed by a frame, so its effect can be checked at once.
 */
#pragma once

#include <gtest/gtest.h>

#include "engine/base/Clock.h"
#include "engine/base/FrameLoop.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Node.h"
#include "uikit/screen/_Global.h"

namespace UiKit {

// A canvas of 1080 by 1920 on a screen of that size, fingers on it, and a clock that goes with the frames.
class CanvasStage : public testing::Test {
 protected:
  CanvasStage() {
    Engine::Clock::SetCurrent(&Clock);
    Clock.Milliseconds += 1000;
    ResizeScreen(1080, 1920);
    Root = Engine::Node::Create("UIRoot");
    Root->AddComponent<Engine::ScreenBox>();
    _Global::Init();
  }
  // The last frame runs while the test clock is still set, so that whatever ends with the root
  // sees valid time.
  ~CanvasStage() override {
    Root->DestroyNow();
    Step();
    Engine::Clock::SetCurrent(nullptr);
  }

  static void ResizeScreen(int width, int height) {
    Engine::Screen::Instance().SetPixelSize(width, height);
    Engine::Screen::Instance().Fit();
  }

  // A box around a point of the canvas, its middle being (0, 0).
  static Engine::CanvasBox* AddBox(const char* name, Engine::Node* parent, Engine::Vec2 at, Engine::Vec2 size) {
    auto* box = parent->AddChild(name)->AddComponent<Engine::CanvasBox>();
    box->SetSize(size);
    box->SetAnchoredPosition(at);
    return box;
  }

  void Step(double seconds = 1.0 / 60) {
    // Rounds to whole milliseconds: a frame of 1/60 second moves the clock by 17.
    Clock.Milliseconds += std::lround(seconds * 1000);
    Engine::FrameLoop::Instance().Step(seconds);
  }
  void StepFor(double seconds) {
    for (double passed = 0; passed < seconds; passed += 1.0 / 60) Step();
  }

  Engine::Vec2 Pixel(Engine::Vec2 at) const { return Engine::Screen::Instance().ToPixels(Root->ToWorld(at)); }
  void Press(Engine::Vec2 at, int finger = 0) {
    Engine::Input::Instance().Press(Pixel(at), finger);
    Step();
  }
  void MoveTo(Engine::Vec2 at, int finger = 0) {
    Engine::Input::Instance().Move(Pixel(at), finger);
    Step();
  }
  void Release(Engine::Vec2 at, int finger = 0) {
    Engine::Input::Instance().Release(Pixel(at), finger);
    Step();
  }
  void Tap(Engine::Vec2 at) {
    Press(at);
    Release(at);
  }
  void Drag(Engine::Vec2 from, Engine::Vec2 to, int frames) {
    Press(from);
    // Ends exactly on the target, as i == frames gives 1. With 4 frames the finger stops at 0.25,
    // 0.5, 0.75 and 1.
    for (int i = 1; i <= frames; ++i) MoveTo(Engine::Vec2::Lerp(from, to, static_cast<float>(i) / frames));
    Release(to);
  }

  static inline Engine::SetClock Clock{1'700'000'000'000};  // goes on from test to test
  Engine::Node* Root;
};

}  // namespace UiKit
