#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/motion/Animator.h"
#include "engine/motion/Particles.h"
#include "story/scene/items/ItemViewMeta.h"
#include "story/scene/items/MainRoles.h"

namespace Story {

// What the template of a scene adds to the pictures of its items: characters and particles. They come and go with the
// picture whose name they have: "b3", "a3".
class ItemEffects {
 public:
  void Add(const ItemViewMeta& item);  // throws when the object is not what its name says

  const MainRoles& Roles() const { return _mainRole; }
  const std::vector<ItemViewMeta>& Items() const { return _itemViews; }
  Engine::Animator* InPlaceOf(int index) const;  // of the broken item's picture; null when there is none

  void Refresh(const std::string& name, bool isShown) const;
  void ShowUnMappingEffects(bool isShown) const;  // those of the whole scene
  void SetSkeletonGraphicFreeze(bool isFreeze) const;

 private:
  MainRoles _mainRole;
  std::vector<ItemViewMeta> _itemViews;
  std::map<std::string, std::vector<Engine::Ref<Engine::Animator>>> _itemSkeleton;
  std::map<std::string, Engine::Ref<Engine::Particles>> _itemParticle;
  std::map<int, Engine::Ref<Engine::Animator>> _replacedSkeleton;
};

}  // namespace Story
