#pragma once

#include "story/core/files/BundleLoader.h"
#include "story/core/files/MainStoryResource.h"
#include "uikit/resource/Decoder.h"

namespace Story {

// Loads one bundle of a scene. One that is of no use is deleted, so that it is fetched anew.
class BundleDecoder : public UiKit::Decoder, public Engine::Tracked {
 public:
  void Start() override;
  void Cancel() override { _loader.Cancel(); }

 protected:
  BundleDecoder(MainStoryResource::Ptr resource, const FileRequest& file)
      : _resource(std::move(resource)), _path(file.Path) {}

  // Puts it into the resource; false when it lacks what it is for.
  virtual bool Take(const Bundle::Ptr& bundle) = 0;

  MainStoryResource::Ptr _resource;

 private:
  void OnLoaded(const Bundle::Ptr& bundle);

  std::string _path;
  BundleLoader _loader;
};

}  // namespace Story
