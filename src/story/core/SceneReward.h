#pragma once

#include <string>

namespace Story {

class SceneData;

// What a finished scene gives. It is saved with the last repair; the home page presents and grants it.
class SceneReward {
 public:
  // Empty where such rewards are off.
  static std::string Of(const SceneData& scene);
};

}  // namespace Story
