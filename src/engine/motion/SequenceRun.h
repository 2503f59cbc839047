#pragma once

#include <vector>

#include "engine/motion/TweenRun.h"

namespace Engine {

// Tweens and calls laid out over time. It plays evenly; its parts have eases of their own.
class SequenceRun : public TweenRun {
 public:
  SequenceRun() { Ease = Engine::Ease::Linear; }

  void Add(double at, std::shared_ptr<TweenRun> tween);
  void Add(double at, Action call);
  void Extend(double length) { _length = std::max(_length, length); }
  double LastStart() const { return _lastStart; }

  float Length() const override { return static_cast<float>(_length); }
  bool IsTargetGone() const override;
  bool Moves(const void* target) const override;

 protected:
  void Begin() override;
  void Show(float share, int loop) override;

 private:
  struct Part {
    double At = 0;
    std::shared_ptr<TweenRun> Tween;  // or
    Action Call;
    bool IsDone = false;
  };

  void Insert(Part part);
  void WalkTo(double position);
  void WalkBackTo(double position, bool isCalling);

  std::vector<Part> _parts;  // by time
  double _length = 0;
  double _lastStart = 0;
  double _position = 0;
  int _loop = 0;
};

}  // namespace Engine
