#include "engine/motion/Tween.h"

#include "engine/motion/TweenRunner.h"

namespace Engine {

Tween::Tween(std::shared_ptr<TweenRun> run) : _run(std::move(run)) { Restart(); }

Tween Tween::Make(const Tracked* target, std::shared_ptr<bool> life, std::function<Numbers()> read,
                  std::function<void(const Numbers&)> write, Numbers end, float seconds) {
  auto run = std::make_shared<NumbersRun>(std::move(read), std::move(write), end, seconds);
  run->Target = target;
  run->Life = std::move(life);
  return Tween(std::move(run));
}

Tween Tween::Number(float start, float end, float seconds, Delegate<void(float)> show) {
  return Make(nullptr, nullptr, [start] { return Pack(start); },
              [show = std::move(show)](const Numbers& now) { show(now[0]); }, Pack(end), seconds);
}

Tween& Tween::Delay(float seconds) {
  _run->Delay = seconds;
  return *this;
}

Tween& Tween::Ease(Easing easing) {
  _run->Ease = std::move(easing);
  return *this;
}

Tween& Tween::Loops(int count, LoopKind kind) {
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
  _run->Play();
  TweenRunner::Instance().Add(_run);
}

bool Tween::IsPlaying() const { return _run && _run->IsPlaying(); }

void Tween::KillAll(const Tracked& target) { TweenRunner::Instance().KillAll(&target); }

}  // namespace Engine
