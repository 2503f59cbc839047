#pragma once

namespace App {

// Gives the story what it needs of the game. The story's own start comes after it.
class StoryGameInit {
 public:
  static void Init();
};

}  // namespace App
