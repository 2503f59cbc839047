/*
 * Finds five particle effects below the Content node when it is created, switches them off, and
 * starts each one when its registered method is called.
 */
#include "story/entry/SceneFinishAniControl.h"

#include "engine/scene/Node.h"

namespace Story {

void SceneFinishAniControl::OnCreated() {
  const auto take = [content = Owner()->Find("Content")](const char* path) {
    Engine::Node* effect = content->Find(path);
    // Off until its moment, so that nothing shows before Play.
    effect->SetActive(false);
    return effect->Get<Engine::Particles>();
  };
  _finishFirework1 = take("FinishFirework1");
  _finishFirework2 = take("FinishFirework2");
  _finishFirework3 = take("FinishFirework3");
  _storyFinishStay = take("StoryFinishStay");
  _storyFinishTick = take("SceneImageBg/StoryFinishTick");
}

void SceneFinishAniControl::Play(const Engine::Ref<Engine::Particles>& effect) {
  // OnCreated has left the node inactive, so it is switched on before the effect starts.
  effect->Owner()->SetActive(true);
  effect->Play();
}

void SceneFinishAniControl::Describe(Engine::TypeBuilder<SceneFinishAniControl>& type) {
  using T = SceneFinishAniControl;
  // Only the methods are registered; the effects are found by path instead.
  type.Members<&T::PlayFinishFirework1Particle, &T::PlayFinishFirework2Particle, &T::PlayFinishFirework3Particle,
               &T::PlayStoryFinishStayParticle, &T::PlayStoryFinishTickParticle>();
}

}  // namespace Story
