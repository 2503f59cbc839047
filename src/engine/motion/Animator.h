#pragma once

#include <optional>
#include <set>
#include <vector>

#include "engine/base/Event.h"
#include "engine/motion/ClipSet.h"
#include "engine/scene/Component.h"

namespace Engine {

// Plays the clips of a file on the objects below its node, from state to state. Switching the component off freezes
// it; when its node goes inactive it returns to its first state, unless it keeps its state.
class Animator : public Component {
 public:
  struct PlayOptions {
    std::optional<bool> IsLooping = {};  // else as the clip says
    float End = 0;                       // seconds at which the clip ends; 0: its own end
    float Fade = 0;                      // seconds from the present look into the clip
    Action Completed = {};               // once, at the first end; not when another state comes before
  };

  const std::string& Clips() const { return _name; }
  void SetClips(std::string name);  // clips/<name>.json
  void SetClips(ClipSet::Ptr clips);
  const ClipSet& Set() const { return *_set; }

  // A trigger stays set until a passage uses it.
  void SetTrigger(const std::string& name) { _triggers.insert(name); }
  void ResetTrigger(const std::string& name) { _triggers.erase(name); }
  void ResetTriggers() { _triggers.clear(); }
  void SetBool(const std::string& name, bool value) { _values.Set(name, value); }
  void SetInteger(const std::string& name, int value) { _values.Set(name, value); }
  int GetInteger(std::string_view name) const { return _values.GetOr(name, 0); }

  // At once, from its beginning. An unknown state is logged and changes nothing.
  void Play(const std::string& state) { Play(state, PlayOptions()); }
  void Play(const std::string& state, PlayOptions options);
  void Seek(float seconds);  // to this moment of the clip; calls on the way are left out

  bool IsIn(std::string_view state) const { return _state == state; }
  bool InTransition() const { return _fadeLeft > 0; }
  float Time() const { return _time; }
  bool IsAtEnd() const { return _isAtEnd; }

  float Speed = 1;
  bool IsFrozen = false;
  bool KeepsState = false;

  // Every call of a clip. Methods of that name are called as well: those of this node's components, else those of
  // the nearest node above that has one.
  Event<const std::string&> Called;

  void OnEnabled() override;
  void OnDisabled() override;
  static void Describe(TypeBuilder<Animator>& type);

 private:
  // One changed property of one object.
  struct Binding {
    Ref<Node> Object;
    Vec2 Rest;  // what it was before the clips changed it
    Sprite::Ptr RestPicture;
    Vec2 Before;  // at the start of a fade
    bool IsChanged = false;
  };

  void Begin();
  void Enter(const std::string& state, PlayOptions options);
  void Step();
  void Advance(float seconds);
  bool Pass();
  bool Holds(const ClipPassage& passage) const;
  void Show();
  void Call(const std::string& method);
  void RunCalls(float from, float to, bool includesFrom);
  const Clip* CurrentClip() const;
  float EndOf(const Clip& clip) const { return _options.End > 0 ? _options.End : clip.Seconds; }
  bool IsLooping(const Clip& clip) const { return _options.IsLooping.value_or(clip.IsLooping); }

  Vec2 Read(size_t slot) const;
  void Write(size_t slot, Vec2 value);
  void Restore(size_t slot);

  std::string _name;
  ClipSet::Ptr _set = std::make_shared<ClipSet>();
  std::vector<Binding> _bindings;  // one for each slot of the set
  std::set<std::string> _triggers;
  OrderedMap<std::string, int> _values;

  std::string _state;
  PlayOptions _options;
  float _time = 0;
  float _fadeLeft = 0;
  float _fade = 0;
  bool _isAtEnd = false;
  bool _hasMoved = false;  // calls at the very start are still to come
  double _startedAt = 0;
  int _playNumber = 0;  // tells a running step that a call has begun something else
};

}  // namespace Engine
