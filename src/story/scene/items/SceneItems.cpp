/*
 * Builds the item pictures of a scene and later swaps a broken item for its repaired one. Build
 * first scans the template for objects named after items, then makes a picture for the resource's
 * layers, and last arranges everything in drawing order. The steps depend on each other: pictures
 * look up the characters and particles found by the scan, and the ordering needs both. Map keys
 * and parameters called index count from 0, item ids from 1. PlayItemReplaceAnim runs after Build,
 * on the pictures kept in _itemMap.
 */
#include "story/scene/items/SceneItems.h"

#include <algorithm>
#include <ranges>
#include <stdexcept>

#include "engine/asset/Catalogue.h"
#include "engine/input/BoxArea.h"
#include "engine/motion/Sequence.h"
#include "story/core/StoryUtils.h"
#include "uikit/input/TodayTouchZoom.h"

namespace Story {

using Engine::Bind;
using Engine::CanvasBox;
using Engine::Node;
using Engine::Particles;
using Engine::SpriteView;
using Engine::Tween;
using Engine::Vec2;

SpriteView* SceneItems::Highlight(int index) const {
  const auto found = _highlightArray.find(index);
  return found == _highlightArray.end() ? nullptr : found->second.Get();
}

void SceneItems::Build(Node& scene, const MainStoryResource& resource) {
  _scene = &scene;
  _itemRoot = scene.Find("Item");
  if (!_itemRoot) throw std::runtime_error("the scene's template has no Item");
  // The Item node serves as the pattern that NewItemImage copies and is not shown itself.
  _itemRoot->SetActive(false);
  ScanItems(&scene);
  MakeLayerImages(resource);
  OrderItems();
}

// --- The template's items

void SceneItems::ScanItems(Node* node) {
  if (ItemViewMeta::IsValidIdName(node->Name())) TakeItem(node);
  // Walks a copy of the child list, so that changes to the list during the recursion do not
  // disturb the loop.
  for (Node* child : std::vector(node->Children())) ScanItems(child);
}

void SceneItems::TakeItem(Node* node) {
  // Hidden until Refresh or another call shows it; effects of a finished item's "b" picture stay
  // hidden this way, as that picture is not made.
  node->SetActive(false);
  const ItemViewMeta item(node->Name(), node);
  _effects.Add(item);
  if (item.IsHighlightBackground()) _highlightArray[item.ItemId() - 1] = item.Need<SpriteView>();
  // A name without a fifth part has 0 here and joins no group; OrderItems places such characters
  // and particles later.
  if (item.OrderBindId() > 0) GetItemOrder(item.OrderBindId()).AddItem(item);
}

// Creates the group on first use, so layers and template objects may ask for it in any order.
ItemOrder& SceneItems::GetItemOrder(int itemId) { return _itemOrderCaches.try_emplace(itemId, itemId).first->second; }

// --- The pictures

void SceneItems::MakeLayerImages(const MainStoryResource& resource) {
  const auto isOf = [](const char* kind) {
    return [kind](const ObjectRawData& layer) { return layer.layer.starts_with(kind); };
  };
  const auto& layers = resource.ObjectRawDataArray();
  if (std::ranges::none_of(layers, isOf("b"))) throw std::runtime_error("Invalid rg resource!");
  for (const ObjectRawData& layer : layers) {
    // An unfinished item gets its glow, its broken picture and a hidden repaired one; a finished
    // item gets just the repaired one, visible.
    const bool isFinished = resource.Input()->CheckIndexFinish(layer.GetItemIndex());
    if (isOf("redlight")(layer) && !isFinished) MakeGlow(resource, layer);
    if (isOf("b")(layer) && !isFinished) MakeItem(resource, layer, true);
    if (isOf("a")(layer)) MakeItem(resource, layer, false);
  }
}

void SceneItems::MakeGlow(const MainStoryResource& resource, const ObjectRawData& layer) {
  SpriteView* glow = NewItemImage(resource, layer);
  glow->Owner()->SetActive(false);
  // Made after the scan, so a glow layer replaces a highlight of the same item from the template.
  _highlightArray[layer.GetItemIndex()] = glow;
  GetItemOrder(layer.GetItemID()).Highlight = glow->Owner();
}

void SceneItems::MakeItem(const MainStoryResource& resource, const ObjectRawData& layer, bool isBefore) {
  SpriteView* image = NewItemImage(resource, layer);
  ItemOrder& order = GetItemOrder(layer.GetItemID());
  (isBefore ? order.ItemBefore : order.ItemAfter) = image->Owner();
  if (isBefore) AddPressZoom(*image, layer.GetItemIndex());
  const bool isShown = isBefore || resource.Input()->CheckIndexFinish(layer.GetItemIndex());
  image->Owner()->SetActive(isShown);
  // Template objects of the same name, such as "b3", follow the picture's visibility.
  _effects.Refresh(layer.layer, isShown);
}

void SceneItems::AddPressZoom(SpriteView& image, int index) {
  std::vector<UiKit::TouchZoomTransformData> along;
  if (const Engine::Animator* character = _effects.InPlaceOf(index)) {
    // A character stands in for this picture, so the picture turns transparent but stays active to
    // carry the touch area, and the character is passed along to the zoom.
    image.SetAlpha(0);
    along.push_back({character->Owner(), true});
  }
  image.Owner()->AddComponent<Engine::BoxArea>();
  auto* zoom = image.Owner()->AddComponent<UiKit::TodayTouchZoom>();
  zoom->Init(0.9f, 0.15f, true, false, std::move(along));
  zoom->SetEnabled(false);  // until the item has a bubble
}

SpriteView* SceneItems::NewItemImage(const MainStoryResource& resource, const ObjectRawData& layer) {
  const Engine::Texture::Ptr texture = resource.GetTexture(layer.layer);
  if (!texture) throw std::runtime_error("the scene has no picture " + layer.layer);
  Node* node = _itemRoot->Copy(_scene.Get());
  node->SetName(layer.layer);
  auto* image = node->GetOrAdd<SpriteView>();
  // Layer names are the keys by which a repair finds its pictures, so a duplicate is refused.
  if (!_itemMap.try_emplace(layer.layer, image).second) throw std::runtime_error("two layers are named " + layer.layer);

  auto* box = node->GetOrAdd<CanvasBox>();
  box->NoticeParent();  // it may stay inactive until it lies elsewhere
  box->SetAnchorMin({});
  box->SetAnchorMax({});
  box->SetPivot({});
  box->SetSize(Vec2(layer.width, layer.height));
  // The layer's y counts down from the top, the box's position up from the bottom: with a height
  // of 2000, a layer at y 300 that is 200 high gets 2000 - 300 - 200 = 1500.
  box->SetAnchoredPosition(Vec2(layer.x, resource.OriginalTextureHeight - layer.y - layer.height));
  // The pivot goes to the middle once the box is placed, so that the scaling of a repair works
  // from the centre.
  StoryUtils::SetPivotAndPos(*box, {0.5f, 0.5f});
  image->SetTexture(texture);
  return image;
}

// --- What is drawn above what

void SceneItems::OrderItems() {
  // Items of smaller numbers lie above those of larger ones.
  for (const auto& [itemId, order] : std::views::reverse(_itemOrderCaches)) GroupItems(order);
  // Characters bound to no item come to the front after the groups exist. One that replaces a
  // broken picture first moves to the parent of that item's glow, if there is one, so it is last
  // there and not in the whole scene.
  for (const ItemViewMeta& item : _effects.Items()) {
    if (!item.IsSpine() || item.OrderBindId() >= 1) continue;
    const SpriteView* glow = item.IsReplaceItem() ? Highlight(item.ItemId() - 1) : nullptr;
    if (glow) item.TargetObject()->SetParent(glow->Owner()->Parent());
    item.TargetObject()->SetLastSibling();
  }
  // A separate pass after the characters, so that particles end up above them under the same
  // parent.
  for (const ItemViewMeta& item : _effects.Items()) {
    if (item.IsParticle()) item.TargetObject()->SetLastSibling();
  }
}

void SceneItems::GroupItems(const ItemOrder& order) {
  // A new child per group: the groups are added from the largest id down, which leaves item 1 in
  // front of item 2.
  order.OrderToParent(_scene->AddChild("g" + std::to_string(order.ItemId())));
}

// --- A repair

void SceneItems::PlayItemReplaceAnim(int index, Vec2 progress) {
  // The broken picture and its effects go first, so that they are not seen behind the repaired one
  // as it grows from nothing.
  Before(index).SetActive(false);
  _effects.Refresh(BeforeName(index), false);
  ShowRepairedItem(index);
  StartRoutine(PlayFlyToProgressAnim(index, progress));
}

void SceneItems::ShowRepairedItem(int index) {
  const std::string name = AfterName(index);
  // Throws when the resource had no repaired layer for this item.
  Node& item = *_itemMap.at(name)->Owner();
  // Set before the node is activated, otherwise the picture would appear at full size before the
  // tween begins.
  item.SetLocalScale(0);
  item.Parent()->SetActive(true);
  item.SetActive(true);
  // Overshoots to 1.2, dips to 0.95 and settles at 1; the effects of the repaired picture wait
  // until then.
  Engine::Sequence()
      .Append(Tween::Scale(item, 1.2f, RepairedScaleUpSeconds))
      .Append(Tween::Scale(item, 0.95f, RepairedScaleDownSeconds))
      .Append(Tween::Scale(item, 1, RepairedScaleDownSeconds))
      .Call(Bind(this, [this, name] {
        _effects.Refresh(name, true);
        Live();
      }));
  PlayRepairParticles(item.WorldPosition());
}

void SceneItems::PlayRepairParticles(Vec2 at) {
  Node* place = _itemReplacement->Owner()->Parent();
  place->SetActive(true);
  // Plays a copy and keeps the original as a pattern, so repairs in quick succession each have
  // their own burst, which is destroyed when it stops.
  auto* particles = _itemReplacement->Owner()->Copy(place)->Get<Particles>();
  particles->Owner()->SetWorldPosition(at);
  particles->Owner()->SetActive(true);
  particles->Stopped.Add(Bind(particles->Owner(), &Node::Destroy));
  particles->Play();
}

Engine::Routine SceneItems::PlayFlyToProgressAnim(int index, Vec2 progress) {
  // Lets the repaired picture begin to grow before the trail sets off from it.
  co_await Engine::Seconds(0.2);
  Node* trail = Engine::Catalogue::Create("MainStory/Prefab/ScenePage/RepairAnim/BubbleTrail",
                                          _itemMap.at(AfterName(index))->Owner());
  auto* particles = trail->Get<Particles>();
  particles->Stopped.Add(Bind(trail, &Node::Destroy));
  // After a second of flight the emission is stopped rather than the node destroyed; the Stopped
  // handler above removes the trail.
  Tween::MoveWorld(*trail, progress, 1).OnComplete(Bind(particles, &Particles::Stop));
}

}  // namespace Story
