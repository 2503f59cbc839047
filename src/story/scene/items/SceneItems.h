#pragma once

#include <map>
#include <string>

#include "engine/draw/SpriteView.h"
#include "story/core/files/MainStoryResource.h"
#include "story/scene/items/ItemEffects.h"
#include "story/scene/items/ItemOrder.h"

namespace Story {

// The items of a scene: their pictures, glows and effects. Puts them together from the scene's template and its
// pictures, and replaces what is repaired. Items are numbered from 0.
class SceneItems : public Engine::Component {
 public:
  // scene: a copy of the template. Throws when the items cannot be built.
  void Build(Engine::Node& scene, const MainStoryResource& resource);

  const ItemEffects& Effects() const { return _effects; }
  const MainRoles& Roles() const { return _effects.Roles(); }
  Engine::Node& Before(int index) const { return *_itemMap.at(BeforeName(index))->Owner(); }  // the broken item
  Engine::SpriteView* Highlight(int index) const;                                             // its glow
  int HighlightCount() const { return static_cast<int>(_highlightArray.size()); }

  Engine::Event<> Live;  // a repaired item has popped in
  // A trail flies from the repaired item to that place in the world.
  void PlayItemReplaceAnim(int index, Engine::Vec2 progress);
  void ShowRepairedItem(int index);

  static void Describe(Engine::TypeBuilder<SceneItems>& type) { type.Members<&SceneItems::_itemReplacement>(); }

 private:
  static constexpr float RepairedScaleUpSeconds = 0.3f;
  static constexpr float RepairedScaleDownSeconds = 0.2f;

  static std::string BeforeName(int index) { return "b" + std::to_string(index + 1); }
  static std::string AfterName(int index) { return "a" + std::to_string(index + 1); }

  void ScanItems(Engine::Node* node);
  void TakeItem(Engine::Node* node);
  void MakeLayerImages(const MainStoryResource& resource);
  void MakeGlow(const MainStoryResource& resource, const ObjectRawData& layer);
  void MakeItem(const MainStoryResource& resource, const ObjectRawData& layer, bool isBefore);
  void AddPressZoom(Engine::SpriteView& image, int index);
  Engine::SpriteView* NewItemImage(const MainStoryResource& resource, const ObjectRawData& layer);
  ItemOrder& GetItemOrder(int itemId);
  void OrderItems();
  void GroupItems(const ItemOrder& order);

  void PlayRepairParticles(Engine::Vec2 at);
  Engine::Routine PlayFlyToProgressAnim(int index, Engine::Vec2 progress);

  Engine::Ref<Engine::Particles> _itemReplacement;  // copied for each repaired item

  Engine::Ref<Engine::Node> _scene;
  Engine::Ref<Engine::Node> _itemRoot;  // copied for each picture of an item
  ItemEffects _effects;
  std::map<std::string, Engine::Ref<Engine::SpriteView>> _itemMap;  // by layer: "b3"
  std::map<int, Engine::Ref<Engine::SpriteView>> _highlightArray;   // glows
  std::map<int, ItemOrder> _itemOrderCaches;                        // by the item's number
};

}  // namespace Story
