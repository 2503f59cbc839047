#pragma once

#include <concepts>
#include <string>
#include <vector>

#include "engine/base/Color.h"
#include "engine/base/Vec2.h"
#include "engine/motion/TweenRun.h"

namespace Engine {

class Node;
class Painted;

// A value on its way to another one. It starts by itself, in the frame in which it is made:
//   Tween::Move(node, {0, 2}, 0.3f).Delay(0.1f).Ease(Ease::OutBack).OnComplete(Bind(this, &T::Landed));
// The start value is read when the way begins, after the delay. When the target is gone it ends without a word; a
// hidden target goes on. Copies mean the same tween; nobody needs to keep one.
class Tween {
 public:
  Tween() = default;

  // Local unless they say otherwise.
  static Tween Move(Node& node, Vec2 end, float seconds);
  static Tween MoveX(Node& node, float end, float seconds);
  static Tween MoveY(Node& node, float end, float seconds);
  static Tween MoveWorld(Node& node, Vec2 end, float seconds);
  // From where it is over the points (in the world) in straight stretches, at constant speed before easing.
  static Tween MoveWorldAlong(Node& node, std::vector<Vec2> points, float seconds);
  static Tween Scale(Node& node, Vec2 end, float seconds);
  static Tween Scale(Node& node, float end, float seconds) { return Scale(node, Vec2{end, end}, seconds); }
  static Tween ScaleX(Node& node, float end, float seconds);
  static Tween ScaleY(Node& node, float end, float seconds);
  // As far as the number says: from 0 to 720 are two turns.
  static Tween Rotate(Node& node, float degrees, float seconds);

  // Any view with such a property: sprites, texts, groups, pictures.
  template <class View>
  static Tween Fade(View& view, float alpha, float seconds) {
    return Of(view, &View::Alpha, &View::SetAlpha, alpha, seconds);
  }
  template <class View>
  static Tween Tint(View& view, Color end, float seconds) {
    return Of(view, &View::GetColor, &View::SetColor, end, seconds);
  }
  template <class View>
  static Tween Resize(View& view, Vec2 end, float seconds) {
    return Of(view, &View::Size, &View::SetSize, end, seconds);
  }

  // A number of the view's material, which it may share with others.
  static Tween MaterialNumber(Painted& view, std::string name, float end, float seconds);

  // Any float, Vec2 or Color of an object that is Tracked, by getter and setter.
  template <std::derived_from<Tracked> Owner, class Getter, class Setter, class Number>
  static Tween Of(Owner& owner, Getter get, Setter set, Number end, float seconds) {
    Owner* object = &owner;
    return Make(
        &owner, owner.Life(), [object, get] { return Pack(std::invoke(get, *object)); },
        [object, set](const Numbers& now) { std::invoke(set, *object, Unpack<Number>(now)); }, Pack(end), seconds);
  }

  // Hands the numbers from `start` to `end` to `show`.
  static Tween Number(float start, float end, float seconds, Delegate<void(float)> show);

  Tween& Delay(float seconds);
  Tween& Ease(Easing easing);
  Tween& Loops(int count, LoopKind kind = LoopKind::Restart);  // TweenRun::Endless for ever
  Tween& OnComplete(Action completed);                         // once per play, after the last value
  Tween& Owner(const Tracked& owner);                          // ends silently with this one too

  // Starts here, and now already, instead of at the value found.
  template <class T>
  Tween& From(T start) {
    return SetStart(Pack(start));
  }

  void Kill();  // stops where it is; reports nothing
  void Pause();
  void Resume();
  void Restart();          // from the beginning, delay included
  bool IsPlaying() const;  // paused ones too
  explicit operator bool() const { return _run != nullptr; }
  bool operator==(const Tween&) const = default;

  // Every tween that moves this node or view, sequences included.
  static void KillAll(const Tracked& target);

 protected:
  friend class Sequence;
  using Numbers = NumbersRun::Numbers;

  explicit Tween(std::shared_ptr<TweenRun> run);
  static Tween Make(const Tracked* target, std::shared_ptr<bool> life, std::function<Numbers()> read,
                    std::function<void(const Numbers&)> write, Numbers end, float seconds);
  Tween& SetStart(const Numbers& start);

  static Numbers Pack(float value) { return {value}; }
  static Numbers Pack(Vec2 value) { return {value.X, value.Y}; }
  static Numbers Pack(const Color& value) { return {value.R, value.G, value.B, value.A}; }
  template <class T>
  static T Unpack(const Numbers& from) {
    if constexpr (std::is_same_v<T, Vec2>) {
      return {from[0], from[1]};
    } else if constexpr (std::is_same_v<T, Color>) {
      return {from[0], from[1], from[2], from[3]};
    } else {
      return static_cast<T>(from[0]);
    }
  }

  std::shared_ptr<TweenRun> _run;
};

}  // namespace Engine
