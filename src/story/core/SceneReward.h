#pragma once

namespace Story {

class SceneData;

// What a finished scene gives. The home page presents and grants it.
class SceneReward {
 public:
  // Keeps it for the home page, where such rewards are on.
  static void Keep(const SceneData& scene);
};

}  // namespace Story
