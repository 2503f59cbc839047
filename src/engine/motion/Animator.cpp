/*
 * Drives properties of objects from the tracks of a clip and goes from state to state when the
 * terms of a passage hold. Step advances the time, which shows the clip and runs its calls, and
 * then tries the passages. Slots of the set and _bindings share an index; a binding keeps the look
 * from before the clips touched it, for Restore. Calls and SetActive can lead back into this
 * object, so Enter and OnDisabled raise _playNumber, and running loops stop when it has changed.
 */
#include "engine/motion/Animator.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/base/FrameLoop.h"
#include "engine/base/GameTime.h"
#include "engine/base/Log.h"
#include "engine/draw/CanvasBox.h"
#include "engine/draw/GroupAlpha.h"
#include "engine/draw/SpriteView.h"
#include "engine/motion/CutOut.h"
#include "engine/scene/Node.h"

namespace Engine {
namespace {

Vec2 ValueAt(const Clip::Track& track, float time) {
  if (!track.Line.IsEmpty()) return Vec2{1, 1} * track.Line.At(time);
  const std::vector<Clip::Key>& keys = track.Keys;
  // Finds the first key later than time, so the divisor below is never zero, even with two keys at
  // one moment. Between keys at 1 and 3 the time 1.5 gives 0.25, which the later key's Way bends.
  // Before the first key and after the last the value stands still.
  const auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float t, auto& key) { return t < key.Time; });
  if (next == keys.begin()) return keys.front().Numbers;
  const Clip::Key& from = *std::prev(next);
  if (next == keys.end()) return from.Numbers;
  return Vec2::Lerp(from.Numbers, next->Numbers, next->Way((time - from.Time) / (next->Time - from.Time)));
}

const Clip::Key& KeyAt(const std::vector<Clip::Key>& keys, float time) {
  const auto next = std::upper_bound(keys.begin(), keys.end(), time, [](float t, auto& key) { return t < key.Time; });
  return next == keys.begin() ? keys.front() : *std::prev(next);
}

Vec2 PlaceOf(const Node& object) {
  const auto* box = object.Get<CanvasBox>();
  return box ? box->AnchoredPosition() : object.LocalPosition();
}

void Place(Node& object, Vec2 place) {
  auto* box = object.Get<CanvasBox>();
  box ? box->SetAnchoredPosition(place) : object.SetLocalPosition(place);
}

// A single number of a CanvasBox.
struct BoxPart {
  Vec2 (CanvasBox::*Get)() const;
  void (CanvasBox::*Set)(Vec2);
  float Vec2::*Number;
};

BoxPart BoxPartOf(ClipProperty property) {
  using Box = CanvasBox;
  switch (property) {
    case ClipProperty::Height: return {&Box::SizeDelta, &Box::SetSizeDelta, &Vec2::Y};
    case ClipProperty::PivotX: return {&Box::Pivot, &Box::SetPivot, &Vec2::X};
    case ClipProperty::PivotY: return {&Box::Pivot, &Box::SetPivot, &Vec2::Y};
    case ClipProperty::AnchorMinX: return {&Box::AnchorMin, &Box::SetAnchorMin, &Vec2::X};
    case ClipProperty::AnchorMinY: return {&Box::AnchorMin, &Box::SetAnchorMin, &Vec2::Y};
    case ClipProperty::AnchorMaxX: return {&Box::AnchorMax, &Box::SetAnchorMax, &Vec2::X};
    case ClipProperty::AnchorMaxY: return {&Box::AnchorMax, &Box::SetAnchorMax, &Vec2::Y};
    // What is not listed ends as the X of SizeDelta, so a new ClipProperty needs its own case here
    // or in Read and Write.
    default: return {&Box::SizeDelta, &Box::SetSizeDelta, &Vec2::X};
  }
}

}  // namespace

void Animator::SetClips(std::string name) {
  SetClips(name.empty() ? std::make_shared<ClipSet>() : ClipSet::Named(name));
  _name = std::move(name);
}

void Animator::SetClips(ClipSet::Ptr clips) {
  // Restore looks the property up in _set by slot, so it has to run before the set is replaced.
  for (size_t slot = 0; slot < _bindings.size(); ++slot) Restore(slot);
  _bindings.clear();
  _set = std::move(clips);
  _state.clear();
  if (IsRunning()) Begin();
}

