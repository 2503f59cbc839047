#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/draw/Texture.h"
#include "story/core/SceneData.h"
#include "story/core/files/Bundle.h"
#include "story/core/files/ObjectRawData.h"
#include "uikit/resource/IResource.h"

namespace Story {

// A decoded scene: its pictures, where they lie, and its view template. Who shows or keeps it holds a pointer; it is
// gone with the last of them.
class MainStoryResource : public UiKit::IResource {
 public:
  using Ptr = std::shared_ptr<MainStoryResource>;

  // Of the scene's pictures, in pixels.
  static constexpr int OriginalTextureWidth = 1712;
  static constexpr int OriginalTextureHeight = 2048;

  struct ItemResource {
    Engine::Texture::Ptr Texture2D;       // null when the bundle has none
    const ObjectRawData* Meta = nullptr;  // null when the layout has none
  };

  explicit MainStoryResource(SceneData::Ptr input) : _input(std::move(input)) {}

  const SceneData::Ptr& Input() const { return _input; }
  const std::vector<ObjectRawData>& ObjectRawDataArray() const { return _objectRawDataArray; }

  // By the item's index, from 0.
  ItemResource ItemBefore(int index) const { return Item("b", index); }
  ItemResource ItemAfter(int index) const { return Item("a", index); }
  ItemResource ItemHighlight(int index) const { return Item("redlight", index); }
  const ObjectRawData* GetGuidePoint(int index) const { return Item("p", index).Meta; }
  Engine::Texture::Ptr GetTexture(const std::string& layer) const;  // null when there is none
  Engine::Texture::Ptr BrokenScene() const { return GetTexture("b0"); }
  Engine::Texture::Ptr RestoredScene() const { return GetTexture("a0"); }

  // The scene's view template: a source for Node::Copy.
  Engine::Node* PrefabRoot() const { return _view ? _view->Template.Get() : nullptr; }

  // Reads the layout file. Throws when it is missing, makes no sense or does not fit the scene's items.
  void ReadLayout();
  void SetPictures(Bundle::Ptr pictures) { _pictures = std::move(pictures); }
  void SetView(Bundle::Ptr view) { _view = std::move(view); }

  std::any GetResource() override { return this; }
  bool Ready() const override { return !_objectRawDataArray.empty() && _pictures && PrefabRoot(); }
  void Release() override;  // also for all others who hold it

 private:
  ItemResource Item(const std::string& kind, int index) const;

  SceneData::Ptr _input;
  std::vector<ObjectRawData> _objectRawDataArray;
  Bundle::Ptr _pictures;
  Bundle::Ptr _view;
};

}  // namespace Story
