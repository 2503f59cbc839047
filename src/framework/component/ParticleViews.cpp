/*
 * Plays particle effects and passes their end on to the caller. ParticleCallback keeps two actions
 * until its particles report Stopped; the views use one to hide nodes and pass the caller's as the
 * other. ParticleControl just starts its particles and reports nothing.
 */
#include "framework/component/ParticleViews.h"

#include <utility>

#include "engine/scene/Node.h"

namespace Framework {

using Engine::Action;

void ParticleCallback::OnCreated() {
  // The only subscription, so Ps has to be set before the component is created for its end to be
  // noticed.
  if (Ps) Ps->Stopped.Add(Engine::Bind(this, &ParticleCallback::OnParticleSystemStopped));
}

void ParticleCallback::Play(Action stopped, Action callback) {
  // Actions still waiting from an earlier Play are replaced without being called.
  _stopped = std::move(stopped);
  _callback = std::move(callback);
  if (Ps) Ps->Play();
}

void ParticleCallback::OnParticleSystemStopped() {
  // Each action is emptied before it is called, so a further stop without a new Play does not
  // repeat it.
  if (const Action callback = std::exchange(_callback, nullptr)) callback();
  if (const Action stopped = std::exchange(_stopped, nullptr)) stopped();
}

void ParticleCallback::Describe(Engine::TypeBuilder<ParticleCallback>& type) { type.Members<&ParticleCallback::Ps>(); }

void ParticleControl::Play() {
  for (const auto& particles : ParticleSystems) {
    if (particles) particles->Play();
  }
}

void ParticleControl::Describe(Engine::TypeBuilder<ParticleControl>& type) {
  type.Members<&ParticleControl::ParticleSystems, &ParticleControl::Play>();
}

void ParticleView::Play(Action callback) {
  // Hiding is passed as the stopped action, so the caller's callback runs while the node is still
  // active.
  if (Callback) Callback->Play(Engine::Bind(this, [this] { Owner()->SetActive(false); }), std::move(callback));
}

void ParticleView::Describe(Engine::TypeBuilder<ParticleView>& type) {
  type.Member("ParticleCallback", &ParticleView::Callback);
}

void StateParticleView::Play(int toState, Action callback) {
  // A state without an effect counts as finished at once, so a caller waiting for the callback can
  // go on. With three effects, -1 and 3 both end here.
  if (toState < 0 || toState >= static_cast<int>(Callbacks.size()) || !Callbacks[static_cast<size_t>(toState)]) {
    if (callback) callback();
    return;
  }
  ParticleCallback* effect = Callbacks[static_cast<size_t>(toState)].Get();
  // Shows the effect's node only. The view's own node is hidden at the end as well, so it has to
  // be shown again before the next Play.
  effect->Owner()->SetActive(true);
  effect->Play(Engine::Bind(this,
                            [this, state = Engine::Ref<Engine::Node>(effect->Owner())] {
                              if (state) state->SetActive(false);
                              Owner()->SetActive(false);
                            }),
               std::move(callback));
}

void StateParticleView::Describe(Engine::TypeBuilder<StateParticleView>& type) {
  type.Member("ParticleCallback", &StateParticleView::Callbacks);
}

}  // namespace Framework