void Animator::OnEnabled() {
  FrameLoop::Instance().At(FramePhase::Animators).Add(Engine::Bind(this, &Animator::Step));
  // A state left from before goes on where it was, also one that Play entered while the component
  // was off.
  if (_state.empty()) Begin();
}

void Animator::OnDisabled() {
  FrameLoop::Instance().At(FramePhase::Animators).Remove(Engine::Bind(this, &Animator::Step));
  ++_playNumber;
  // With the node still active, the look and the state stay as they are. Otherwise the empty state
  // makes the next OnEnabled begin anew.
  if (KeepsState || Owner()->ActiveInTree()) return;
  for (size_t slot = 0; slot < _bindings.size(); ++slot) Restore(slot);
  _triggers.clear();
  _state.clear();
}

void Animator::Begin() {
  if (_bindings.empty()) {
    for (const ClipSet::Slot& slot : _set->Slots) {
      Node* object = slot.Path.empty() ? Owner() : Owner()->Find(slot.Path);
      if (!object) Log::Warn("Clips " + _name + ": " + Owner()->Path() + " has no " + slot.Path);
      // A missing object still gets an entry, or the later slots would no longer match their
      // index.
      _bindings.push_back({object, {}, nullptr, {}, false});
    }
  }
  for (const auto& [name, value] : _set->Values) _values.Set(name, value);
  if (!_set->States.IsEmpty()) Enter(_set->States.begin()->first, {});
}

void Animator::Play(const std::string& state, PlayOptions options) {
  if (!_set->States.Contains(state)) {
    Log::Warn("Clips " + _name + ": no state " + state);
    return;
  }
  // Play may come before the first OnEnabled. Begin then enters the first state, and Enter
  // replaces it at once.
  if (_bindings.empty()) Begin();
  Enter(state, std::move(options));
}

void Animator::Enter(const std::string& state, PlayOptions options) {
  ++_playNumber;
  _state = state;
  _options = std::move(options);
  _time = 0;
  _startedAt = GameTime::Now();
  _fade = _fadeLeft = _options.Fade;
  _isAtEnd = false;
  _hasMoved = false;
  const Clip* clip = CurrentClip();
  for (size_t slot = 0; slot < _bindings.size(); ++slot) {
    // What the new clip has no track for returns to its rest; what it has one for keeps its
    // present look, from which a fade starts.
    const bool stays =
        clip && std::any_of(clip->Tracks.begin(), clip->Tracks.end(), [&](auto& t) { return t.Slot == slot; });
    if (!stays) Restore(slot);
    if (stays && _fade > 0) _bindings[slot].Before = Read(slot);
  }
  Show();
}

void Animator::Seek(float seconds) {
  _time = seconds;
  // Without this the next step would take the moment for an untouched start and run a call that
  // lies exactly there.
  _hasMoved = true;
  const Clip* clip = CurrentClip();
  _isAtEnd = clip && !IsLooping(*clip) && seconds >= EndOf(*clip);
  Show();
}

const Clip* Animator::CurrentClip() const {
  const ClipState* state = _set->States.Find(_state);
  return state ? _set->Clips.Find(state->ClipName) : nullptr;
}

void Animator::Step() {
  const ClipState* state = _set->States.Find(_state);
  if (IsFrozen || !state) return;
  // A slow frame in which the state began takes nothing from it.
  const float passed = std::min(GameTime::Delta(), static_cast<float>(GameTime::Now() - _startedAt));
  Advance(std::max(passed, 0.0f) * Speed * state->Speed);
  // The limit also cuts off a ring of passages whose terms keep holding; it goes on in the next
  // frame.
  constexpr int MostPerFrame = 8;  // states without a clip may follow one another
  for (int i = 0; i < MostPerFrame && Pass(); ++i) {
  }
}

