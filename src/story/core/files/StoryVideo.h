#pragma once

#include <string>

namespace Story {

// The video that introduces a scene. It is fetched scrambled; what can be played is a copy beside it.
class StoryVideo {
 public:
  // "…/101_opv.mp4" gives "…/101_video.mp4".
  static std::string PlayablePath(const std::string& videoPath);

  // Makes the copy anew. Throws when that fails; then the copy that was there stays. Any thread.
  static void DoDecodeVideo(const std::string& videoPath);

  // Whether there is a copy now. A missing one is made.
  static bool HasPlayable(const std::string& videoPath);
};

}  // namespace Story
