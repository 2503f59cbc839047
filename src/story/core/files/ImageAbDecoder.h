/*
 * Hands a scene's picture bundle to the resource and accepts it only when both whole-scene
 * pictures, "b0" and "a0", are in it.
 */
#pragma once

#include "story/core/files/BundleDecoder.h"

namespace Story {

// The pictures of a scene.
class ImageAbDecoder : public BundleDecoder {
 public:
  explicit ImageAbDecoder(const MainStoryResource::Ptr& resource) : BundleDecoder(resource, resource->Input()->Ab) {}

 protected:
  bool Take(const Bundle::Ptr& bundle) override {
    _resource->SetPictures(bundle);
    return _resource->BrokenScene() && _resource->RestoredScene();
  }
};

}  // namespace Story