void Animator::Advance(float seconds) {
  _fadeLeft = std::max(_fadeLeft - seconds, 0.0f);
  const Clip* clip = CurrentClip();
  // Without a clip the end is 0, so the state is at its end after its first step and AtEnd
  // passages can leave it.
  const float end = clip ? EndOf(*clip) : 0;
  const bool isLooping = clip && IsLooping(*clip) && end > 0;
  // The time stands still here, but a fade may outlast the clip. It is shown once more at its full
  // share, then _fade drops to 0 and later steps write nothing, which leaves the objects to
  // others.
  if (_isAtEnd && !isLooping) {
    if (_fade > 0) Show();
    if (_fadeLeft <= 0) _fade = 0;
    return;
  }
  const int play = _playNumber;
  const float from = _time;
  const float to = from + seconds;
  const bool includesStart = !_hasMoved;
  _hasMoved = true;
  _isAtEnd = to >= end;
  // With an end of 1, a looping step of 0.3 from 0.9 wraps to 0.2. The calls after 0.9 up to 1 run
  // first, then Completed, then those from 0 to 0.2.
  _time = !isLooping ? std::min(to, end) : std::fmod(to, end);
  Show();
  if (!clip) return;
  RunCalls(from, std::min(to, end), includesStart);
  if (play != _playNumber || !_isAtEnd) return;
  // Emptied before it is called, so it runs once, and a Play from inside can set its own without
  // losing it.
  if (const Action completed = std::exchange(_options.Completed, nullptr)) completed();
  if (play == _playNumber && isLooping) RunCalls(0, _time, true);
}

void Animator::RunCalls(float from, float to, bool includesFrom) {
  // A copy, since a called method may set other clips and let go of this one.
  const std::vector<Clip::Call> calls = CurrentClip()->Calls;
  const int play = _playNumber;
  for (const Clip::Call& call : calls) {
    // The start counts just when asked for: the step before has already run a call at that very
    // time.
    if (call.Time > to || call.Time < from || (call.Time == from && !includesFrom)) continue;
    Call(call.Method);
    if (play != _playNumber) return;
  }
}

void Animator::Call(const std::string& method) {
  // A character's events are words of its rig, which may not come with the game: they call no methods.
  if (Owner()->Get<CutOut>()) return Called(method);
  bool isHeard = false;
  for (const Node* node = Owner(); node && !isHeard; node = node->Parent()) {
    const std::vector<Component*> components = node->Components();
    for (Component* component : components) {
      const MethodInfo* found = component->Class().Description().FindMethod(method);
      if (!found) continue;
      isHeard = true;
      found->BindTo(component->Class().Self(component))();
    }
  }
  if (!isHeard && Called.IsEmpty()) {
    Log::Warn("Clips " + _name + ": nothing on " + Owner()->Path() + " or above has the method " + method);
  }
  Called(method);
}

// A name never set counts as 0, a passage without terms holds at once, and IsSet accepts a trigger
// or a value other than 0.
bool Animator::Holds(const ClipPassage& passage) const {
  using Kind = ClipPassage::Term::Kind;
  return std::all_of(passage.Terms.begin(), passage.Terms.end(), [this](const ClipPassage::Term& term) {
    const int value = GetInteger(term.Name);
    switch (term.Asks) {
      case Kind::IsSet: return value != 0 || _triggers.contains(term.Name);
      case Kind::IsNotSet: return value == 0 && !_triggers.contains(term.Name);
      case Kind::Above: return value > term.Number;
      case Kind::Below: return value < term.Number;
      case Kind::Equal: return value == term.Number;
      case Kind::AtEnd: return _isAtEnd;
    }
    return false;
  });
}

bool Animator::Pass() {
  const ClipState* state = _set->States.Find(_state);
  if (!state) return false;
  for (const auto* passages : {&_set->AnyPassages, &state->Passages}) {
    for (const ClipPassage& passage : *passages) {
      if (!Holds(passage)) continue;
      // Uses up the triggers named by the passage taken; values stay.
      for (const ClipPassage::Term& term : passage.Terms) _triggers.erase(term.Name);
      Enter(passage.To, {.Fade = passage.Fade});
      return true;
    }
  }
  return false;
}

void Animator::Show() {
  const Clip* clip = CurrentClip();
  if (!clip || _bindings.empty()) return;
  // With a fade of 0.4 and 0.3 left, the clip has a share of 0.25.
  const float share = _fade > 0 ? 1 - _fadeLeft / _fade : 1;
  const int play = _playNumber;
  for (const Clip::Track& track : clip->Tracks) {
    Binding& binding = _bindings[track.Slot];
    if (!binding.Object) continue;
    const ClipProperty property = _set->Slots[track.Slot].Property;
    // The rest is read at the first touch, before anything is written, and stays until Restore.
    if (!binding.IsChanged) {
      binding.IsChanged = true;
      binding.Rest = Read(track.Slot);
      if (auto* view = binding.Object->Get<SpriteView>()) binding.RestPicture = view->GetSprite();
    }
    if (property == ClipProperty::Sprite) {
      if (auto* view = binding.Object->Get<SpriteView>()) view->SetSprite(KeyAt(track.Keys, _time).Picture);
    } else if (property == ClipProperty::Active) {
      Write(track.Slot, KeyAt(track.Keys, _time).Numbers);
    } else {
      Vec2 value = ValueAt(track, _time);
      // Move is an offset: a rest of (10, 0) and a key of (0, 5) give (10, 5). Position replaces
      // the place instead.
      if (property == ClipProperty::Move) value += binding.Rest;
      Write(track.Slot, share < 1 ? Vec2::Lerp(binding.Before, value, share) : value);
    }
    // SetActive may have switched this animator off; writing on would undo what OnDisabled has
    // restored.
    if (play != _playNumber) return;
  }
}

