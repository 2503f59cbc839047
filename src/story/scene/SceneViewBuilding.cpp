/*
 * Turns a scene's template and its layer pictures into the page's tree of nodes. Init scans the
 * copied template for characters, particles and highlights, then makes an image for each layer
 * that is needed, and last groups the nodes by item to settle what is drawn above what. Scan and
 * layers meet in _itemOrderCaches, which has one ItemOrder for each item number. The steps depend
 * on their order, as the images look up what the scan has found. A missing picture or template
 * part throws and so ends Init.
 */
#include <algorithm>
#include <ranges>
#include <stdexcept>

#include "engine/input/BoxArea.h"
#include "engine/scene/Node.h"
#include "story/core/StarDataControl.h"
#include "story/core/StoryUtils.h"
#include "story/scene/SceneView.h"
#include "story/scene/effects/IEventObserver.h"
#include "uikit/helpers/GOEnhance.h"
#include "uikit/input/TodayTouchZoom.h"
#include "uikit/screen/_Global.h"

namespace Story {

using Engine::CanvasBox;
using Engine::Node;
using Engine::Particles;
using Engine::SpriteView;
using Engine::Vec2;

namespace {

// What a scene from a server may lack.
template <class View>
View* Need(const Node* node) {
  // A missing node and a node without the view both end in the throw, so callers get a pointer
  // that is not null.
  if (View* view = node ? node->Get<View>() : nullptr) return view;
  throw std::runtime_error((node ? node->Name() : "the scene") + " is not what its name says");
}

}  // namespace

void SceneView::Init(const MainStoryResource::Ptr& resource) {
  _resource = resource;
  _scene = resource->Input();
  TakeTopViews();
  CloneScene(*resource);
  // The scan must come before MakeLayerImages, where AddPressZoom looks for the character that
  // replaces a picture. Run later, it would also walk through the images made from layers.
  ScanItems(_sceneImage->Owner());
  _eventObservers = _sceneImage->Owner()->GetAllInChildren<IEventObserver>(true);
  for (const auto& character : _mainRole) {
    // TakeItem has switched off each node it took, so the main characters are switched on again
    // before they play.
    character->Owner()->SetActive(true);
    character->Play("dongzuo1");
  }
  FitScene(*resource);
  _progressBar->Init(_scene->ActionCount(), _scene->FinishedItemCount());
  MakeLayerImages(*resource);
  OrderItems();
  _sceneImage->Owner()->SetActive(false);
}

void SceneView::TakeTopViews() {
  const auto take = [this]<class View>(const char* name, Engine::Ref<View>& view) {
    view = Owner()->Find(name)->Get<View>();
    auto* box = view->Owner()->template Get<CanvasBox>();
    box->SetAnchoredPosition(box->AnchoredPosition() - Vec2{0, UiKit::_Global::SafeTop()});
  };
  take("BackButton", _backButton);
  take("ActionProgressBar", _progressBar);
  take("StarView", _starView);
  _starView->SetStarCount(StarDataControl::GetStarCount());
}

void SceneView::CloneScene(const MainStoryResource& resource) {
  Node* scene = resource.PrefabRoot()->Copy(Owner());
  scene->SetActive(true);
  scene->SetFirstSibling();
  _sceneImage = scene->GetOrAdd<SpriteView>();
  _itemRoot = scene->Find("Item");
  if (!_itemRoot) throw std::runtime_error("the scene's template has no Item");
  // This node is only the pattern that NewItemImage copies for each layer. It stays hidden, and
  // MakeItem or MakeGlow decides on each copy.
  _itemRoot->SetActive(false);
}

// The picture is a little higher than the canvas, so that no line of the background shows at its edges.
void SceneView::FitScene(const MainStoryResource& resource) {
  constexpr int HiddenPixels = 2;
  const Vec2 canvas = UiKit::_Global::CanvasSize();
  const Vec2 size(resource.OriginalTextureWidth, resource.OriginalTextureHeight);
  const float scale = canvas.Y / static_cast<float>(resource.OriginalTextureHeight - HiddenPixels);
  Node* scene = _sceneImage->Owner();
  _sceneImage->SetTexture(resource.BrokenScene());
  // It multiplies the scale that the template brings along, so a second call on the same node
  // would apply the factor twice.
  scene->SetLocalScale(scene->LocalScale() * scale);
  scene->GetOrAdd<CanvasBox>()->SetSize(size);
  floatBg->Owner()->SetLocalScale(scene->LocalScale());
  floatBg->SetSize(size);
  // In a wide window bar and buttons keep to the picture.
  Owner()->Get<CanvasBox>()->SetWidth(std::min(canvas.X, size.X * scale));
}

// --- The template's items

void SceneView::ScanItems(Node* node) {
  if (ItemViewMeta::IsValidIdName(node->Name())) TakeItem(node);
  // The loop runs over a copy of the child list, so a change to the list during the walk cannot
  // upset it. The children of an item are searched too, so items may be nested.
  for (Node* child : std::vector(node->Children())) ScanItems(child);
}

void SceneView::TakeItem(Node* node) {
  node->SetActive(false);
  const ItemViewMeta& item = _itemViews.emplace_back(node->Name(), node);
  // Names count the items from 1, the maps by index from 0: ItemId 3 is index 2. GetItemOrder is
  // keyed by the number from 1.
  const int index = item.ItemId() - 1;
  if (item.IsSpine()) {
    UiKit::GOEnhance::SetClickAble(node, false);
    auto* character = node->GetOrAdd<Engine::Animator>();
    _itemSkeleton[item.SimpleId()].emplace_back(character);
    if (item.IsRole()) _mainRole.emplace_back(character);
    if (item.IsReplaceItem()) _replacedSkeleton[index] = character;
  } else if (item.IsParticle()) {
    // One SimpleId can gather several characters in its list, but a second particle with the same
    // SimpleId takes the place of the first.
    _itemParticle[item.SimpleId()] = Need<Particles>(node);
  } else if (item.IsHighlightBackground()) {
    _highlightArray[index] = Need<SpriteView>(node);
  }
  // A bound node joins the group of its item. Characters without a binding are placed by
  // OrderItems.
  if (item.OrderBindId() > 0) GetItemOrder(item.OrderBindId()).AddItem(item);
}

// The entry is made on the first request and the same one is returned afterwards, so template
// nodes and layer images of an item fill one ItemOrder in whatever order they come.
ItemOrder& SceneView::GetItemOrder(int itemId) { return _itemOrderCaches.try_emplace(itemId, itemId).first->second; }

// --- The pictures

void SceneView::MakeLayerImages(const MainStoryResource& resource) {
  const auto isOf = [](const char* kind) {
    return [kind](const ObjectRawData& layer) { return layer.layer.starts_with(kind); };
  };
  const auto& layers = resource.ObjectRawDataArray();
  // A scene without a single "b" layer is refused before any image is made.
  if (std::ranges::none_of(layers, isOf("b"))) throw std::runtime_error("Invalid rg resource!");
  for (const ObjectRawData& layer : layers) {
    // A finished item gets only its "a" image, which is shown. An open one gets its glow hidden,
    // its "b" image shown and its "a" image hidden until the repair.
    const bool isFinished = _scene->CheckIndexFinish(layer.GetItemIndex());
    if (isOf("redlight")(layer) && !isFinished) MakeGlow(resource, layer);
    if (isOf("b")(layer) && !isFinished) MakeItem(resource, layer, true);
    if (isOf("a")(layer)) MakeItem(resource, layer, false);
  }
}

void SceneView::MakeGlow(const MainStoryResource& resource, const ObjectRawData& layer) {
  SpriteView* glow = NewItemImage(resource, layer);
  glow->Owner()->SetActive(false);
  // A glow from a layer replaces a highlight that the scan has noted for the same item.
  _highlightArray[layer.GetItemIndex()] = glow;
  GetItemOrder(layer.GetItemID()).Highlight = glow->Owner();
}

void SceneView::MakeItem(const MainStoryResource& resource, const ObjectRawData& layer, bool isBefore) {
  SpriteView* image = NewItemImage(resource, layer);
  ItemOrder& order = GetItemOrder(layer.GetItemID());
  (isBefore ? order.ItemBefore : order.ItemAfter) = image->Owner();
  if (isBefore) AddPressZoom(*image, layer.GetItemIndex());
  const bool isShown = isBefore || _scene->CheckIndexFinish(layer.GetItemIndex());
  image->Owner()->SetActive(isShown);
  RefreshItemEffects(layer.layer, isShown);
}

void SceneView::AddPressZoom(SpriteView& image, int index) {
  std::vector<UiKit::TouchZoomTransformData> along;
  if (const auto character = _replacedSkeleton.find(index); character != _replacedSkeleton.end()) {
    // A character stands where this picture would be. The picture turns transparent but stays,
    // because it carries the touch box, and the character is passed on to zoom with it.
    image.SetAlpha(0);
    along.push_back({character->second->Owner(), true});
  }
  image.Owner()->AddComponent<Engine::BoxArea>();
  auto* zoom = image.Owner()->AddComponent<UiKit::TodayTouchZoom>();
  zoom->Init(0.9f, 0.15f, true, false, std::move(along));
  zoom->SetEnabled(false);  // until the item has a bubble
}

SpriteView* SceneView::NewItemImage(const MainStoryResource& resource, const ObjectRawData& layer) {
  const Engine::Texture::Ptr texture = resource.GetTexture(layer.layer);
  if (!texture) throw std::runtime_error("the scene has no picture " + layer.layer);
  Node* node = _itemRoot->Copy(_sceneImage->Owner());
  node->SetName(layer.layer);
  auto* image = node->GetOrAdd<SpriteView>();
  // Images are found in _itemMap by layer name, so a second layer of the same name is refused
  // instead of being lost silently.
  if (!_itemMap.try_emplace(layer.layer, image).second) throw std::runtime_error("two layers are named " + layer.layer);

  auto* box = node->GetOrAdd<CanvasBox>();
  box->NoticeParent();  // it may stay inactive until it lies elsewhere
  box->SetAnchorMin({});
  box->SetAnchorMax({});
  box->SetPivot({});
  box->SetSize(Vec2(layer.width, layer.height));
  // The box is placed by its lower left corner, while layer.y counts down from the top. In a
  // picture 1000 high, a layer with y 100 and height 200 gets the position 1000 - 100 - 200 = 700.
  box->SetAnchoredPosition(Vec2(layer.x, resource.OriginalTextureHeight - layer.y - layer.height));
  // The pivot moves to the middle only now, since the position above is reckoned for a pivot in
  // the corner.
  StoryUtils::SetPivotAndPos(*box, {0.5f, 0.5f});
  image->SetTexture(texture);
  return image;
}

// --- What is drawn above what

void SceneView::OrderItems() {
  // Items of smaller numbers lie above those of larger ones.
  for (const auto& [itemId, order] : std::views::reverse(_itemOrderCaches)) GroupItems(order);
  for (const auto& [name, effect] : _itemParticle) {
    for (Particles* each : effect->Owner()->GetAllInChildren<Particles>(true))
      each->SetLayer(Engine::DrawLayer::Default);
  }
  for (const ItemViewMeta& item : _itemViews) {
    if (!item.IsSpine() || item.OrderBindId() >= 1) continue;
    const auto glow = _highlightArray.find(item.ItemId() - 1);
    // The glow's parent is read after the grouping, so the replaced character goes where the glow
    // has ended up and not where it was made.
    if (item.IsReplaceItem() && glow != _highlightArray.end()) {
      item.TargetObject()->SetParent(glow->second->Owner()->Parent());
    }
    item.TargetObject()->SetLastSibling();
  }
  // This second pass comes after the characters, so particles end up last among their siblings and
  // are drawn above them.
  for (const ItemViewMeta& item : _itemViews) {
    if (item.IsParticle()) item.TargetObject()->SetLastSibling();
  }
}

void SceneView::GroupItems(const ItemOrder& order) {
  // Groups made later are drawn above earlier ones. For items 1 to 3 the reversed loop adds g3,
  // g2, g1, which leaves g1 on top.
  order.OrderToParent(_sceneImage->Owner()->AddChild("g" + std::to_string(order.ItemId())));
}

}  // namespace Story
