#pragma once

namespace Story {

// Something that shows the player what to do, and stops when he has understood.
class IAnimator {
 public:
  virtual ~IAnimator() = default;
  virtual void PlayAnim() = 0;
  virtual void StopAnim() = 0;
};

}  // namespace Story
