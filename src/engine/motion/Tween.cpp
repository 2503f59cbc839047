/*
 * Builds tweens from a function that reads the start, one that writes the current numbers, and an
 * end. Make wraps these in a NumbersRun, and the constructor hands it to the TweenRunner at once.
 * The chained settings therefore change a run that is already playing, and through the shared
 * pointer they reach copies of the tween too.
 */
#include "engine/motion/Tween.h"

#include "engine/draw/Painted.h"
#include "engine/motion/Route.h"
#include "engine/motion/TweenRunner.h"
#include "engine/scene/Node.h"

namespace Engine {

Tween::Tween(std::shared_ptr<TweenRun> run) : _run(std::move(run)) { Restart(); }

Tween Tween::Make(const Tracked* target, std::shared_ptr<bool> life, std::function<Numbers()> read,
                  std::function<void(const Numbers&)> write, Numbers end, float seconds) {
  auto run = std::make_shared<NumbersRun>(std::move(read), std::move(write), end, seconds);
  run->Target = target;
  run->Life = std::move(life);
  return Tween(std::move(run));
}

Tween Tween::Move(Node& node, Vec2 end, float seconds) {
  return Of(node, &Node::LocalPosition, &Node::SetLocalPosition, end, seconds);
}

Tween Tween::MoveX(Node& node, float end, float seconds) {
  return Of(
      node, [](const Node& n) { return n.LocalPosition().X; },
      [](Node& n, float x) {
        // The other coordinate is read anew at each write, so a MoveX and a MoveY can run on one
        // node together.
        n.SetLocalPosition({x, n.LocalPosition().Y});
      },
      end, seconds);
}

Tween Tween::MoveY(Node& node, float end, float seconds) {
  return Of(
      node, [](const Node& n) { return n.LocalPosition().Y; },
      [](Node& n, float y) {
        n.SetLocalPosition({n.LocalPosition().X, y});
      },
      end, seconds);
}

Tween Tween::MoveWorld(Node& node, Vec2 end, float seconds) {
  return Of(node, &Node::WorldPosition, &Node::SetWorldPosition, end, seconds);
}

Tween Tween::MoveWorldAlong(Node& node, std::vector<Vec2> points, float seconds) {
  // The share of the way is what is tweened; where it starts is known when it begins.
  auto route = std::make_shared<Route>(std::vector<Vec2>());
  // A pointer, because capturing the reference with [=] would copy the node itself.
  Node* moved = &node;
  return Make(
      &node, node.Life(),
      [=] {
        // Reading the start also builds the route, which both functions share through the pointer.
        // Until this has run, the writer would see an empty route and set the node to the origin.
        std::vector<Vec2> all{moved->WorldPosition()};
        all.insert(all.end(), points.begin(), points.end());
        *route = Route(std::move(all));
        return Pack(0.0f);
      },
      [=](const Numbers& now) { moved->SetWorldPosition(route->At(now[0])); }, Pack(1.0f), seconds);
}

Tween Tween::Scale(Node& node, Vec2 end, float seconds) {
  return Of(
      node, &Node::LocalScale, [](Node& n, Vec2 scale) { n.SetLocalScale(scale); }, end, seconds);
}

Tween Tween::ScaleX(Node& node, float end, float seconds) {
  return Of(
      node, [](const Node& n) { return n.LocalScale().X; },
      [](Node& n, float x) {
        n.SetLocalScale({x, n.LocalScale().Y});
      },
      end, seconds);
}

Tween Tween::ScaleY(Node& node, float end, float seconds) {
  return Of(
      node, [](const Node& n) { return n.LocalScale().Y; },
      [](Node& n, float y) {
        n.SetLocalScale({n.LocalScale().X, y});
      },
      end, seconds);
}

Tween Tween::Rotate(Node& node, float degrees, float seconds) {
  // Interpolated as a plain number, not the shorter way round: from 350 to 10 it turns back
  // through 340 degrees.
  return Of(node, &Node::LocalRotation, &Node::SetLocalRotation, degrees, seconds);
}

Tween Tween::MaterialNumber(Painted& view, std::string name, float end, float seconds) {
  Material::Ptr material = view.GetMaterial();
  // Without a material there is nothing to change, and the result is an empty tween, which has no
  // run.
  if (!material) return {};
  // The functions hold the material, so the tween stays with this one even if the view is given
  // another.
  return Make(
      &view, view.Life(), [=] { return Pack(material->Number(name)); },
      [=](const Numbers& now) { material->SetNumber(name, now[0]); }, Pack(end), seconds);
}

Tween Tween::Number(float start, float end, float seconds, Delegate<void(float)> show) {
  // No target and no life: this tween belongs to no object and runs to its end unless it is killed
  // or Owner ties it to one.
  return Make(
      nullptr, nullptr, [start] { return Pack(start); }, [show = std::move(show)](const Numbers& now) { show(now[0]); },
      Pack(end), seconds);
}

// Delay, Ease, Loops, OnComplete and Owner use the run unchecked, so they need a tween that is not
// empty.
Tween& Tween::Delay(float seconds) {
  _run->Delay = seconds;
  return *this;
}

Tween& Tween::Ease(Easing easing) {
  _run->Ease = std::move(easing);
  return *this;
}

Tween& Tween::Loops(int count, LoopKind kind) {
  // Anything below 1 means endless, so a 0 from a template loops for ever.
  _run->Loops = count < 1 ? TweenRun::Endless : count;
  _run->Loop = kind;
  return *this;
}

Tween& Tween::OnComplete(Action completed) {
  _run->Completed = std::move(completed);
  return *this;
}

Tween& Tween::Owner(const Tracked& owner) {
  _run->OwnerLife = owner.Life();
  return *this;
}

Tween& Tween::SetStart(const Numbers& start) {
  // Only a run of numbers has a start value; on a sequence or an empty tween this does nothing.
  if (auto* run = dynamic_cast<NumbersRun*>(_run.get())) run->SetStart(start);
  return *this;
}

void Tween::Kill() {
  if (_run) _run->Kill();
}

void Tween::Pause() {
  if (_run) _run->Pause();
}

void Tween::Resume() {
  if (_run) _run->Resume();
}

void Tween::Restart() {
  if (!_run) return;
  // Play resets the run, and handing it to the runner again lets a finished tween go on once more.
  _run->Play();
  TweenRunner::Instance().Add(_run);
}

bool Tween::IsPlaying() const { return _run && _run->IsPlaying(); }

void Tween::KillAll(const Tracked& target) { TweenRunner::Instance().KillAll(&target); }

}  // namespace Engine
