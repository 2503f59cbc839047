#pragma once

#include "kit/story/MainStoryRepository.h"

namespace Story {

// Keeps all taps away as long as it lives.
class ClickMask {
 public:
  ClickMask() { App::MainStoryRepository::CoreProvider().ShowClickMask(true); }
  ~ClickMask() { App::MainStoryRepository::CoreProvider().ShowClickMask(false); }
  ClickMask(const ClickMask&) = delete;
  ClickMask& operator=(const ClickMask&) = delete;
};

}  // namespace Story
