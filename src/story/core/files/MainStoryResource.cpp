/*
 * Looks up a scene's pictures and their places by layer name, and checks the layout before keeping
 * it.
 */
#include "story/core/files/MainStoryResource.h"

#include <algorithm>
#include <set>
#include <stdexcept>

namespace Story {

Engine::Texture::Ptr MainStoryResource::GetTexture(const std::string& layer) const {
  const Engine::Sprite::Ptr picture = _pictures ? _pictures->Pictures->Find(layer) : nullptr;
  return picture ? picture->Page : nullptr;
}

MainStoryResource::ItemResource MainStoryResource::Item(const std::string& kind, int index) const {
  // Indices count from 0 but layer names from 1: ItemBefore(2) looks for "b3".
  const std::string layer = kind + std::to_string(index + 1);
  const auto meta = std::ranges::find(_objectRawDataArray, layer, &ObjectRawData::layer);
  // Meta points into the layout array, so it holds only until the next ReadLayout or Release.
  return {GetTexture(layer), meta == _objectRawDataArray.end() ? nullptr : &*meta};
}

void MainStoryResource::ReadLayout() {
  auto layers = ObjectRawDataList::Read(_input->Json.Path).RawDataArray;
  if (layers.empty()) throw std::runtime_error("-->> find_diff object data is null");
  std::set<int> items;
  for (const ObjectRawData& layer : layers) {
    // Layers of one item share its number, so "b3", "a3" and "p3" add a single entry to the set.
    items.insert(layer.GetItemID());
    const bool fits = layer.width >= 0 && layer.width <= OriginalTextureWidth && layer.height >= 0 &&
                      layer.height <= OriginalTextureHeight;
    if (!fits) throw std::runtime_error("the layer " + layer.layer + " is larger than the scene");
  }
  const int itemCount = static_cast<int>(items.size());
  if (itemCount != _input->ActionCount()) {
    throw std::runtime_error("Invalid resource! item=" + std::to_string(itemCount) +
                             ", action=" + std::to_string(_input->ActionCount()));
  }
  // Stored only after the checks have passed: a layout that throws leaves the former one in place.
  _objectRawDataArray = std::move(layers);
}

void MainStoryResource::Release() {
  _objectRawDataArray.clear();
  _pictures = nullptr;
  _view = nullptr;
}

}  // namespace Story
