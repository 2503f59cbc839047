#pragma once

#include <string>

#include "engine/base/Provided.h"

namespace App {

// What levels ask of the story: it takes their stars and lends its pictures.
class IStoryFeatures : public Engine::Provided<IStoryFeatures> {
 public:
  virtual ~IStoryFeatures() = default;
  virtual void UpdateStarCount(int /*offset*/) {}

  // Pictures behind the home screen and the levels, by atlas and name.
  virtual std::string GetHomeBg() { return "Background/story_home_101"; }
  virtual std::string GetGameBg() { return "Background/story_game_101"; }
};

}  // namespace App
