/*
 * Swaps a broken item for its repaired one and shows or hides the effects that belong to items.
 * PlayItemReplaceAnim hides the before node with its effects, lets the after node pop up amid a
 * burst of particles, and starts a routine that sends a trail to the progress bar. The after
 * item's effects and the ItemLive event wait until its scaling is done, while burst and trail run
 * on their own and destroy their nodes.
 */
#include "engine/asset/Catalogue.h"
#include "engine/motion/Sequence.h"
#include "engine/scene/Node.h"
#include "story/scene/SceneView.h"

namespace Story {

using Engine::Bind;
using Engine::Node;
using Engine::Particles;
using Engine::Tween;
using Engine::Vec2;

// Either map may lack the name: an item without skeletons or particles is passed over.
void SceneView::RefreshItemEffects(const std::string& name, bool isShown) {
  if (const auto found = _itemSkeleton.find(name); found != _itemSkeleton.end()) {
    for (const auto& character : found->second) character->Owner()->SetActive(isShown);
  }
  if (const auto found = _itemParticle.find(name); found != _itemParticle.end()) {
    if (!isShown) found->second->Stop();
    found->second->Owner()->SetActive(isShown);
  }
}

void SceneView::ShowUnMappingEffects(bool isShown) {
  for (const ItemViewMeta& item : _itemViews) {
    if (item.IsBefore() && item.UnMappingEffects()) item.TargetObject()->SetActive(isShown);
  }
}

void SceneView::PlayItemReplaceAnim(int index) {
  _itemMap.at(BeforeName(index))->Owner()->SetActive(false);
  RefreshItemEffects(BeforeName(index), false);
  ShowRepairedItem(index);
  StartRoutine(PlayFlyToProgressAnim(index));
}

void SceneView::ShowRepairedItem(int index) {
  const std::string name = AfterName(index);
  Node& item = *_itemMap.at(name)->Owner();
  item.SetLocalScale(0);
  // A child of an inactive parent stays invisible, and an AudioTrigger beneath it would ignore the
  // ItemLive that follows.
  item.Parent()->SetActive(true);
  item.SetActive(true);
  Engine::Sequence()
      .Append(Tween::Scale(item, 1.2f, RepairedScaleUpSeconds))
      .Append(Tween::Scale(item, 0.95f, RepairedScaleDownSeconds))
      .Append(Tween::Scale(item, 1, RepairedScaleDownSeconds))
      .Call(Bind(this, [this, name] {
        RefreshItemEffects(name, true);
        FireEvent(SceneEvent::ItemLive);
      }));
  PlayRepairParticles(item.WorldPosition());
}

void SceneView::PlayRepairParticles(Vec2 at) {
  Node* place = itemReplacement->Owner()->Parent();
  place->SetActive(true);
  // The copy is what plays and is destroyed; itemReplacement stays as the template for the next
  // repair.
  auto* particles = itemReplacement->Owner()->Copy(place)->Get<Particles>();
  particles->Owner()->SetWorldPosition(at);
  particles->Owner()->SetActive(true);
  particles->Stopped.Add(Bind(particles->Owner(), &Node::Destroy));
  particles->Play();
}

Engine::Routine SceneView::PlayFlyToProgressAnim(int index) {
  co_await Engine::Seconds(0.2);
  Node* trail = Engine::Catalogue::Create("MainStory/Prefab/ScenePage/RepairAnim/BubbleTrail",
                                          _itemMap.at(AfterName(index))->Owner());
  auto* particles = trail->Get<Particles>();
  particles->Stopped.Add(Bind(trail, &Node::Destroy));
  Tween::MoveWorld(*trail, _progressBar->Owner()->WorldPosition(), 1).OnComplete(Bind(particles, &Particles::Stop));
}

}  // namespace Story
