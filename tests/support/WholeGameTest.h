#pragma once

#include <gtest/gtest.h>

#include <memory>

#include "framework/popup/PopupManager.h"
#include "support/WholeGame.h"

namespace TestSupport {

// Tests on the home scene of the whole game, which starts once for all of them. None leaves a popup to the next.
class WholeGameTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    _game = std::make_unique<WholeGame>();
    _game->Start();
    Engine::FrameLoop::Instance().StepFor(1);
    ClosePopups();
  }
  static void TearDownTestSuite() { _game.reset(); }

  ~WholeGameTest() override { ClosePopups(); }

 private:
  static void ClosePopups() {
    Framework::PopupManager::Instance().PopAll();
    Engine::FrameLoop::Instance().StepFor(1);
  }

  static inline std::unique_ptr<WholeGame> _game;
};

}  // namespace TestSupport
