#pragma once

#include <vector>

#include "engine/base/Delegate.h"
#include "engine/motion/Animator.h"

namespace Story {

// The characters of a scene that belong to no item.
class MainRoles {
 public:
  void Add(Engine::Animator* character) { _characters.emplace_back(character); }
  int Count() const { return static_cast<int>(_characters.size()); }

  void SetActive(bool isActive) const;
  void Appear() const;  // in their first pose
  void LoopIdle() const;
  void Cheer() const;                              // once
  void PlayFinishAni(Engine::Action ended) const;  // ended: told by the first of them, at once without any

 private:
  static void LoopIdle(Engine::Animator& character);
  static void PlayFinishAni(Engine::Animator& character, const Engine::Action& ended);

  std::vector<Engine::Ref<Engine::Animator>> _characters;
};

}  // namespace Story
