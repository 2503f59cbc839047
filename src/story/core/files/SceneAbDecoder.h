/*
 * Hands a scene's view bundle to the resource and accepts it only when a template can be got from
 * it.
 */
#pragma once

#include "story/core/files/BundleDecoder.h"

namespace Story {

// The view template of a scene.
class SceneAbDecoder : public BundleDecoder {
 public:
  explicit SceneAbDecoder(const MainStoryResource::Ptr& resource)
      : BundleDecoder(resource, resource->Input()->AbPrefab) {}

 protected:
  bool Take(const Bundle::Ptr& bundle) override {
    _resource->SetView(bundle);
    return _resource->PrefabRoot() != nullptr;
  }
};

}  // namespace Story
