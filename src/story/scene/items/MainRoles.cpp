/*
 * Plays the shared clips of the scene's characters: "dongzuo1" is the idle loop, "dongzuo2" the
 * cheer and "dongzuo3" the finish. Cheer and finish play once and then return to the loop through
 * their Completed callback.
 */
#include "story/scene/items/MainRoles.h"

#include <iterator>
#include <utility>

#include "engine/scene/Node.h"
#include "story/core/MainStoryLog.h"

namespace Story {

using Engine::Animator;
using Engine::Bind;

void MainRoles::SetActive(bool isActive) const {
  for (const auto& character : _characters) character->Owner()->SetActive(isActive);
}

void MainRoles::Appear() const {
  SetActive(true);
  for (const auto& character : _characters) character->Play("dongzuo1");
}

void MainRoles::LoopIdle() const {
  for (const auto& character : _characters) LoopIdle(*character);
}

void MainRoles::LoopIdle(Animator& character) { character.Play("dongzuo1", {.IsLooping = true}); }

void MainRoles::Cheer() const {
  for (const auto& character : _characters) {
    character->Play("dongzuo2", {.IsLooping = false, .Completed = Bind(character.Get(), [role = character.Get()] {
                                                       MainStoryLog::Log("Spine end dongzuo2");
                                                       LoopIdle(*role);
                                                     })});
  }
}

void MainRoles::PlayFinishAni(Engine::Action ended) const {
  // With no characters there is no clip to wait for, so the caller is told at once.
  if (_characters.empty()) return ended();
  // The exchange hands the callback to the first character and leaves an empty one for the rest,
  // so that several characters do not report the end several times.
  for (const auto& character : _characters) PlayFinishAni(*character, std::exchange(ended, nullptr));
}

void MainRoles::PlayFinishAni(Animator& character, const Engine::Action& ended) {
  const auto& clips = character.Set().Clips;
  // The finish clip counts only as the third entry of the set; the size is checked first because
  // std::next must not run past the end.
  const bool hasOwn = clips.Count() > 2 && std::next(clips.begin(), 2)->first == "dongzuo3";
  // Without its own finish clip a character falls back to "dongzuo2" with End at 0.8.
  const Animator::PlayOptions options{
      .IsLooping = false, .End = hasOwn ? 0 : 0.8f, .Completed = Bind(&character, [&character, ended] {
                                                      LoopIdle(character);
                                                      ended();
                                                    })};
  character.Play(hasOwn ? "dongzuo3" : "dongzuo2", options);
}

}  // namespace Story