// A single number travels in X, also for Y and ScaleY; Write expects it there.
Vec2 Animator::Read(size_t slot) const {
  const Node* object = _bindings[slot].Object.Get();
  if (!object) return {};
  switch (_set->Slots[slot].Property) {
    case ClipProperty::Position:
    case ClipProperty::Move: return object->LocalPosition();
    case ClipProperty::X: return {PlaceOf(*object).X, 0};
    case ClipProperty::Y: return {PlaceOf(*object).Y, 0};
    case ClipProperty::Scale: return object->LocalScale();
    case ClipProperty::ScaleX: return {object->LocalScale().X, 0};
    case ClipProperty::ScaleY: return {object->LocalScale().Y, 0};
    case ClipProperty::Rotation: return {object->LocalRotation(), 0};
    case ClipProperty::Active: return {object->IsActive() ? 1.0f : 0.0f, 0};
    case ClipProperty::Sprite: return {};
    case ClipProperty::Alpha:
      // Write asks in the same order, or Restore would put the alpha of one into the other.
      if (const auto* group = object->Get<GroupAlpha>()) return {group->Alpha(), 0};
      if (const auto* view = object->Get<Painted>()) return {view->Alpha(), 0};
      return {};
    default: {
      const auto* box = object->Get<CanvasBox>();
      const BoxPart part = BoxPartOf(_set->Slots[slot].Property);
      return {box ? (box->*part.Get)().*part.Number : 0, 0};
    }
  }
}

void Animator::Write(size_t slot, Vec2 value) {
  Node& object = *_bindings[slot].Object;
  switch (_set->Slots[slot].Property) {
    case ClipProperty::Position:
    case ClipProperty::Move: return object.SetLocalPosition(value);
    case ClipProperty::X: return Place(object, {value.X, PlaceOf(object).Y});
    case ClipProperty::Y: return Place(object, {PlaceOf(object).X, value.X});
    case ClipProperty::Scale: return object.SetLocalScale(value);
    case ClipProperty::ScaleX: return object.SetLocalScale({value.X, object.LocalScale().Y});
    case ClipProperty::ScaleY: return object.SetLocalScale({object.LocalScale().X, value.X});
    case ClipProperty::Rotation: return object.SetLocalRotation(value.X);
    case ClipProperty::Active: return object.SetActive(value.X != 0);
    case ClipProperty::Sprite: return;
    case ClipProperty::Alpha:
      if (auto* group = object.Get<GroupAlpha>()) return group->SetAlpha(value.X);
      if (auto* view = object.Get<Painted>()) view->SetAlpha(value.X);
      return;
    default:
      if (auto* box = object.Get<CanvasBox>()) {
        const BoxPart part = BoxPartOf(_set->Slots[slot].Property);
        Vec2 changed = (box->*part.Get)();
        changed.*part.Number = value.X;
        (box->*part.Set)(changed);
      }
  }
}

void Animator::Restore(size_t slot) {
  Binding& binding = _bindings[slot];
  if (!binding.IsChanged || !binding.Object) return;
  // The next Show reads a new rest, and so takes over what the game changes until then.
  binding.IsChanged = false;
  if (_set->Slots[slot].Property == ClipProperty::Sprite) {
    if (auto* view = binding.Object->Get<SpriteView>()) view->SetSprite(binding.RestPicture);
  } else {
    Write(slot, binding.Rest);
  }
}

void Animator::Describe(TypeBuilder<Animator>& type) {
  using T = Animator;
  type.Property("Clips", &T::Clips, static_cast<void (Animator::*)(std::string)>(&T::SetClips));
  type.Members<&T::Speed, &T::IsFrozen, &T::KeepsState>();
}

}  // namespace Engine
