/*
 * Sorts the template's objects into lookups as Add receives them, so that later calls can reach
 * them by picture name or item index. Refresh switches whatever shares a picture's name, and does
 * nothing for a name without characters or particles.
 */
#include "story/scene/items/ItemEffects.h"

#include "uikit/helpers/GOEnhance.h"

namespace Story {

using Engine::Animator;
using Engine::Particles;

void ItemEffects::Add(const ItemViewMeta& item) {
  _itemViews.push_back(item);
  if (item.IsSpine()) {
    UiKit::GOEnhance::SetClickAble(item.TargetObject(), false);
    auto* character = item.TargetObject()->GetOrAdd<Animator>();
    _itemSkeleton[item.SimpleId()].emplace_back(character);
    // A role is also stored under its own name, such as "p1", which a Refresh for a "b" or "a"
    // picture does not reach.
    if (item.IsRole()) _mainRole.Add(character);
    // Keys here count from 0 while names count from 1: "b-3-spine-r" is found by InPlaceOf(2).
    if (item.IsReplaceItem()) _replacedSkeleton[item.ItemId() - 1] = character;
  } else if (item.IsParticle()) {
    auto* particles = item.Need<Particles>();
    for (Particles* each : particles->Owner()->GetAllInChildren<Particles>(true)) {
      each->SetLayer(Engine::DrawLayer::Default);
    }
    // One particle effect is kept per name, a later one replacing the earlier, whereas characters
    // of one name are collected in a list.
    _itemParticle[item.SimpleId()] = particles;
  }
}

Animator* ItemEffects::InPlaceOf(int index) const {
  const auto found = _replacedSkeleton.find(index);
  return found == _replacedSkeleton.end() ? nullptr : found->second.Get();
}

void ItemEffects::Refresh(const std::string& name, bool isShown) const {
  if (const auto found = _itemSkeleton.find(name); found != _itemSkeleton.end()) {
    for (const auto& character : found->second) character->Owner()->SetActive(isShown);
  }
  if (const auto found = _itemParticle.find(name); found != _itemParticle.end()) {
    if (!isShown) found->second->Stop();
    found->second->Owner()->SetActive(isShown);
  }
}

void ItemEffects::ShowUnMappingEffects(bool isShown) const {
  for (const ItemViewMeta& item : _itemViews) {
    if (item.IsBefore() && item.UnMappingEffects()) item.TargetObject()->SetActive(isShown);
  }
}

void ItemEffects::SetSkeletonGraphicFreeze(bool isFreeze) const {
  for (const auto& [name, characters] : _itemSkeleton) {
    for (const auto& character : characters) character->IsFrozen = isFreeze;
  }
}

}  // namespace Story
